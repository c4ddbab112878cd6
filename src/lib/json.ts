export type UnknownRecord = Record<string, unknown>;

export function isRecord(value: unknown): value is UnknownRecord {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

/** The value of a JSON text, or undefined for anything else. The caller still has to check its shape. */
export function parseJson(text: unknown): unknown {
  if (typeof text !== "string") return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The value of stored settings, which some editors write as a JSON text inside another. A value passes as it is. */
export function parseNestedJson(stored: unknown): unknown {
  const once = typeof stored === "string" ? parseJson(stored) : stored;
  return typeof once === "string" ? parseJson(once) : once;
}
