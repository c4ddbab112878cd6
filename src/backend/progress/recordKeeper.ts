import type { ZodType } from "zod";
import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import { createTurnsByKey } from "@/lib/turns";
import { onBackground, onForeground } from "@/platform/appState";
import { onReachabilityChange } from "@/platform/network";
import { createRecentWrites } from "../graphql/recentWrites";
import { checkUser, getUserEmail } from "../identity/currentUser";
import { onIdentityEvent } from "../identity/identityEvents";
import { beforeSignOut } from "../identity/lastSaves";
import { dropKept, keep, readKept, type WorkKindName } from "./keptChanges";

/** Names one user's record of one item. */
export const recordKey = (email: string, itemId: string) => `${email} ${itemId}`;

const userOf = (key: string) => key.slice(0, key.indexOf(" "));

/**
 * The rules of one kind of work. A change is a fact that can be repeated ("lesson L is finished"), never a whole list
 * and never "one more", so that it can be sent twice, or after another device's, without harm.
 */
export interface WorkKind<Change, Stored> {
  /** Names the kind on the device, where its unsent changes are kept. */
  name: WorkKindName;
  /** What an earlier run of the app kept counts only if it fits. */
  schema: ZodType<Change>;
  /** Names the turn that a key's change takes, where those under several keys may end in one record. */
  turnOf?: (key: string) => string;
  /** Makes one change of two that are both unsent. */
  combine: (earlier: Change, later: Change) => Change;
  /** The record as it is now, or null when there is none. Read by id: an index can lag behind a write. */
  latest: (change: Change) => Promise<Stored | null>;
  /**
   * The record with the change in it, or null when there is nothing left to say. A `late` change has waited, in which
   * time another device may have written.
   */
  merge: (stored: Stored | null, change: Change, late: boolean) => Stored | null;
  /** Sends only what differs from `stored`: another device may be writing the rest. */
  write: (merged: Stored, stored: Stored | null, change: Change) => Promise<unknown>;
}

interface Held<Change> {
  change: Change;
  late: boolean;
}

/**
 * The outbox of one kind of a user's learning work, which outlives the screens and the app. A change is kept on the
 * device until the backend has confirmed it. It is sent when it is made and at every later chance, merged into the
 * record as that is by then, and reads show it meanwhile.
 */
