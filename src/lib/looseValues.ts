import { isRecord, type UnknownRecord } from "./json";

// Readers for a member of JSON from outside. A value of the wrong kind reads as absent, so `??` supplies the default.

/** A text as it is, a number in digits. */
export function textOf(value: unknown): string | null {
  if (typeof value === "string") return value;
  return typeof value === "number" ? String(value) : null;
}

export function numberOf(value: unknown): number | null {
  return typeof value === "number" && Number.isFinite(value) ? value : null;
}

/** Also reads a number that was written as a text. */
export function numberOrZero(value: unknown): number {
  return numberOf(Number(textOf(value))) ?? 0;
}

export function recordOf(value: unknown): UnknownRecord {
  return isRecord(value) ? value : {};
}

export function listOf(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}

/** The entries of a list that `read` accepts. */
export function readList<Item>(value: unknown, read: (entry: unknown, index: number) => Item | null): Item[] {
  return listOf(value)
    .map((entry, index) => read(entry, index))
    .filter((item) => item !== null);
}
