import { useSyncExternalStore } from "react";

/** A list that plain functions add to and one mounted host draws. */
export function createQueue<Item>() {
  let entries: readonly { id: number; item: Item }[] = [];
  let lastId = 0;
  const listeners = new Set<() => void>();

  const replace = (next: typeof entries) => {
    entries = next;
    for (const listener of listeners) listener();
  };
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };

  return {
    add: (item: Item) => replace([...entries, { id: ++lastId, item }]),
    /** False when the entry had already gone. */
    remove: (id: number) => {
      const held = entries.some((entry) => entry.id === id);
      if (held) replace(entries.filter((entry) => entry.id !== id));
      return held;
    },
    subscribe,
    read: () => entries,
  };
}

export function useQueue<Item>(queue: ReturnType<typeof createQueue<Item>>) {
  return useSyncExternalStore(queue.subscribe, queue.read);
}
