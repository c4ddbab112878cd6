import { readFileSync } from "node:fs";
import { TextDecoder } from "node:util";

/** Canvases draw nothing under Jest, but paths, shaders and images are the real engine's. */
export async function loadSkia(): Promise<void> {
  if (globalThis.CanvasKit) return;
  const wasmBinary = readFileSync(require.resolve("canvaskit-wasm/bin/full/canvaskit.wasm"));
  // The engine starts by making a UTF-16 decoder, and the phone's TextDecoder knows UTF-8 only.
  const phoneDecoder = globalThis.TextDecoder;
  Object.assign(globalThis, { TextDecoder });
  const engine = require("canvaskit-wasm/bin/full/canvaskit")({ wasmBinary });
  globalThis.TextDecoder = phoneDecoder;
  globalThis.CanvasKit = await engine;
}
