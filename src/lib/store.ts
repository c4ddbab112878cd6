import { createValueStore } from "./valueStore";

/** State that lives outside React and changes a few members at a time, in the shape that `useSyncExternalStore` reads. */
export function createStore<State extends object>(initial: State) {
  const { get, set, subscribe } = createValueStore(initial);
  return { getState: get, publish: (change: Partial<State>): void => set({ ...get(), ...change }), subscribe };
}
