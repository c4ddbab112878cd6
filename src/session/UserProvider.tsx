import { type PropsWithChildren, useEffect, useReducer } from "react";
import { syncUserPushSubscription } from "@/backend/user/pushSubscription";
import { onForeground } from "@/platform/appState";
import { followSession } from "./followSession";
import { INITIAL_SESSION, sessionReducer } from "./sessionReducer";
import { type ProfileEdit, type SessionUser, UserContext } from "./UserContext";

/** Holds the session. It signs nobody in or out: screens ask the identity service, and this follows its events. */
export function UserProvider({ children }: PropsWithChildren) {
  const [facts, dispatch] = useReducer(sessionReducer, INITIAL_SESSION);
  const email = facts.userIsLogged ? facts.user.data.email.value : null;

  useEffect(() => followSession(dispatch), []);

  // The push token or the permission may have changed while the app was away.
  useEffect(() => {
    if (email) return onForeground(() => void syncUserPushSubscription(email));
  }, [email]);

  const setUser = (user: SessionUser) => dispatch({ type: "userReplaced", user });
  const validateUserData = (form: ProfileEdit) => dispatch({ type: "profileEdited", form });
  const setAcceptPrivacyPolicy = (accepted: boolean) => dispatch({ type: "privacyAnswered", accepted });

  return (
    <UserContext value={{ ...facts, email, setUser, validateUserData, setAcceptPrivacyPolicy }}>{children}</UserContext>
  );
}
