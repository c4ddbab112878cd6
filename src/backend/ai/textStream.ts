/*
 * Reads a streamed answer line by line into text and records. Fragments go into an accumulator
 * that keeps the unfinished line, each complete line is parsed as an end marker, plain text or
 * JSON, and new text goes to the listener at once. Finalizing is a required last step: it reads
 * the line still in the buffer and merges the kept records.
 */
import { isRecord, parseJson, type UnknownRecord } from "@/lib/json";
import { listOf, recordOf } from "@/lib/looseValues";
import { readBody, takeLines } from "./streamLines";

export type ChunkListener = (text: string) => void;

export interface TalyxStreamResult {
  text: string;
  /** The records that carried more than text, in order of arrival. */
  payloads: UnknownRecord[];
  mergedPayload: UnknownRecord;
}

interface ParsedLine {
  done?: boolean;
  text?: string;
  payload?: UnknownRecord;
}

const END_MARKER = "[DONE]";
/**
 * A record with no members but these is spent once its text is taken, and is not kept as a
 * payload.
 */
const TEXT_MEMBERS = ["content", "text", "response", "choices"];

const isText = (value: unknown) => typeof value === "string";

function extractTextFromPayload(value: unknown): string | undefined {
  if (isText(value)) return value;
  const { content, text, response, choices } = recordOf(value);
  const [choice] = listOf(choices);
  const { delta, message } = recordOf(choice);
  // The first string in this order wins, even an empty one. A choice may itself be a string, as in
  // {"choices":["c"]}.
  return [content, text, response, choice, recordOf(delta).content, recordOf(message).content].find(isText);
}

function parseRawStreamValue(raw: string): ParsedLine {
  const value = raw.trim();
  if (value === END_MARKER) return { done: true };
  // Only what opens like a string, record or list is tried as JSON, so a line such as 42 stays
  // text. Broken JSON is passed on as text too.
  const parsed = /^["{[]/.test(value) ? parseJson(value) : undefined;
  if (parsed === undefined) return { text: value };
  return { text: extractTextFromPayload(parsed), payload: isRecord(parsed) ? parsed : undefined };
}

function parseTalyxStreamLine(line: string): ParsedLine {
  // One prefix is removed, and just at the start: 0:"Hola " leaves the quoted string for the JSON
  // parser.
  return parseRawStreamValue(line.trim().replace(/^(data|0):/, ""));
}

/** Later members replace earlier ones, except that two records are joined one level deep. */
function mergeTalyxPayloads(payloads: UnknownRecord[]): UnknownRecord {
  const merged = new Map<string, unknown>();
  for (const [name, value] of payloads.flatMap((payload) => Object.entries(payload))) {
    const earlier = merged.get(name);
    // Joining makes a new object, so the records in `payloads` stay as they arrived.
    merged.set(name, isRecord(earlier) && isRecord(value) ? { ...earlier, ...value } : value);
  }
  return Object.fromEntries(merged);
}

interface TalyxStreamAccumulator {
  text: string;
  payloads: UnknownRecord[];
  done: boolean;
  buffer: string;
  onChunk?: ChunkListener;
}

export function createTalyxStreamAccumulator(onChunk?: ChunkListener): TalyxStreamAccumulator {
  return { text: "", payloads: [], done: false, buffer: "", onChunk };
}

export function appendTalyxStreamFragment(stream: TalyxStreamAccumulator, fragment = "", { flush = false } = {}) {
  // After the end marker nothing more is taken in, not even by the flush in
  // `finalizeTalyxStreamAccumulator`.
  if (stream.done) return;
  for (const line of takeLines(stream, fragment, flush)) {
    const { done, text, payload } = parseTalyxStreamLine(line);
    if (done) {
      stream.done = true;
      // `takeLines` has already stored what followed the last break, so it is cleared; returning
      // drops the other lines after the marker.
      stream.buffer = "";
      return;
    }
    if (text) {
      stream.text += text;
      stream.onChunk?.(text);
    }
    // A record can give text and be kept as well, and is then kept whole, with its text members.
    if (payload && Object.keys(payload).some((name) => !TEXT_MEMBERS.includes(name))) stream.payloads.push(payload);
  }
}

export function finalizeTalyxStreamAccumulator(stream: TalyxStreamAccumulator): TalyxStreamResult {
  // This can still call the listener, when the last line came without a break.
  appendTalyxStreamFragment(stream, "", { flush: true });
  return { text: stream.text, payloads: stream.payloads, mergedPayload: mergeTalyxPayloads(stream.payloads) };
}

export async function consumeTalyxStreamResponse(response: Response, onChunk?: ChunkListener) {
  const stream = createTalyxStreamAccumulator(onChunk);
  await readBody(
    response,
    (text) => appendTalyxStreamFragment(stream, text),
    () => stream.done,
  );
  return finalizeTalyxStreamAccumulator(stream);
}
