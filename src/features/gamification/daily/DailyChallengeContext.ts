import { createContext, use } from "react";
import type { DailyCase } from "@/backend/ai/dailyChallenge";
import type { DailyChallengeState, ReminderSettings } from "./challengeState";

export interface DailyChallenge
  extends ReminderSettings,
    Pick<DailyChallengeState, "answered" | "selectedAnswerIndex" | "wasCorrect" | "totalAnswered" | "totalCorrect"> {
  /** The signed-in user's case of the current UTC day. Null while not `loading` means that there is none to be had. */
  dailyCaseData: DailyCase | null;
  loading: boolean;
  submitAnswer: (index: number) => void;
  refreshDailyCase: () => void;
  /**
   * Stops the day from turning until the function that it gives is called. Once the case is answered, it turns all the
   * same when the user comes back to the app.
   */
  keepToday: () => () => void;
  /** In local time. */
  setNotificationTime: (hour: number, minute: number) => void;
  /** Switching on asks for the permission, and explains itself if that is refused. */
  toggleNotifications: () => Promise<void>;
}

export const DailyChallengeContext = createContext<DailyChallenge | null>(null);

export function useDailyChallenge(): DailyChallenge {
  const challenge = use(DailyChallengeContext);
  if (!challenge) throw new Error("useDailyChallenge needs a DailyChallengeProvider above it");
  return challenge;
}
