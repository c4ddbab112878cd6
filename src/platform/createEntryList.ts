import { createStore } from "@/lib/store";

/** A list that plain functions add to and one mounted host draws. */
export function createEntryList<Item>() {
  const entries = createStore<readonly { id: number; item: Item }[]>([]);
  let lastId = 0;

  return {
    add: (item: Item) => entries.set([...entries.get(), { id: ++lastId, item }]),
    /** False when the entry had already gone. */
    remove: (id: number) => {
      const held = entries.get().some((entry) => entry.id === id);
      if (held) entries.set(entries.get().filter((entry) => entry.id !== id));
      return held;
    },
    subscribe: entries.subscribe,
    get: entries.get,
  };
}
