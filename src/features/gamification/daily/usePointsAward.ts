import { useEffect, useEffectEvent, useRef } from "react";
import { createUserQuiz } from "@/backend/generated/operations/progress";
import { createOnce } from "@/backend/graphql/repeatableWrites";
import { getUserEmail } from "@/backend/identity/currentUser";
import { warn } from "@/lib/log";
import type { ChallengeStore } from "./challengeState";

/** The backend credits the points for this record; the app sends no amount. Tells whether it was written. */
async function awardLeaderboardPoints(caseId: string, correct: boolean, userId: string): Promise<boolean> {
  try {
    if ((await getUserEmail()) !== userId) return false;
    const input = { quizID: caseId, userId, results: [{ correct, attempts: 1, caseId }] };
    await createOnce(createUserQuiz, { input });
    return true;
  } catch (error) {
    warn("[DailyChallenge] failed to award leaderboard points", { error });
    return false;
  }
}

/**
 * Gives the function that sends a new answer's points. When that fails they are sent once more at once, and after
 * that at each start or sign-in, until the next case replaces the answer.
 */
export function usePointsAward({ state, setState }: ChallengeStore, owned: boolean) {
  const { caseId, userEmail, answered, wasCorrect, pointsAwarded } = state;
  const retrying = useRef(false);

  function markAwarded(awarded: boolean) {
    setState((current) =>
      current.caseId === caseId && current.userEmail === userEmail ? { ...current, pointsAwarded: awarded } : current,
    );
  }

  async function send(correct: boolean) {
    if (caseId && userEmail) markAwarded(await awardLeaderboardPoints(caseId, correct, userEmail));
  }

  const retry = useEffectEvent(async (correct: boolean) => {
    if (retrying.current) return;
    retrying.current = true;
    await send(correct);
    retrying.current = false;
  });

  const owed = owned && answered && !pointsAwarded;
  useEffect(() => {
    if (owed && wasCorrect !== null) void retry(wasCorrect);
  }, [owed, wasCorrect]);

  return (correct: boolean) => {
    markAwarded(true);
    void send(correct);
  };
}
