import { useEffect, useEffectEvent, useState } from "react";

type Ending<Value> = { status: "loaded"; value: Value } | { status: "failed"; error: unknown };

export type Outcome<Value> = Ending<Value> | { status: "loading" };

/** Null while it loads, and after a failure. */
export const loadedValue = <Value>(outcome: Outcome<Value>) => (outcome.status === "loaded" ? outcome.value : null);

interface Options {
  /** Nothing is sent while this is false. Each time it turns true, as when a screen regains the focus, is a refresh. */
  enabled?: boolean;
  /** Each change of it is a refresh. */
  refreshKey?: string | boolean;
}

/**
 * Runs `request` at mount, on `retry` and when `key` changes, each time starting from "loading". A refresh runs it behind
 * the outcome that is shown, and keeps a loaded value if it fails. An answer that a later run has overtaken is dropped.
 */
export function useRequest<Value>(
  request: () => Promise<Value>,
  key: string | boolean = "",
  { enabled = true, refreshKey }: Options = {},
) {
  const [round, setRound] = useState(0);
  const run = `${round}:${key}`;
  const [ended, setEnded] = useState<Ending<Value> & { run: string }>();
  // Forgotten at once, so that a key which comes back does not find its old answer.
  if (ended && ended.run !== run) setEnded(undefined);
  const send = useEffectEvent(request);

  useEffect(() => {
    if (!enabled) return;
    let wanted = true;
    send().then(
      (value) => wanted && setEnded({ run, status: "loaded", value }),
      (error: unknown) =>
        wanted && setEnded((shown) => (shown?.status === "loaded" ? shown : { run, status: "failed", error })),
    );
    return () => {
      wanted = false;
    };
  }, [run, enabled, refreshKey]);

  const outcome: Outcome<Value> = ended?.run === run ? ended : { status: "loading" };
  return { outcome, retry: () => setRound(round + 1) };
}
