import { Platform } from "react-native";
import { changeAppState } from "./appState";

/** A permission as the system keeps it: granted, until a test calls `reset`. */
export function createPermission() {
  let granted = true;
  let refusals = 0;
  let answer: boolean | Promise<boolean> = true;
  // After that many refusals the system answers for the user.
  const canAskAgain = () => refusals < (Platform.OS === "ios" ? 1 : 2);

  return {
    get: jest.fn(async () => ({ granted, canAskAgain: canAskAgain() })),

    /** Android opens an activity over the app for every request, even one that it answers by itself. */
    request: jest.fn(async () => {
      const prompts = !granted && canAskAgain();
      const covers = prompts || Platform.OS === "android";
      if (covers) changeAppState(Platform.OS === "ios" ? "inactive" : "background");
      if (prompts) {
        granted = await answer;
        if (!granted) refusals += 1;
      }
      if (covers) setImmediate(() => changeAppState("active"));
      return { granted, canAskAgain: canAskAgain() };
    }),

    /** As after an installation, with a user who gives this answer to every prompt. */
    reset(userAnswer: boolean | Promise<boolean>) {
      [granted, refusals, answer] = [false, 0, userAnswer];
    },
    setInSettings(allowed: boolean) {
      granted = allowed;
    },
  };
}
