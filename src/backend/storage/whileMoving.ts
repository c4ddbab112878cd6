const STANDSTILL_LIMIT_MS = 60_000;

interface Transfer<Result> {
  result: Promise<Result>;
  cancel(): void;
}

/**
 * The result of an upload or a download, which may take as long as its bytes keep moving and fails once they stand
 * still. The storage client has no limit of its own, and does not go through `fetch`.
 */
export function whileMoving<Result>(start: (onProgress: () => void) => Transfer<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;

    function giveUp() {
      reject(new Error(`Nothing was transferred for ${STANDSTILL_LIMIT_MS} ms`));
      transfer.cancel();
    }
    function watch() {
      clearTimeout(timer);
      timer = setTimeout(giveUp, STANDSTILL_LIMIT_MS);
    }

    const transfer = start(watch);
    watch();
    transfer.result.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
