import { useSyncExternalStore } from "react";

export interface ReadableStore<Value> {
  get: () => Value;
  /** Returns the unsubscriber. */
  subscribe: (listener: () => void) => () => void;
}

/** State that lives outside React: plain functions change it, and views follow it with `useStore`. */
export function createStore<Value>(initial: Value) {
  let value = initial;
  const listeners = new Set<() => void>();

  function set(next: Value): void {
    if (Object.is(next, value)) return;
    value = next;
    for (const listener of listeners) listener();
  }

  return {
    get: () => value,
    set,
    /** Changes some members of a record and keeps the others. */
    merge: (change: Value extends object ? Partial<Value> : never) => set({ ...value, ...change }),
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

const neverChanges = () => () => {};

export function useStore<Value>(store: ReadableStore<Value>): Value;
/** For a store that comes and goes, such as the open notebook's: `empty` stands in while there is none. */
export function useStore<Value>(store: ReadableStore<Value> | undefined, empty: Value): Value;
export function useStore<Value>(store: ReadableStore<Value> | undefined, empty?: Value) {
  return useSyncExternalStore(store?.subscribe ?? neverChanges, () => (store ? store.get() : empty));
}
