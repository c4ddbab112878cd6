import { getUserAttributes } from "@/backend/identity/currentUser";
import { onIdentityEvent } from "@/backend/identity/identityEvents";
import { syncUserPushSubscription } from "@/backend/user/pushSubscription";
import { getUserData, getUserMedals } from "@/backend/user/userData";
import { onReachabilityChange } from "@/platform/network";
import type { SessionAction } from "./sessionReducer";

/**
 * Restores the stored sign-in, now and whenever the network returns, and follows sign-ins and sign-outs until the
 * returned function is called.
 */
export function followSession(dispatch: (action: SessionAction) => void): () => void {
  // Rises at every sign-in and sign-out. A load begun under an earlier number is about somebody else.
  let generation = 0;
  let offline = false;

  async function load(authStatus: "signIn" | "userLogged") {
    const begunAt = generation;
    const attributes = await getUserAttributes().catch(() => null);
    if (begunAt !== generation) return;
    if (!attributes) return dispatch({ type: "loadFailed" });

    // Not awaited: it can wait on the permission prompt for as long as the user likes.
    void syncUserPushSubscription(attributes.email);
    const [result, medals] = await Promise.all([getUserData(attributes), getUserMedals(attributes.email)]);
    if (begunAt === generation) dispatch({ type: "loaded", authStatus, profile: { ...result, medals } });
  }

  const stopIdentityEvents = onIdentityEvent((event) => {
    generation += 1;
    dispatch({ type: event });
    if (event === "signedIn") void load("signIn");
  });
  const stopReachability = onReachabilityChange((connected) => {
    dispatch({ type: "reachabilityChanged", connected });
    if (connected && offline) void load("userLogged");
    offline = !connected;
  });
  void load("userLogged");

  return () => {
    generation += 1;
    stopIdentityEvents();
    stopReachability();
  };
}
