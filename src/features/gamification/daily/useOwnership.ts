import { useEffect, useEffectEvent } from "react";
import { parseJson } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { keyValueStore } from "@/platform/keyValueStore";
import { useUser } from "@/session/UserContext";
import { clearFullCaseCache } from "./caseCache";
import { type ChallengeStore, type DailyChallengeState, readChallengeState, withUserOf } from "./challengeState";

const keyOf = (email: string) => `@ozmi_daily_challenge ${email}`;

/** Puts away the state of one user, who may be back before the day ends, and gives what was put away of the next. */
async function changeUser(state: DailyChallengeState, email: string): Promise<DailyChallengeState> {
  if (state.userEmail) await keyValueStore.setItem(keyOf(state.userEmail), JSON.stringify(state));
  return readChallengeState(recordOf(parseJson(await keyValueStore.getItem(keyOf(email)))));
}

/** Changes the state when another user signs in, and tells whether it belongs to the present one. */
export function useOwnership({ state, setState, loaded }: ChallengeStore): boolean {
  const { userEmail } = state;
  const session = useUser();
  const email = loaded ? session.email : null;

  const putAway = useEffectEvent((next: string) => changeUser(state, next).catch(() => readChallengeState({})));
  useEffect(() => {
    if (!email || email === userEmail) return;
    if (!userEmail) return setState((current) => ({ ...current, userEmail: email }));

    // The cache goes first: nothing is looked up until the state names the new user, even if the app ends in between.
    let wanted = true;
    void Promise.all([clearFullCaseCache(), putAway(email)]).then(([, kept]) => {
      if (wanted) setState((current) => ({ ...withUserOf(current, kept), userEmail: email }));
    });
    return () => {
      wanted = false;
    };
  }, [email, userEmail, setState]);

  return email !== null && email === userEmail;
}
