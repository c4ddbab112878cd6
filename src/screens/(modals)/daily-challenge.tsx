/*
 * Gives the daily challenge a modal route without parameters, to which the widget's link leads.
 */
import { DailyChallengeModal } from "@/features/gamification/daily/sheet/DailyChallengeModal";

export default function DailyChallengeScreen() {
  return <DailyChallengeModal />;
}
