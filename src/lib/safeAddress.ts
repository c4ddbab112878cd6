const WEB = ["http", "https"];

/** The address when its scheme is allowed, else null: "javascript:", "file:" and app schemes must never be opened. */
export function safeWebAddress(value: unknown, schemes: readonly string[] = WEB): string | null {
  if (typeof value !== "string") return null;
  const address = value.trim();
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(address)?.[1]?.toLowerCase();
  return scheme && schemes.includes(scheme) ? address : null;
}
