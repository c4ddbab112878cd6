import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";

export const GENERATED = path.join(__dirname, "..", "src", "backend", "generated");

/** Writes a module of `src/backend/generated`, headed by the folder that it is made from. */
export function writeGenerated(file: string, source: string, code: string): void {
  const target = path.join(GENERATED, file);
  mkdirSync(path.dirname(target), { recursive: true });
  writeFileSync(target, `// Made by \`npm run generate\` from ${source}.\n\n${code}\n`);
}
