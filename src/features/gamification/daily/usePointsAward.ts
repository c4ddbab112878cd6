import { useEffect, useEffectEvent } from "react";
import { checkUser } from "@/backend/identity/currentUser";
import { keepAnswers, readOutcome } from "@/backend/progress/userQuizzes";
import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import { onForeground } from "@/platform/appState";
import { type ChallengeStore, withAnswerElsewhere } from "./challengeState";

/** Makes every try one answer, also another phone's, while a case that comes again on a later day earns anew. */
const answerId = (caseId: string, day: string, userId: string) => `${caseId} ${day} ${userId}`;

/** The backend credits the points for the stored answer; the app sends no amount. Ends once they are credited. */
async function awardLeaderboardPoints(caseId: string, day: string, correct: boolean, userId: string): Promise<void> {
  await checkUser(userId);
  const results = [{ correct, attempts: 1, caseId }];
  await keepAnswers(caseId, { id: answerId(caseId, day, userId), createdAt: new Date().toISOString(), results }, "new");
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

/** A case is answered once, on whichever device: a second answer would promise points that nobody credits. */
export function useAnswerElsewhere({ state, setState }: ChallengeStore, owned: boolean): void {
  const { caseId, todayDate, userEmail, answered } = state;
  const isOpen = owned && !answered;
  const id = isOpen && caseId && todayDate && userEmail ? answerId(caseId, todayDate, userEmail) : null;

  useEffect(() => {
    if (!id || !caseId) return;
    let wanted = true;
    const look = () =>
      void readOutcome(id, caseId).then((wasCorrect) => {
        if (!wanted || wasCorrect === null) return;
        setState((current) => (current.answered ? current : withAnswerElsewhere(current, wasCorrect)));
      }, ignore);
    look();
    const stop = onForeground(look);
    return () => {
      wanted = false;
      stop();
    };
  }, [id, caseId, setState]);
}
