import { router } from "expo-router";

export interface Credentials {
  email: string;
  password: string;
}

// Route parameters are logged with every screen view, so the password waits here.
let waiting: Credentials | null = null;

/** Opens the code confirmation, which signs in with these credentials once the code is right. */
export function openConfirmation(credentials: Credentials, fromScreen = false): void {
  const { email, password } = credentials;
  waiting = { email, password };
  const pathname = "/(auth)/confirm-sign-up";
  if (fromScreen) router.replace({ pathname, params: { mail: email, fromScreen: "true" } });
  else router.push({ pathname, params: { mail: email } });
}

/** Gives the password once, and only for the address that it was typed with: a link can name any other. */
export function takePassword(email: string): string | null {
  if (waiting?.email !== email) return null;
  const { password } = waiting;
  waiting = null;
  return password;
}
