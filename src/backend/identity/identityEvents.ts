import { Hub } from "aws-amplify/utils";

type IdentityEvent = "signedIn" | "signedOut";

/** Calls the listener at every sign-in and sign-out, until the returned function is called. */
export function onIdentityEvent(listener: (event: IdentityEvent) => void): () => void {
  return Hub.listen("auth", ({ payload: { event } }) => {
    if (event === "signedIn" || event === "signedOut") listener(event);
  });
}
