import { useEffect, useState } from "react";
import { ignore } from "@/lib/errors";
import { isRecord, parseJson, type UnknownRecord } from "@/lib/json";
import { runDeferred } from "@/lib/runDeferred";
import { keyValueStore } from "@/platform/keyValueStore";

export interface StoredState<State> {
  key: string;
  initial: State;
  read: (stored: UnknownRecord) => State;
}

/** A state that is read from the device after the first frame, and written back whole at every change after that. */
export function useStoredState<State>({ key, initial, read }: StoredState<State>) {
  const [state, setState] = useState(initial);
  const [loaded, setLoaded] = useState(false);

  useEffect(() => {
    let gone = false;
    const job = runDeferred(async () => {
      const stored = parseJson(await keyValueStore.getItem(key).catch(ignore));
      if (gone) return;
      if (isRecord(stored)) setState(read(stored));
      setLoaded(true);
    });
    return () => {
      gone = true;
      job.cancel();
    };
  }, [key, read]);

  useEffect(() => {
    if (loaded && state !== initial) keyValueStore.setItem(key, JSON.stringify(state)).catch(ignore);
  }, [key, initial, loaded, state]);

  return { state, setState, loaded };
}
