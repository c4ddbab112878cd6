import { createTurns } from "@/lib/turns";
import { untilActive } from "./appState";

const inTurn = createTurns();

/** For the prompts that come up by themselves: iOS drops the one for tracking while another covers the app. */
export function promptInTurn<Answer>(prompt: () => Promise<Answer>): Promise<Answer> {
  return inTurn(() => untilActive().then(prompt));
}
