import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { generatedDocuments } from "../src/backend/schema/documents";
import { loadRecords } from "../src/backend/schema/loadRecords";
import { recordTypes } from "../src/backend/schema/recordTypes";

const GENERATED = path.join(__dirname, "..", "src", "backend", "generated");

function write(file: string, code: string): void {
  const target = path.join(GENERATED, file);
  mkdirSync(path.dirname(target), { recursive: true });
  writeFileSync(target, `// Made by \`npm run generate\` from src/backend/schema/records.\n\n${code}\n`);
}

/** Writes the stored records' types and the two sets of standard documents. */
export function generateRecords(): void {
  write("records.ts", recordTypes(loadRecords()));
  for (const [set, documents] of Object.entries(generatedDocuments())) {
    const constants = Object.entries(documents).map(([name, text]) => `export const ${name} = \`${text}\`;`);
    write(`documents/${set}.ts`, constants.join("\n\n"));
  }
}
