import { sleep } from "@/lib/time";

const GIVE_UP_MS = 15_000;

/** Repeats an expectation until it holds, for work that goes on in the background. It needs real timers. */
export async function eventually(expectation: () => unknown): Promise<void> {
  const deadline = Date.now() + GIVE_UP_MS;
  for (;;) {
    try {
      await expectation();
      return;
    } catch (failure) {
      if (Date.now() > deadline) throw failure;
      await sleep(20);
    }
  }
}
