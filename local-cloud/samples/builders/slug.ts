/**
 * Strips accents and punctuation: `Exploración neurológica:` becomes `exploracion-neurologica`.
 */
export function slug(text: string) {
  return text
    .normalize("NFD")
    .replace(/\p{M}/gu, "")
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");
}
