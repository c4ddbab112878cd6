import { useRef, useState } from "react";

/** Runs an action unless it is running already, even when two presses come before the next redraw. */
export function useSingleRun<Args extends unknown[]>(
  action: (...args: Args) => Promise<void>,
): { busy: boolean; run: (...args: Args) => void } {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const run = (...args: Args) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    void action(...args).finally(() => {
      running.current = false;
      setBusy(false);
    });
  };
  return { busy, run };
}
