import { useEffect, useEffectEvent } from "react";
import { checkUser } from "@/backend/identity/currentUser";
import { keepAnswers } from "@/backend/progress/userQuizzes";
import { warnAs } from "@/lib/log";
import type { ChallengeStore } from "./challengeState";

/**
 * The backend credits the points for the stored answer; the app sends no amount. Ends once they are credited. The
 * record's id makes every try one answer, also another phone's, while a case that comes again on a later day earns anew.
 */
async function awardLeaderboardPoints(caseId: string, day: string, correct: boolean, userId: string): Promise<void> {
  await checkUser(userId);
  const results = [{ correct, attempts: 1, caseId }];
  await keepAnswers(caseId, { id: `${caseId} ${day} ${userId}`, createdAt: new Date().toISOString(), results }, "new");
}

/** Sends a new answer's points. Those that fail are kept and sent later, also once the next case has come. */
export function usePointsAward({ state, setState }: ChallengeStore, owned: boolean): void {
  const { caseId, todayDate, userEmail, answered, wasCorrect, pointsAwarded } = state;

  const send = useEffectEvent(async (correct: boolean) => {
    if (!caseId || !todayDate || !userEmail) return;
    await awardLeaderboardPoints(caseId, todayDate, correct, userEmail);
    setState((current) =>
      current.caseId === caseId && current.todayDate === todayDate && current.userEmail === userEmail
        ? { ...current, pointsAwarded: true }
        : current,
    );
  });

  const owed = owned && answered && !pointsAwarded;
  useEffect(() => {
    if (owed && wasCorrect !== null)
      send(wasCorrect).catch(warnAs("[DailyChallenge] failed to award leaderboard points"));
  }, [owed, wasCorrect]);
}
