import { existsSync, readFileSync } from "node:fs";
import path from "node:path";
import { type Settings, settingsSchema } from "../src/backend/settings/schema";

export const DEPLOYMENT_FILE = path.join(__dirname, "..", "deployment.json");

type Environment = Record<string, string | undefined>;

/** The settings of the build under way, or null when it is to use the local cloud. */
export function loadDeployment(env: Environment = process.env, file = DEPLOYMENT_FILE): Settings | null {
  if (env.OZMI_BACKEND === "local") return null;

  if (!existsSync(file)) {
    const production = env.NODE_ENV === "production" || env.EAS_BUILD_PROFILE === "production";
    if (!production) return null;
    throw new Error(`A production build needs ${file}. Copy deployment.example.json and fill it in.`);
  }

  const parsed = settingsSchema.safeParse(JSON.parse(readFileSync(file, "utf8")));
  if (parsed.success) return parsed.data;
  const faults = parsed.error.issues.map((issue) => `  ${issue.path.join(".")}: ${issue.message}`);
  throw new Error(`${file} is not valid:\n${faults.join("\n")}`);
}
