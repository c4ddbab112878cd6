import { existsSync, readFileSync } from "node:fs";
import path from "node:path";
import { type Settings, settingsSchema } from "../src/backend/settings/schema";

export const DEPLOYMENT_FILE = path.join(__dirname, "..", "deployment.json");

type Environment = Record<string, string | undefined>;

/** The settings of the build under way, or null when it is to use the local cloud. */
export function loadDeployment(env: Environment = process.env, file = DEPLOYMENT_FILE): Settings | null {
  const forStores = env.EAS_BUILD_PROFILE === "production";
  if (env.OZMI_BACKEND === "local") {
    if (forStores) throw new Error("A build for the stores cannot use the local cloud. Unset OZMI_BACKEND.");
    return null;
  }

  if (!existsSync(file)) {
    if (!forStores && env.NODE_ENV !== "production") return null;
    throw new Error(`A production build needs ${file}. Copy deployment.example.json and fill it in.`);
  }

  const parsed = settingsSchema.safeParse(JSON.parse(readFileSync(file, "utf8")));
  const faults = parsed.success
    ? exampleAddresses(parsed.data).map((name) => `  ${name}: is still the example's address`)
    : parsed.error.issues.map((issue) => `  ${issue.path.join(".")}: ${issue.message}`);
  if (parsed.success && faults.length === 0) return parsed.data;
  throw new Error(`${file} is not valid:\n${faults.join("\n")}`);
}

/** The names of the settings that point at example.com, which is reserved and so is nobody's backend. */
function exampleAddresses(value: unknown, names: string[] = []): string[] {
  if (typeof value === "string") return /[./@]example\.com\b/.test(value) ? [names.join(".")] : [];
  return Object.entries(value ?? {}).flatMap(([name, inner]) => exampleAddresses(inner, [...names, name]));
}
