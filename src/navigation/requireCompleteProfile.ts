import { SIGN_IN } from "./routes";
import type { Navigate } from "./useNavigate";

type Standing = {
  profileStatus: "none" | "loading" | "unread" | "read";
  userIsLogged: boolean;
  userDataCompleted: boolean;
};

/**
 * False for a guest and for a user with an incomplete profile, who are sent to whichever step is missing. A profile that
 * has not been read yet stops nobody: the screens that need it hold their content back until then.
 */
export function requireCompleteProfile(
  { profileStatus, userIsLogged, userDataCompleted }: Standing,
  navigate: Navigate,
): boolean {
  if (profileStatus === "loading" || (userIsLogged && profileStatus === "unread")) return true;
  if (!userIsLogged) navigate.open(SIGN_IN);
  else if (!userDataCompleted) navigate.open({ pathname: "/wizard", params: { fromScreen: "true" } });
  return userIsLogged && userDataCompleted;
}
