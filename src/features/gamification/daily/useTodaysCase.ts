/*
 * Looks up the daily case for one day and writes it into the challenge state through `setState`.
 * The day is the clock's, unless `keepToday` has pinned one. When the state holds no case for that
 * day, the effect fetches one, and either stores it or sets `failed`. Returning to the foreground
 * and `refreshDailyCase` both go through `turnDay`, which may move the pin.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { onForeground } from "@/platform/appState";
import { useUser } from "@/session/UserContext";
import { getDateString, useClock } from "../clock";
import { fetchDailyCase } from "./caseCache";
import { type ChallengeStore, withCase } from "./challengeState";

/** Keeps the owner's case of the current UTC day in the state. A failed lookup waits for `refreshDailyCase`. */
export function useTodaysCase({ state, setState }: ChallengeStore, owned: boolean) {
  const { user, loadingUserData } = useUser();
  const [keptDay, setKeptDay] = useState<string | null>(null);
  const clockDay = useClock(getDateString);
  const today = keptDay ?? clockDay;
  const [failed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);

  const interests = user.data.interests.value;
  // A case left in the state from another day counts as none, which makes a new lookup due.
  const dailyCaseData = owned && state.todayDate === today ? state.caseData : null;
  const due = owned && !loadingUserData && !dailyCaseData;

  useEffect(() => {
    setFailed(false);
    if (!due) return;
    // Cleanup clears this flag, so an answer that arrives after the day, the interests or the
    // attempt changed is dropped instead of overwriting the newer one.
    let wanted = true;
    void fetchDailyCase(today, interests, () => !wanted).then((found) => {
      if (!wanted) return;
      if (found) setState((current) => withCase(current, today, found));
      else setFailed(true);
    });
    return () => {
      wanted = false;
    };
  }, [due, today, interests, attempt, setState]);

  // Without a pin the clock already moves the day. A pinned day gives way only once its case is
  // answered or was never found, so a user still solving at midnight UTC keeps the case.
  function turnDay() {
    if (keptDay && (!dailyCaseData || state.answered)) setKeptDay(getDateString(new Date()));
  }
  const onReturn = useEffectEvent(turnDay);
  useEffect(() => (owned ? onForeground(onReturn) : undefined), [owned]);

  function refreshDailyCase() {
    setFailed(false);
    turnDay();
    // The count is a dependency of the effect, so a retry runs even when day and interests are
    // unchanged.
    setAttempt((count) => count + 1);
  }

  // Returns its own undo, which lets the day follow the clock again.
  function keepToday() {
    setKeptDay(getDateString(new Date()));
    return () => setKeptDay(null);
  }

  return { dailyCaseData, failed, refreshDailyCase, keepToday };
}
