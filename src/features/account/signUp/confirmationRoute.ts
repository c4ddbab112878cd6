import type { Navigate } from "@/navigation/useNavigate";
export interface Credentials {
  email: string;
  password: string;
}

// Route parameters are logged with every screen view, so the password waits here.
let waiting: Credentials | null = null;

/** Opens the code confirmation, which signs in with these credentials once the code is right. */
export function openConfirmation({ email, password }: Credentials, navigate: Navigate, fromScreen = false): void {
  const pathname = "/(auth)/confirm-sign-up";
  const opened = fromScreen
    ? navigate.replace({ pathname, params: { mail: email, fromScreen: "true" } })
    : navigate.open({ pathname, params: { mail: email } });
  if (opened) waiting = { email, password };
}

/** Gives the password once, and only for the address that it was typed with: a link can name any other. */
export function takePassword(email: string): string | null {
  if (waiting?.email !== email) return null;
  const { password } = waiting;
  waiting = null;
  return password;
}
