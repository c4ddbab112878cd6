/** An id made on the device: its kind, the time and some random base-36 digits. */
export function newId(kind: string, randomDigits: number): string {
  const tail = Math.random()
    .toString(36)
    .slice(2, 2 + randomDigits);
  return `${kind}_${Date.now()}_${tail}`;
}
