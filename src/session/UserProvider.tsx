import { type PropsWithChildren, useEffect, useReducer } from "react";
import { getUserEmail } from "@/backend/identity/currentUser";
import { syncUserPushSubscription } from "@/backend/user/pushSubscription";
import { ignore } from "@/lib/errors";
import { onForeground } from "@/platform/appState";
import { followSession } from "./followSession";
import { INITIAL_SESSION, sessionReducer } from "./sessionReducer";
import { type ProfileEdit, type SessionUser, UserContext } from "./UserContext";

/** Holds the session. It signs nobody in or out: screens ask the identity service, and this follows its events. */
export function UserProvider({ children }: PropsWithChildren) {
  const [facts, dispatch] = useReducer(sessionReducer, INITIAL_SESSION);
  const { userIsLogged } = facts;

  useEffect(() => followSession(dispatch), []);

  // The push token or the permission may have changed while the app was away.
  useEffect(() => {
    if (!userIsLogged) return;
    return onForeground(() => void getUserEmail().then(syncUserPushSubscription, ignore));
  }, [userIsLogged]);

  const setUser = (user: SessionUser) => dispatch({ type: "userReplaced", user });
  const validateUserData = (form: ProfileEdit) => dispatch({ type: "profileEdited", form });
  const setAcceptPrivacyPolicy = (accepted: boolean) => dispatch({ type: "privacyAnswered", accepted });

  return <UserContext value={{ ...facts, setUser, validateUserData, setAcceptPrivacyPolicy }}>{children}</UserContext>;
}
