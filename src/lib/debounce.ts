export type Debounced<Args extends unknown[]> = {
  (...args: Args): void;
  /** Drops the waiting call. */
  cancel: () => void;
  /** Makes the waiting call now, if there is one. */
  flush: () => void;
};

/** Runs `job` with the latest arguments once `milliseconds` have passed without another call. */
export function debounce<Args extends unknown[]>(job: (...args: Args) => void, milliseconds: number): Debounced<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: Args | undefined;

  const cancel = () => {
    clearTimeout(timer);
    waiting = undefined;
  };
  const flush = () => {
    const args = waiting;
    cancel();
    if (args) job(...args);
  };
  const schedule = (...args: Args) => {
    clearTimeout(timer);
    waiting = args;
    timer = setTimeout(flush, milliseconds);
  };
  return Object.assign(schedule, { cancel, flush });
}
