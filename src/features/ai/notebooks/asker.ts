import { onIdentityEvent } from "@/backend/identity/identityEvents";

// A late result belongs to whoever asked for it: a chat, a pick, a job or a case, in one notebook of one sign-in.

/** A sign-in or a notebook. Once it is gone, nothing is kept, announced or sent on its behalf. */
export interface Owner {
  isGone: () => boolean;
}

export interface SignIn extends Owner {
  email: string;
}

/** The present sign-in. It is gone from the very moment of a sign-out, before anything is drawn again. */
export function followSignIn(email: string): SignIn & { end: () => void } {
  let isGone = false;
  const unfollow = onIdentityEvent((event) => event === "signedOut" && end());
  function end() {
    isGone = true;
    unfollow();
  }
  return { email, isGone: () => isGone, end };
}

/** Accepts the results of its requests until `moveOn` is called or its owner is gone. */
export function createAsker(owner: Owner) {
  let round = 0;

  /** For work of several steps. Gives the function that says whether what begins now is still wanted. */
  function begin(): () => boolean {
    const begunIn = round;
    return () => begunIn === round && !owner.isGone();
  }

  return {
    begin,

    moveOn(): void {
      round += 1;
    },

    /**
     * Hands the request's result to `accept`, and its failure or that of `accept` to `report`. Neither hears of an
     * outcome that is no longer wanted. Gives what `accept` gave, or else null.
     */
    async receive<Result, Kept>(
      request: Promise<Result>,
      accept: (result: Result) => Kept,
      report: (failure: unknown) => void,
    ): Promise<Kept | null> {
      const isWanted = begin();
      try {
        const result = await request;
        return isWanted() ? accept(result) : null;
      } catch (failure) {
        if (isWanted()) report(failure);
        return null;
      }
    },
  };
}
