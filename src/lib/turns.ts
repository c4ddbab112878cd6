/** Gives a function that runs each task once those handed to it earlier have ended, whether or not they failed. */
export function createTurns() {
  let last: Promise<unknown> = Promise.resolve();
  return function inTurn<Result>(task: () => Promise<Result>): Promise<Result> {
    const turn = last.then(task, task);
    last = turn;
    return turn;
  };
}

/** The same with a line for each key: tasks wait only for earlier ones of their own key. */
export function createTurnsByKey<Key = string>() {
  const lasts = new Map<Key, Promise<unknown>>();
  return function inTurn<Result>(key: Key, task: () => Promise<Result>): Promise<Result> {
    const turn = (lasts.get(key) ?? Promise.resolve()).then(task, task);
    const forget = () => lasts.get(key) === turn && lasts.delete(key);
    lasts.set(key, turn);
    turn.then(forget, forget);
    return turn;
  };
}
