import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import path from "node:path";
import { ROOT } from "./expo";

export const GENERATED = path.join(ROOT, "src", "backend", "generated");

/** Every build generates first, while tests or another build may be reading: a file that is right is left alone. */
export function writeIfChanged(file: string, content: string | Buffer): void {
  const target = path.resolve(ROOT, file);
  if (existsSync(target) && readFileSync(target).equals(Buffer.from(content))) return;
  mkdirSync(path.dirname(target), { recursive: true });
  writeFileSync(target, content);
}

/** Writes a module of `src/backend/generated`, headed by the folder that it is made from. */
export function writeGenerated(file: string, source: string, code: string): void {
  writeIfChanged(path.join(GENERATED, file), `// Made by \`npm run generate\` from ${source}.\n\n${code}\n`);
}
