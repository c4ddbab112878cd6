import { router } from "expo-router";

/** Opens the sign-in form, which comes back to the current screen afterwards. */
export function pushSignIn(): void {
  router.push({ pathname: "/profile-home", params: { fromScreen: "true" } });
}

/** True for a signed-in user with a complete profile. Anyone else is sent to whichever step is missing. */
export function requireCompleteProfile(session: { userIsLogged: boolean; userDataCompleted: boolean }): boolean {
  if (!session.userIsLogged) pushSignIn();
  else if (!session.userDataCompleted) router.push({ pathname: "/wizard", params: { fromScreen: "true" } });
  return session.userIsLogged && session.userDataCompleted;
}
