export function isPresent<T>(value: T | null | undefined): value is T {
  return value !== null && value !== undefined;
}

/** The entries of a backend list, in which the list and each entry may be null. */
export function present<T>(list: readonly (T | null | undefined)[] | null | undefined): T[] {
  return (list ?? []).filter(isPresent);
}

/** The entry whose measures are highest; each measure settles a tie of those before it. The first of equals wins. */
export function highestBy<T>(list: readonly T[], measures: (entry: T) => number[]): T | null {
  const beats = (a: number[], b: number[]) => (a.map((value, index) => value - (b[index] ?? 0)).find(Boolean) ?? 0) > 0;
  return list.reduce<T | null>((best, entry) => (!best || beats(measures(entry), measures(best)) ? entry : best), null);
}

/** Of the items that share an id, the first. */
export function uniqueById<Item extends { id: string }>(items: readonly Item[]): Item[] {
  return items.filter((item, index) => items.findIndex(({ id }) => id === item.id) === index);
}

/** Of two entries, the one that the order has later. One that it lacks never wins. */
export function laterOf<T>(order: readonly T[], one: T | null | undefined, other: T | null | undefined): T | null {
  const placeOf = (entry: T | null | undefined) => (isPresent(entry) ? order.indexOf(entry) : -1);
  return (placeOf(other) > placeOf(one) ? other : one) ?? null;
}
