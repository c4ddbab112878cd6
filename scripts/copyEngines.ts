import { readFileSync } from "node:fs";
import { writeIfChanged } from "./generatedFiles";

/** The engine behind Skia in a browser, served from the app's own origin. */
export function copyCanvasKit(): void {
  const engine = readFileSync(require.resolve("canvaskit-wasm/bin/full/canvaskit.wasm"));
  writeIfChanged("public/generated/canvaskit.wasm", engine);
}

/** The PDF renderer and its worker as two script elements. As an asset they ship with the app but not in its bytecode. */
export function copyPdfRenderer(): void {
  const script = (file: string) => {
    const source = readFileSync(require.resolve(`pdfjs-dist/legacy/build/${file}`), "utf8");
    if (/<\/script|<!--/i.test(source)) throw new Error(`${file} cannot stand inside a script element`);
    return source;
  };
  writeIfChanged(
    "assets/generated/pdfRenderer.html",
    `<script>${script("pdf.min.js")}</script>\n<script id="worker-source" type="text/plain">${script("pdf.worker.min.js")}</script>\n`,
  );
}
