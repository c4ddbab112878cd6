import { useEffect, useEffectEvent, useState } from "react";

type Ending<Value> = { status: "loaded"; value: Value } | { status: "failed"; error: unknown };

export type Outcome<Value> = Ending<Value> | { status: "loading" };

/** Runs `request` at mount, on `retry` and when `key` changes. An answer that a later run has overtaken is dropped. */
export function useRequest<Value>(request: () => Promise<Value>, key: string | boolean = "") {
  const [round, setRound] = useState(0);
  const run = `${round}:${key}`;
  const [ended, setEnded] = useState<Ending<Value> & { run: string }>();
  // Forgotten at once, so that a key which comes back does not find its old answer.
  if (ended && ended.run !== run) setEnded(undefined);
  const send = useEffectEvent(request);

  useEffect(() => {
    let wanted = true;
    send().then(
      (value) => wanted && setEnded({ run, status: "loaded", value }),
      (error: unknown) => wanted && setEnded({ run, status: "failed", error }),
    );
    return () => {
      wanted = false;
    };
  }, [run]);

  const outcome: Outcome<Value> = ended?.run === run ? ended : { status: "loading" };
  return { outcome, retry: () => setRound(round + 1) };
}