export function createRecordKeeper<Change, Stored extends object>(kind: WorkKind<Change, Stored>) {
  const turns = createTurnsByKey();
  const unsent = new Map<string, Held<Change>>();
  const confirmed = createRecentWrites<Held<Change>>();
  /** Sends that have not had their turn yet. Later changes go with them, so a slow network builds no backlog. */
  const queued = new Map<string, Promise<void>>();
  const writing = new Set<Promise<unknown>>();

  /** Reads what an earlier run left. What this run has changed by then is newer. */
  async function restore() {
    for (const { key, change } of await readKept(kind.name)) {
      const { success, data: earlier } = kind.schema.safeParse(change);
      if (!success) continue;
      const later = unsent.get(key);
      unsent.set(
        key,
        later ? { ...later, change: kind.combine(earlier, later.change) } : { change: earlier, late: true },
      );
    }
  }
  const restored = restore().catch(warnAs("[progress] the unsent work could not be read"));

  async function keepOnDevice(key: string) {
    await restored;
    const held = unsent.get(key);
    if (held) await keep(kind.name, key, held.change);
  }

  /** For a task on the record whose caller waits for it and reports its failure. Nothing of it is kept. */
  function inTurn<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
    const turn = turns(kind.turnOf?.(key) ?? key, async () => {
      await checkUser(userOf(key));
      return task();
    });
    const ended = () => writing.delete(turn);
    writing.add(turn);
    turn.then(ended, ended);
    return turn;
  }

  async function deliver(key: string, held: Held<Change>) {
    const stored = await kind.latest(held.change);
    await checkUser(userOf(key));
    const merged = kind.merge(stored, held.change, held.late);
    if (merged) await kind.write(merged, stored, held.change);
    confirmed.add(key, held);
    if (unsent.get(key) !== held) return;
    unsent.delete(key);
    // A phone without free space refuses even this. The next run then sends the change again, which does no harm.
    await dropKept(kind.name, key).catch(warnAs("[progress] sent work could not be taken off the device"));
  }

  function send(key: string): Promise<void> {
    const earlier = queued.get(key);
    if (earlier) return earlier;
    const sending = inTurn(key, async () => {
      await restored;
      queued.delete(key);
      const held = unsent.get(key);
      if (!held) return;
      try {
        await deliver(key, held);
      } catch (failure) {
        held.late = true;
        throw failure;
      }
    });
    queued.set(key, sending);
    // A turn that another user's sign-in has ended never got as far as to leave the queue.
    const leave = () => queued.get(key) === sending && queued.delete(key);
    sending.then(leave, leave);
    return sending;
  }

  function sendAgain(key: string) {
    if (unsent.has(key)) send(key).catch(warnAs("[progress] a save failed again"));
  }

  /** Sends all that the signed-in user has unsent, and waits until every write has ended. Rejects only for a guest. */
  async function flush(): Promise<void> {
    const email = await getUserEmail();
    await restored;
    for (const key of unsent.keys()) if (userOf(key) === email) sendAgain(key);
    await Promise.allSettled(writing);
  }
  beforeSignOut(flush);

  const sendHeld = () => flush().catch(ignore);
  void sendHeld();
  onBackground(sendHeld);
  onForeground(sendHeld);
  onReachabilityChange((connected) => connected && sendHeld());
  onIdentityEvent((event) => event === "signedIn" && sendHeld());

  const ownWork = (key: string) => [confirmed.get(key), unsent.get(key)].filter((held) => held !== undefined);

  /** A record that was read, with the user's own later work laid over it. */
  function lay<Result extends Stored>(key: string, stored: Result, work?: Held<Change>[]): Result;
  function lay(key: string, stored: Stored | null, work?: Held<Change>[]): Stored | null;
  function lay(key: string, stored: Stored | null, work = ownWork(key)): Stored | null {
    let record = stored;
    for (const { change, late } of work) {
      const merged = kind.merge(record, change, late);
      if (merged) record = { ...record, ...merged };
    }
    return record;
  }

  return {
    inTurn,
    flush,
    lay,
    /** What is not confirmed of one record, also from an earlier run of the app. */
    async unsent(key: string): Promise<Change | undefined> {
      await restored;
      return unsent.get(key)?.change;
    },

    /** Keeps an unsent change as it has become while it waited, so that the next start knows what was sent. */
    async revise(key: string, change: Change): Promise<void> {
      const held = unsent.get(key);
      if (!held) return;
      held.change = change;
      await keepOnDevice(key).catch(warnAs("[progress] unsent work could not be kept"));
    },

    /** What reads may not show yet, for work that makes records of its own. */
    changes: (): Change[] => [...confirmed.all(), ...unsent.values()].map(({ change }) => change),

    /** Never waits for a send. The answer may be older than what was sent while it was on its way. */
    async read<Result extends Stored>(key: string, lookUp: () => Promise<Result | null>): Promise<Result | null> {
      await restored;
      const earlier = ownWork(key);
      const stored = await lookUp();
      sendAgain(key);
      return stored && lay(key, stored, [...earlier, ...ownWork(key)]);
    },

    /** Rejects when the write fails. The change is kept all the same, and sent again at every chance. */
    save(key: string, change: Change): Promise<void> {
      const earlier = unsent.get(key);
      unsent.set(key, { change: earlier ? kind.combine(earlier.change, change) : change, late: false });
      keepOnDevice(key).catch(warnAs("[progress] unsent work could not be kept"));
      return send(key);
    },
  };
}
