/*
 * Turns the schema into TypeScript modules, one for the types and one per document set, where a
 * document becomes an exported string constant.
 */
import { generatedDocuments } from "../src/backend/schema/documents";
import { loadRecords } from "../src/backend/schema/loadRecords";
import { recordTypes } from "../src/backend/schema/recordTypes";
import { writeGenerated } from "./generatedFiles";

const SOURCE = "src/backend/schema/records";

/** Writes the stored records' types and the two sets of standard documents. */
export function generateRecords(): void {
  writeGenerated("records.ts", SOURCE, recordTypes(loadRecords()));
  for (const [set, documents] of Object.entries(generatedDocuments())) {
    // The text enters a template literal unescaped, so it must hold no backtick, backslash or
    // dollar sign followed by a brace.
    const constants = Object.entries(documents).map(([name, text]) => `export const ${name} = \`${text}\`;`);
    writeGenerated(`documents/${set}.ts`, SOURCE, constants.join("\n\n"));
  }
}
