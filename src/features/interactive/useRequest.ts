/*
 * Stores each answer with the number of the round that asked for it and reports loading while that
 * is not the current round, so a retry hides the old answer at once.
 */
import { useEffect, useEffectEvent, useState } from "react";

type Outcome<Value> = { status: "loaded"; value: Value } | { status: "failed"; error: unknown };

/** Runs `request` at mount and on `retry`. An answer that a retry has overtaken is dropped. */
export function useRequest<Value>(request: () => Promise<Value>) {
  const [round, setRound] = useState(0);
  const [ended, setEnded] = useState<Outcome<Value> & { round: number }>();
  const send = useEffectEvent(request);

  useEffect(() => {
    // Each run of the effect has its own flag, which cleanup clears on retry and on unmount.
    let wanted = true;
    send().then(
      (value) => wanted && setEnded({ round, status: "loaded", value }),
      (error: unknown) => wanted && setEnded({ round, status: "failed", error }),
    );
    return () => {
      wanted = false;
    };
  }, [round]);

  const outcome: Outcome<Value> | { status: "loading" } = ended?.round === round ? ended : { status: "loading" };
  return { outcome, retry: () => setRound(round + 1) };
}
