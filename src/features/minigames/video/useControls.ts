import { useEffect, useState } from "react";

const HIDE_AFTER_MS = 3000;

/** The controls always show while the video stands still. */
export function useControls(playing: boolean) {
  // A new object each time, so that showing them again restarts the wait.
  const [state, setState] = useState({ shown: true, fleeting: false });

  useEffect(() => {
    if (!state.fleeting) return;
    const timer = setTimeout(() => setState({ shown: false, fleeting: false }), HIDE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [state]);

  return {
    visible: state.shown || !playing,
    keep: () => setState({ shown: true, fleeting: false }),
    scheduleHide: () => setState({ shown: true, fleeting: true }),
    toggle: () => setState({ shown: !state.shown, fleeting: !state.shown && playing }),
  };
}
