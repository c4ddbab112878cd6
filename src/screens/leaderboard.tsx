import { LeaderboardScreen } from "@/features/gamification/leaderboard/LeaderboardScreen";

export default function Leaderboard() {
  return <LeaderboardScreen />;
}
