import { Hub } from "aws-amplify/utils";
import { recordOf, textOf } from "@/lib/looseValues";

type IdentityEvent = "signedIn" | "signedOut" | "left";

let userLeaves = false;

/**
 * Calls the listener at every sign-in and sign-out, until the returned function is called. "signedOut" always means
 * that the stored sign-in is gone: the user ended it, the identity service did, or another user's took its place.
 * "left" comes first unless the service ended it, for that user will want to go on. A sign-in tells the address.
 */
export function onIdentityEvent(listener: (event: IdentityEvent, email?: string) => void): () => void {
  return Hub.listen("auth", ({ payload }) => {
    const { event } = payload;
    if (event !== "signedIn" && event !== "signedOut") return;
    if (userLeaves) listener("left");
    if (userLeaves && event === "signedIn") listener("signedOut");
    const { signInDetails } = recordOf("data" in payload && payload.data);
    listener(event, textOf(recordOf(signInDetails).loginId) ?? undefined);
  });
}

/** Runs a sign-out that the user asked for, or a sign-in whose success is also the sign-out of another user. */
export function asDeparture<Result>(request: () => Promise<Result>): Promise<Result> {
  userLeaves = true;
  return request().finally(() => {
    userLeaves = false;
  });
}
