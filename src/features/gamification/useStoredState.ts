import { useEffect, useState } from "react";
import { createBackOff } from "@/lib/backOff";
import { isRecord, parseJson, type UnknownRecord } from "@/lib/json";
import { warn } from "@/lib/log";
import { runDeferred } from "@/lib/runDeferred";
import { keyValueStore } from "@/platform/keyValueStore";

export interface StoredState<State> {
  key: string;
  initial: State;
  read: (stored: UnknownRecord) => State;
}

type Change<State> = (state: State) => State;

/** Until the device has been read, the changes are kept too, to be made again on what it holds. */
type Held<State> = { loaded: false; state: State; changes: Change<State>[] } | { loaded: true; state: State };

function withChange<State>(held: Held<State>, change: Change<State>): Held<State> {
  const state = change(held.state);
  if (!held.loaded) return { loaded: false, state, changes: [...held.changes, change] };
  return state === held.state ? held : { loaded: true, state };
}

function withStored<State>(held: Held<State>, stored: State): Held<State> {
  return held.loaded ? held : { loaded: true, state: held.changes.reduce((state, change) => change(state), stored) };
}

/**
 * A state that is read from the device after the first frame, and written back whole at every change after that. A read
 * that fails is tried again, and nothing is written until one succeeds.
 */
export function useStoredState<State>({ key, initial, read }: StoredState<State>) {
  const [held, setHeld] = useState<Held<State>>({ loaded: false, state: initial, changes: [] });
  const { state, loaded } = held;

  useEffect(() => {
    let wanted = true;
    const retries = createBackOff();

    function onRead(text: string | null) {
      const stored = parseJson(text);
      if (wanted) setHeld((current) => withStored(current, isRecord(stored) ? read(stored) : initial));
    }
    function onFailure(error: unknown) {
      warn("[gamification] the stored state could not be read", { key, error });
      if (wanted) retries.later(load);
    }
    function load() {
      void keyValueStore.getItem(key).then(onRead, onFailure);
    }

    const job = runDeferred(load);
    return () => {
      wanted = false;
      job.cancel();
      retries.reset();
    };
  }, [key, initial, read]);

  useEffect(() => {
    if (!loaded || state === initial) return;
    keyValueStore
      .setItem(key, JSON.stringify(state))
      .catch((error) => warn("[gamification] the state could not be stored", { key, error }));
  }, [key, initial, loaded, state]);

  const setState = (change: Change<State>) => setHeld((current) => withChange(current, change));
  return { state, setState, loaded };
}
