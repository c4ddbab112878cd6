/*
 * Runs Expo's prebuild in a temporary copy of the app, so that the native projects can be examined
 * without touching the real folder. `withNativeProjects` copies the sources, adds the extra files
 * and generates the projects, then hands the callback two readers that work inside the copy. The
 * copy is removed at the end, whether or not a step failed.
 */
import { execFileSync } from "node:child_process";
import { cpSync, globSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { ROOT, runExpo } from "../expo";

export type NativeProjects = {
  /** The joined text of the files that match, which is empty when none does. */
  read(pattern: string): string;
  linkedPackages(system: "ios" | "android"): string[];
};

/** Expo generates no iOS project on Windows. */
export const SYSTEMS = process.platform === "win32" ? (["android"] as const) : (["ios", "android"] as const);

const SOURCES = [
  "app.config.ts",
  "react-native.config.js",
  "package.json",
  "tsconfig.json",
  "assets",
  "scripts",
  "src",
];

/** Generates the native projects in a copy of the app with the given extra files, and has them inspected. */
export async function withNativeProjects(
  files: Record<string, string>,
  inspect: (projects: NativeProjects) => void,
): Promise<void> {
  const folder = mkdtempSync(path.join(tmpdir(), "ozmi-prebuild-"));
  const backend = "deployment.json" in files ? "deployed" : "local";
  try {
    for (const name of SOURCES) cpSync(path.join(ROOT, name), path.join(folder, name), { recursive: true });
    // Linked instead of copied. The "junction" type matters on Windows only, where such a link
    // needs no special rights.
    symlinkSync(path.join(ROOT, "node_modules"), path.join(folder, "node_modules"), "junction");
    // Comes after the copying, so an extra file replaces a source of the same name.
    for (const [name, content] of Object.entries(files)) writeFileSync(path.join(folder, name), content);
    await runExpo(["prebuild", "--no-install"], folder, backend);

    // The callback must do its reading before it returns, since nothing waits for a promise of its
    // own and the folder is deleted next.
    inspect({
      read: (pattern) =>
        globSync(pattern, { cwd: folder })
          .map((file) => readFileSync(path.join(folder, file), "utf8"))
          .join("\n"),
      linkedPackages(system) {
        const command = [
          require.resolve("expo/bin/autolinking"),
          "react-native-config",
          "--json",
          "--platform",
          system,
        ];
        const env = { ...process.env, OZMI_BACKEND: backend };
        const answer = execFileSync(process.execPath, command, { cwd: folder, env, encoding: "utf8" });
        return Object.keys(JSON.parse(answer).dependencies);
      },
    });
  } finally {
    // This removes the link to `node_modules`, not the packages it points to.
    rmSync(folder, { recursive: true, force: true });
  }
}
