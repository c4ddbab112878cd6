import type { DailyChallengeState } from "./challengeState";

type WidgetSnapshot = Pick<
  DailyChallengeState,
  "caseData" | "answered" | "wasCorrect" | "totalCorrect" | "totalAnswered"
>;

/** The one point at which the case could reach the home-screen widget. The app hands the widget no data. */
export function updateWidgetSnapshot(_snapshot: WidgetSnapshot): void {}
