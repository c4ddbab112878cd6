import { onIdentityEvent } from "@/backend/identity/identityEvents";
import { createBackOff } from "@/lib/backOff";
import { createStore } from "@/lib/store";
import { onForeground } from "@/platform/appState";
import { onReachabilityChange } from "@/platform/network";
import { loadProfile } from "./loadProfile";
import { factsOf, type SessionAction, type SessionState, sessionReducer } from "./sessionReducer";

/** The owner of the session's state. While a sign-in is stored and its profile unread, it keeps trying to read it. */
export function createSession() {
  const state = createStore<SessionState>({ name: "starting" });
  const offline = createStore(false);
  const retries = createBackOff();
  let latestLoad = 0;

  const dispatch = (action: SessionAction) => state.set(sessionReducer(state.get(), action));
  const profileStatus = () => factsOf(state.get()).profileStatus;

  async function load(): Promise<void> {
    const thisLoad = ++latestLoad;
    const before = state.get();
    const profile = await loadProfile({ justSignedIn: before.name === "signingIn" });
    // A running load is dropped at a sign-in or sign-out (it is another user's) and at an edit (it may be older).
    if (thisLoad !== latestLoad || state.get() !== before) return;

    dispatch(profile ? { type: "loaded", profile } : { type: "nothingStored" });
    if (profileStatus() === "unread" && !offline.get()) retries.later(load);
  }

  function reload(): Promise<void> {
    retries.reset();
    return load();
  }

  /** Restores the stored sign-in, and follows the identity service and the device until the result is called. */
  function follow(): () => void {
    const stops = [
      onIdentityEvent((event) => {
        if (event === "left") return;
        retries.reset();
        dispatch({ type: event });
        if (event === "signedIn") void load();
      }),
      onReachabilityChange((connected) => {
        if (connected && offline.get()) void reload();
        offline.set(!connected);
      }),
      onForeground(() => {
        if (profileStatus() === "unread") void reload();
      }),
    ];
    void load();

    return () => {
      latestLoad += 1;
      retries.reset();
      for (const stop of stops) stop();
    };
  }

  return { state, offline, dispatch, reload, follow };
}
