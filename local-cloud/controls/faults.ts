import { setTimeout as delay } from "node:timers/promises";
import { ignore } from "../../src/lib/errors";
import type { Fault } from "./protocol";

const LONGEST_TIMER_MS = 2 ** 31 - 1;

export interface ArmedFault extends Fault {
  /** Settles when the ordered wait is over, or as soon as the fault is lifted. */
  waited(): Promise<void>;
}

interface Entry {
  fault: Fault;
  seen: number;
  lifted: AbortController;
}

/** The faults that wait for a call. A call takes the oldest that fits, so several in a row script a sequence. */
export class Faults {
  private readonly entries = new Map<number, Entry>();
  private lastId = 0;

  add(fault: Fault): number {
    this.entries.set(++this.lastId, { fault, seen: 0, lifted: new AbortController() });
    return this.lastId;
  }

  take(operation: string, describeCall: () => string): ArmedFault | undefined {
    for (const entry of this.entries.values()) {
      const { fault, lifted } = entry;
      const { skip = 0, times = Number.POSITIVE_INFINITY, wait } = fault;
      if (fault.operation !== operation && fault.operation !== "*") continue;
      if (fault.match !== undefined && !describeCall().includes(fault.match)) continue;
      entry.seen += 1;
      if (entry.seen <= skip || entry.seen > skip + times) continue;
      const waited = async () => {
        if (!wait) return;
        await delay(wait === "until-lifted" ? LONGEST_TIMER_MS : wait, null, { signal: lifted.signal }).catch(ignore);
      };
      return { ...fault, waited };
    }
    return undefined;
  }

  lift(id: number): void {
    this.entries.get(id)?.lifted.abort();
    this.entries.delete(id);
  }

  liftAll(): void {
    for (const id of this.entries.keys()) this.lift(id);
  }
}
