import type { AppStateStatus } from "react-native";

type Listener = (state: AppStateStatus) => void;

const listeners = new Set<{ listener: Listener }>();

const AppState = {
  currentState: "active" as AppStateStatus,
  addEventListener: jest.fn((event: string, listener: Listener) => {
    const entry = { listener };
    if (event === "change") listeners.add(entry);
    return { remove: () => listeners.delete(entry) };
  }),
};
export default AppState;

/** Takes the app through these states: `changeAppState("background", "active")` is a leave and a return. */
export function changeAppState(...states: AppStateStatus[]): void {
  for (const state of states) {
    AppState.currentState = state;
    for (const { listener } of [...listeners]) listener(state);
  }
}
