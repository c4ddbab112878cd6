import { useRef, useState } from "react";

/** Runs an action unless it is running already, even when two presses come before the next redraw. */
export function useSingleRun(action: () => Promise<void>): { busy: boolean; run: () => void } {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const run = () => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    void action().finally(() => {
      running.current = false;
      setBusy(false);
    });
  };
  return { busy, run };
}
