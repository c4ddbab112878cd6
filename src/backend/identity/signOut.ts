import { signOut as requestSignOut } from "aws-amplify/auth";
import { ignore } from "@/lib/errors";

/** The session hears of it from the identity service. After a failure the user is simply still signed in. */
export function signOut(): Promise<void> {
  return requestSignOut().catch(ignore);
}
