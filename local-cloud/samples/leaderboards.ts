/*
 * Fills a global and a monthly leaderboard with scores for the sample community. `addRanking`
 * orders the members, sets four accounts at fixed ranks and works out falling scores, which
 * `addEntry` stores. The monthly board also gets earlier months for one account. The users must be
 * stored beforehand.
 */
import type { Cloud } from "../cloud";
import { entryKeys, monthText } from "../graphql/leaderboards";
import { seededRandom } from "../pictures/random";
import { accounts } from "./accounts";
import { COMMUNITY_SIZE, memberEmail, NAMELESS_MEMBER } from "./community";
import { ids } from "./ids";

const EARLIER_MONTHS = 13;

function addEntry(
  cloud: Cloud,
  leaderboardID: string,
  userID: string,
  score: number,
  lastPosition: number,
  date?: string,
) {
  // An email without a stored user is skipped silently, which leaves a gap in the ranking.
  const user = cloud.records.get("User", userID);
  if (user) cloud.records.put("UserLeaderboard", { ...entryKeys(leaderboardID, user, date), score, lastPosition });
}

/** `second` is 2nd, `complete` 7th and `otherArea` 112th. Ranks 21 and 22 tie, and rank 90 has no name. */
function addRanking(cloud: Cloud, leaderboardID: string, topScore: number, date?: string) {
  // Seeded by the board's id, so each board draws the same numbers every time.
  const random = seededRandom(leaderboardID);
  const offset = random.whole(0, COMMUNITY_SIZE);
  const ranked = Array.from({ length: NAMELESS_MEMBER }, (_, index) => memberEmail((index + offset) % NAMELESS_MEMBER));
  const placed = [
    [2, accounts.second.email],
    [7, accounts.complete.email],
    [90, memberEmail(NAMELESS_MEMBER)],
    [112, accounts.otherArea.email],
  ] as const;
  // Ranks must go in ascending order, since an insertion shifts those after it. Rank 7 goes in at
  // index 6.
  for (const [rank, email] of placed) ranked.splice(rank - 1, 0, email);

  for (const [index, email] of ranked.entries()) {
    // Index 21 borrows the steps of index 20, which makes ranks 21 and 22 tie.
    const steps = index === 21 ? 20 : index;
    // The 100 points per remaining step keep scores apart where the 3% decay rounds to the same
    // hundred.
    const score = Math.round((topScore * 0.97 ** steps) / 100) * 100 + (ranked.length - steps) * 100;
    // Ranks 11, 22, 33 and so on get 0; the others shift slightly, but not below 1.
    const lastPosition = index % 11 === 10 ? 0 : Math.max(1, index + 1 + random.whole(-2, 2));
    addEntry(cloud, leaderboardID, email, score, lastPosition, date);
  }
}

export function addLeaderboards(cloud: Cloud, now: Date) {
  const { global, monthly } = ids.leaderboard;
  cloud.records.put("Leaderboard", { id: global, name: "Global Leaderboard" });
  cloud.records.put("Leaderboard", { id: monthly, name: "Monthly Leaderboard" });
  for (let monthsAgo = EARLIER_MONTHS; monthsAgo > 0; monthsAgo--) {
    // Thirteen months ago gives 18100 points and position 16, last month 9700 and 4. Negative
    // months roll back into the previous year.
    addEntry(
      cloud,
      monthly,
      accounts.second.email,
      9000 + monthsAgo * 700,
      3 + monthsAgo,
      monthText(new Date(now.getFullYear(), now.getMonth() - monthsAgo)),
    );
  }
  addRanking(cloud, global, 240_000);
  addRanking(cloud, monthly, 12_000, monthText(now));
}
