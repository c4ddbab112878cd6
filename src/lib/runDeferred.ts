/** Moves work out of the current turn, so that the frame being drawn does not wait for it. */
export function runDeferred(job: () => void): { cancel: () => void } {
  const timer = setTimeout(job, 0);
  return { cancel: () => clearTimeout(timer) };
}
