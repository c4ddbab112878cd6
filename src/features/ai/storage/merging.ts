interface Item {
  id: string;
}

/**
 * The items that the cloud copy held when this device last saw it, less those changed here since. One of them that a
 * side lacks has been deleted there. Null until the cloud copy has first been read.
 */
export type SeenIds = readonly string[] | null;

const findIn = <T extends Item>(list: readonly T[], { id }: Item) => list.find((item) => item.id === id);

export function idsOf(list: readonly Item[]): string[] {
  return list.map(({ id }) => id);
}

/** The items of the first list that the second lacks. */
export function missingFrom<T extends Item>(list: readonly T[], other: readonly Item[]): T[] {
  return list.filter((item) => !findIn(other, item));
}

/** After a change on this device. What it deleted counts as seen, and what it changed outlasts a deletion elsewhere. */
export function followChange<T extends Item>(
  seenIds: SeenIds,
  before: readonly T[],
  after: readonly T[],
  deletes = true,
): SeenIds {
  const deleted = deletes ? idsOf(missingFrom(before, after)) : [];
  const untouched = (seenIds ?? []).filter((id) => findIn(before, { id }) === findIn(after, { id }));
  return seenIds || deleted.length > 0 ? [...untouched, ...deleted] : null;
}

/**
 * A list of this device with that of the cloud copy, newest first. What only one of them has stays, unless it was
 * deleted from the other. `combine` settles what both have.
 */
export function mergeArraysById<T extends Item & { createdAt: number }>(
  held: readonly T[],
  stored: readonly T[],
  seenIds: SeenIds,
  combine = (item: T, _stored: T) => item,
): T[] {
  const isNew = ({ id }: Item) => !seenIds?.includes(id);
  const kept = held.flatMap((item) => {
    const counterpart = findIn(stored, item);
    if (counterpart) return [combine(item, counterpart)];
    return isNew(item) ? [item] : [];
  });
  return [...kept, ...missingFrom(stored, held).filter(isNew)].sort((a, b) => b.createdAt - a.createdAt);
}
