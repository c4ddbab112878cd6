import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import { createTurnsByKey } from "@/lib/turns";
import { onBackground, onForeground } from "@/platform/appState";
import { onReachabilityChange } from "@/platform/network";
import { getUserEmail } from "../identity/currentUser";
import { beforeSignOut } from "../identity/lastSaves";

export const recordKey = (email: string, itemId: string) => `${email} ${itemId}`;

interface Options<Change> {
  write: (change: Change) => Promise<unknown>;
  /** Makes one change of two that are both unsent. */
  combine: (earlier: Change, later: Change) => Change;
}

/**
 * Owns the traffic of one kind of progress record, so that it outlives the screens. The requests about one user's
 * record of one item (its `recordKey`) take turns, and a change is held in memory until the backend has confirmed it.
 */
export function createRecordKeeper<Change>({ write, combine }: Options<Change>) {
  const turns = createTurnsByKey();
  const unsent = new Map<string, Change>();
  /** Sends that have not had their turn yet. Later changes go with them, so a slow network builds no backlog. */
  const queued = new Map<string, Promise<void>>();
  const writing = new Set<Promise<unknown>>();

  /** A write whose caller waits for it and reports its failure. Nothing of it is kept. */
  function writeInTurn<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
    const turn = turns(key, task);
    const ended = () => writing.delete(turn);
    writing.add(turn);
    turn.then(ended, ended);
    return turn;
  }

  function send(key: string): Promise<void> {
    const sending =
      queued.get(key) ??
      writeInTurn(key, async () => {
        queued.delete(key);
        const change = unsent.get(key);
        if (change === undefined) return;
        await write(change);
        if (unsent.get(key) === change) unsent.delete(key);
      });
    queued.set(key, sending);
    return sending;
  }

  function sendAgain(key: string) {
    if (unsent.has(key)) send(key).catch(warnAs("[progress] a save failed again"));
  }

  /** Sends all that the signed-in user has unsent, and waits until every write has ended. Rejects only for a guest. */
  async function flush(): Promise<void> {
    const ownKeys = recordKey(await getUserEmail(), "");
    for (const key of unsent.keys()) if (key.startsWith(ownKeys)) sendAgain(key);
    await Promise.allSettled(writing);
  }
  beforeSignOut(flush);

  // What is held would be lost with the app, so every chance to send it is taken.
  const sendHeld = () => flush().catch(ignore);
  onBackground(sendHeld);
  onForeground(sendHeld);
  onReachabilityChange((connected) => connected && sendHeld());

  return {
    writeInTurn,
    flush,

    /** Rejects when the write fails. The change is sent again at the record's next save or read, and by `flush`. */
    save(key: string, change: Change): Promise<void> {
      const earlier = unsent.get(key);
      unsent.set(key, earlier === undefined ? change : combine(earlier, change));
      return send(key);
    },

    /** Runs after the record's earlier requests. The task lays `unsent(key)` over what it has read. */
    async read<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
      const result = await turns(key, task);
      sendAgain(key);
      return result;
    },

    unsent: (key: string) => unsent.get(key),
    forget: (key: string) => void unsent.delete(key),
  };
}
