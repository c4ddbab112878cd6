import { useEffect } from "react";
import { useUser } from "@/session/UserContext";
import { clearFullCaseCache } from "./caseCache";
import { type ChallengeStore, resetUserScopedFields } from "./challengeState";

/** Resets the state when another user signs in, and tells whether it belongs to the present one. */
export function useOwnership({ state: { userEmail }, setState, loaded }: ChallengeStore): boolean {
  const session = useUser();
  const email = loaded ? session.email : null;

  useEffect(() => {
    if (!email || email === userEmail) return;
    if (!userEmail) return setState((state) => ({ ...state, userEmail: email }));

    // The cache goes first: nothing is looked up until the state names the new user, even if the app ends in between.
    let wanted = true;
    void clearFullCaseCache().then(() => {
      if (wanted) setState((state) => ({ ...resetUserScopedFields(state), userEmail: email }));
    });
    return () => {
      wanted = false;
    };
  }, [email, userEmail, setState]);

  return email !== null && email === userEmail;
}
