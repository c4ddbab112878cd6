import { signOut as requestSignOut } from "aws-amplify/auth";
import { ignore } from "@/lib/errors";
import { runLastSaves } from "./lastSaves";

/** The session hears of it from the identity service. After a failure the user is simply still signed in. */
export function signOut(): Promise<void> {
  return runLastSaves()
    .then(() => requestSignOut())
    .catch(ignore);
}
