import { Hub } from "aws-amplify/utils";

type IdentityEvent = "signedIn" | "signedOut";

let replacingUser = false;

/**
 * Calls the listener at every sign-in and sign-out, until the returned function is called. "signedOut" always means
 * that the stored sign-in is gone: the user ended it, the identity service did, or another user's took its place.
 */
export function onIdentityEvent(listener: (event: IdentityEvent) => void): () => void {
  return Hub.listen("auth", ({ payload: { event } }) => {
    if (event === "signedIn" && replacingUser) listener("signedOut");
    if (event === "signedIn" || event === "signedOut") listener(event);
  });
}

/** Runs a sign-in whose success is also the sign-out of another user. */
export function asChangeOfUser<Result>(signIn: () => Promise<Result>): Promise<Result> {
  replacingUser = true;
  return signIn().finally(() => {
    replacingUser = false;
  });
}
