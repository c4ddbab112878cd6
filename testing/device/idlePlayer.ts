import { useEffect, useMemo } from "react";

type Listener = (event: unknown) => void;

/**
 * What the native players have in common. It plays nothing: a test moves it on by setting its fields and calling `emit`.
 * Once released it throws at every field and command, and takes its listeners with it.
 */
export function createIdlePlayer<Fields extends object, Command extends string>(
  fields: Fields,
  commands: Record<Command, () => unknown>,
) {
  const listeners = new Map<string, Set<Listener>>();
  const player = {
    released: false,
    release() {
      player.released = true;
      listeners.clear();
    },
    addListener(name: string, listener: Listener) {
      listeners.set(name, (listeners.get(name) ?? new Set()).add(listener));
      return { remove: () => listeners.get(name)?.delete(listener) };
    },
    emit(name: string, event?: unknown) {
      for (const listener of listeners.get(name) ?? []) listener(event);
    },
  };

  function unlessReleased<Result>(use: () => Result): Result {
    if (player.released) throw new Error("Cannot use shared object that was already released");
    return use();
  }

  for (const name of Object.keys(fields)) {
    Object.defineProperty(player, name, {
      get: () => unlessReleased(() => Reflect.get(fields, name)),
      set: (value) => unlessReleased(() => Reflect.set(fields, name, value)),
    });
  }
  for (const [name, run] of Object.entries<() => unknown>(commands)) {
    Object.assign(player, { [name]: jest.fn(() => unlessReleased(run)) });
  }
  return player as typeof player & Fields & Record<Command, jest.Mock>;
}

export const nothing = () => {};

/** One player for each source. It is released before the clean-ups of whoever uses it, as the libraries do. */
export function usePlayerFor<Player extends { release: () => void }>(source: unknown, create: () => Player): Player {
  // biome-ignore lint/correctness/useExhaustiveDependencies: an equal source keeps its player.
  const player = useMemo(create, [JSON.stringify(source)]);
  useEffect(() => player.release, [player]);
  return player;
}
