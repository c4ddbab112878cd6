/** The words of a text in lower case, without accents or punctuation. */
export function plainWords(text: string): string[] {
  const plain = text.normalize("NFD").replace(/\p{M}/gu, "").toLowerCase();
  return plain.match(/[a-z0-9]+/g) ?? [];
}

/** Whether a word of the text begins with one of the stems, which are given plain and separated by blanks. */
export function mentions(text: string, stems: string): boolean {
  const words = plainWords(text);
  return stems.split(" ").some((stem) => words.some((word) => word.startsWith(stem)));
}
