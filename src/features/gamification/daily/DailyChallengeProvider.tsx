/*
 * Joins one stored state and the hooks that work on it into the daily challenge that the screens
 * below read from context. Ownership is worked out first, because the case, the points and the
 * check for an answer given elsewhere all take its result. An answer travels from submitAnswer
 * into the store, and the hooks then react to the changed state.
 */
import { type PropsWithChildren, useEffect, useRef } from "react";
import type { DailyCase } from "@/backend/ai/dailyChallenge";
import { useUser } from "@/session/UserContext";
import { requestStoreReviewIfDue } from "../reviews/storeReviewPrompt";
import { useStreak } from "../streak/StreakContext";
import { useStoredState } from "../useStoredState";
import { isRightOption, readChallengeState, resetUserScopedFields, withAnswer } from "./challengeState";
import { type DailyChallenge, DailyChallengeContext } from "./DailyChallengeContext";
import { useOwnership } from "./useOwnership";
import { useAnswerElsewhere, usePointsAward } from "./usePointsAward";
import { useReminder } from "./useReminder";
import { useTodaysCase } from "./useTodaysCase";
import { updateWidgetSnapshot } from "./widgetSnapshot";

const STORED = { key: "@ozmi_daily_challenge", initial: readChallengeState({}), read: readChallengeState };
const STORE_REVIEW_DELAY_MS = 1500;

export function DailyChallengeProvider({ children }: PropsWithChildren) {
  const { userIsLogged, loadingUserData } = useUser();
  const { recordActivity, recordDailyGoalProgress } = useStreak();
  const store = useStoredState(STORED);
  const owned = useOwnership(store);
  const { dailyCaseData, failed, refreshDailyCase, keepToday } = useTodaysCase(store, owned);
  usePointsAward(store, owned);
  useAnswerElsewhere(store, owned);
  const reminder = useReminder(store);
  /** Stops a second answer that comes before the first has been drawn. */
  const answeredCase = useRef<DailyCase>(null);

  // While the signed-in user does not own the state yet, blank values go out, so the previous
  // user's answer and totals are not shown. The store itself is left as it is. Without a login the
  // stored state is used unchanged.
  const { caseData, answered, selectedAnswerIndex, wasCorrect, totalAnswered, totalCorrect } =
    userIsLogged && !owned ? resetUserScopedFields(store.state) : store.state;

  useEffect(() => {
    if (caseData) updateWidgetSnapshot({ caseData, answered, wasCorrect, totalCorrect, totalAnswered });
  }, [caseData, answered, wasCorrect, totalCorrect, totalAnswered]);

  function submitAnswer(index: number) {
    if (dailyCaseData && !answered && answeredCase.current !== dailyCaseData) {
      // Set before the state changes, because `answered` keeps its old value until the next
      // render. Two quick calls for one case add 1 to totalAnswered, not 2.
      answeredCase.current = dailyCaseData;
      const correct = isRightOption(dailyCaseData, index);
      store.setState((state) => withAnswer(state, index, correct));
    }
    recordActivity();
    recordDailyGoalProgress();
    setTimeout(requestStoreReviewIfDue, STORE_REVIEW_DELAY_MS);
  }

  const challenge: DailyChallenge = {
    ...reminder,
    dailyCaseData,
    loading: loadingUserData || (userIsLogged && !dailyCaseData && !failed),
    answered: dailyCaseData !== null && answered,
    selectedAnswerIndex,
    wasCorrect,
    totalAnswered,
    totalCorrect,
    submitAnswer,
    refreshDailyCase,
    keepToday,
  };
  return <DailyChallengeContext value={challenge}>{children}</DailyChallengeContext>;
}
