import { SIGN_IN } from "./routes";
import type { Navigate } from "./useNavigate";

type Standing = { userIsLogged: boolean; userDataCompleted: boolean };

/** True for a signed-in user with a complete profile. Anyone else is sent to whichever step is missing. */
export function requireCompleteProfile({ userIsLogged, userDataCompleted }: Standing, navigate: Navigate): boolean {
  if (!userIsLogged) navigate.open(SIGN_IN);
  else if (!userDataCompleted) navigate.open({ pathname: "/wizard", params: { fromScreen: "true" } });
  return userIsLogged && userDataCompleted;
}
