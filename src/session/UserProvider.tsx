import { type PropsWithChildren, useEffect, useState } from "react";
import { syncUserPushSubscription } from "@/backend/user/pushSubscription";
import { useStore } from "@/lib/store";
import { onForeground } from "@/platform/appState";
import { createSession } from "./createSession";
import { factsOf } from "./sessionReducer";
import { type Session, UserContext } from "./UserContext";

/** Holds the session. It signs nobody in or out: screens ask the identity service, and this follows its events. */
export function UserProvider({ children }: PropsWithChildren) {
  const [{ state, offline, dispatch, reload, follow }] = useState(createSession);
  const facts = factsOf(useStore(state));
  const offlineMode = useStore(offline);
  const { email } = facts;

  useEffect(() => follow(), [follow]);

  useEffect(() => {
    if (!email || offlineMode) return;
    const register = () => void syncUserPushSubscription(email);
    register();
    // The push token or the permission may have changed while the app was away.
    return onForeground(register);
  }, [email, offlineMode]);

  const session: Session = {
    ...facts,
    offlineMode,
    reloadProfile: reload,
    validateUserData: (form) => dispatch({ type: "profileEdited", form }),
    setAcceptPrivacyPolicy: (accepted) => dispatch({ type: "privacyAnswered", accepted }),
  };
  return <UserContext value={session}>{children}</UserContext>;
}
