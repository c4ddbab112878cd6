import type { SessionFacts } from "@/session/UserContext";

export type Arrival = { fromScreen?: string; feedScreen?: string };

export type NextStop = "stay" | "back" | "home" | "wizard" | "wizardInstead";

/** Where the account screen sends its user. */
export function nextStop(
  session: Omit<SessionFacts, "user" | "email" | "userIsLogged" | "loadingUserData">,
  arrival: Arrival,
): NextStop {
  const { profileStatus, acceptPrivacyPolicy, userDataCompleted, authStatus } = session;
  const { fromScreen, feedScreen } = arrival;
  // The privacy notice goes first, and the shell leads to it.
  if (profileStatus !== "read" || !acceptPrivacyPolicy) return "stay";
  if (authStatus === "signIn" && !userDataCompleted) return fromScreen ? "wizardInstead" : "wizard";
  if (feedScreen) return "home";
  return fromScreen ? "back" : "stay";
}
