import { parseJson } from "@/lib/json";
import { takeLines } from "./streamLines";

export type StreamEventListener = (event: unknown) => void;

interface NdjsonAccumulator {
  buffer: string;
  onEvent: StreamEventListener;
}

export function createNdjsonAccumulator(onEvent: StreamEventListener): NdjsonAccumulator {
  return { buffer: "", onEvent };
}

/** Each line is one event. Lines that are not JSON, such as a proxy's keep-alive blanks, are skipped. */
export function appendNdjsonFragment(stream: NdjsonAccumulator, fragment = "", { flush = false } = {}): void {
  for (const line of takeLines(stream, fragment, flush)) {
    const event = parseJson(line.trim());
    if (event) stream.onEvent(event);
  }
}
