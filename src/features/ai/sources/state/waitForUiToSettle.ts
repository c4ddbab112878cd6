const SAFETY_MARGIN_MS = 900;

/** Lets the screen draw before work that blocks it. Frames stop in the background, hence the second timer. */
export function waitForUiToSettle(delayMs = 0): Promise<void> {
  return new Promise((resolve) => {
    const safety = setTimeout(resolve, delayMs + SAFETY_MARGIN_MS);
    const settled = () => {
      clearTimeout(safety);
      resolve();
    };
    setTimeout(() => requestAnimationFrame(() => requestAnimationFrame(settled)), delayMs);
  });
}
