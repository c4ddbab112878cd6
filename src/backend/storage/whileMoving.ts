const STANDSTILL_LIMIT_MS = 60_000;

/** The system takes about this much of an upload at once, and says no more of it while a slow line carries that away. */
const MOST_BYTES_ON_THEIR_WAY = 1_000_000;
const SLOW_LINE_BYTES_PER_MS = 8;

interface Transfer<Result> {
  result: Promise<Result>;
  cancel(): void;
}

/**
 * The result of an upload or a download, which may take as long as its bytes keep moving and fails once they stand
 * still. The storage client has no limit of its own, and does not go through `fetch`. An upload tells how many bytes the
 * system has taken of it.
 */
export function whileMoving<Result>(
  start: (onProgress: (taken?: number) => void) => Transfer<Result>,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;

    function giveUp() {
      reject(new Error("Nothing was transferred for too long"));
      transfer.cancel();
    }
    function watch(taken = 0) {
      clearTimeout(timer);
      const onTheirWay = Math.min(taken, MOST_BYTES_ON_THEIR_WAY);
      timer = setTimeout(giveUp, STANDSTILL_LIMIT_MS + onTheirWay / SLOW_LINE_BYTES_PER_MS);
    }

    const transfer = start(watch);
    watch();
    transfer.result.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
