import { AppState } from "react-native";
import { createTurns } from "@/lib/turns";
import { onForeground } from "./appState";

const inTurn = createTurns();

function untilActive(): Promise<void> {
  return new Promise((resolve) => {
    if (AppState.currentState !== "inactive" && AppState.currentState !== "background") return resolve();
    const stop = onForeground(() => {
      stop();
      resolve();
    });
  });
}

/** For the prompts that come up by themselves: iOS drops the one for tracking while another covers the app. */
export function promptInTurn<Answer>(prompt: () => Promise<Answer>): Promise<Answer> {
  return inTurn(() => untilActive().then(prompt));
}
