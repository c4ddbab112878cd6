export interface ReadableStore<Value> {
  get: () => Value;
  /** Returns the unsubscriber. */
  subscribe: (listener: () => void) => () => void;
}

/** One value that plain functions replace and views follow through `useSyncExternalStore`. */
export function createValueStore<Value>(initial: Value) {
  let value = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next: Value) {
      if (Object.is(next, value)) return;
      value = next;
      for (const listener of listeners) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
