import { copyCanvasKit, copyPdfRenderer } from "./copyEngines";
import { generateOperations } from "./generateOperations";
import { generateRecords } from "./generateRecords";

// Writes every git-ignored file that the app is built from.
async function main() {
  const generators: (() => Promise<void> | void)[] = [
    generateRecords,
    generateOperations,
    copyCanvasKit,
    copyPdfRenderer,
  ];
  for (const generate of generators) await generate();
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
