import { ignore } from "./errors";

/** Runs jobs one after another, in the order given. A failure reaches its own caller and holds up nobody. */
export function createSequence() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(job: () => Promise<Result>): Promise<Result> => {
    const result = last.then(job);
    last = result.catch(ignore);
    return result;
  };
}
