import { monthText } from "@/lib/time";
import {
  leaderBoardByIdAndScore,
  leaderBoardByLeaderboardIDDateAndScore,
  leaderBoardByUserID,
  listLeaderboards,
} from "../generated/operations/gamification";
import type { StandingFragment } from "../generated/types";
import { getClient } from "../graphql/client";
import { getUserEmail } from "../identity/currentUser";

export type LeaderboardEntry = Pick<StandingFragment, "id" | "userID" | "score" | "lastPosition" | "user" | "house">;

/** The best entries, highest score first, or null when they could not be read; and the user's own wherever it stands. */
export type Ranking = { data: LeaderboardEntry[] | null; userData: LeaderboardEntry | null };
export type Rankings = Record<"Monthly" | "Historical", Ranking>;

const TOP = { limit: 100, sortDirection: "DESC" } as const;
const unranked = (data: Ranking["data"]): Rankings => ({
  Monthly: { data, userData: null },
  Historical: { data, userData: null },
});

const periodKey = (leaderboardID: string, month: string) => `${leaderboardID}#${month}`;

// Each read answers a failure with null, so that the others still show.

function getLeaderBoards(limit: number) {
  return getClient()
    .graphql({ query: listLeaderboards, variables: { limit } })
    .then(({ data }) => data.listLeaderboards.items)
    .catch(() => null);
}

function getTopLeaderBoardUsers(leaderboardID: string): Promise<Ranking["data"]> {
  return getClient()
    .graphql({ query: leaderBoardByIdAndScore, variables: { leaderboardID, ...TOP } })
    .then(({ data }) => data.leaderBoardByIdAndScore.items)
    .catch(() => null);
}

function getTopLeaderBoardUsersByCurrentDate(id: string, month: string): Promise<Ranking["data"]> {
  const variables = { leaderboardIDDate: periodKey(id, month), ...TOP };
  return getClient()
    .graphql({ query: leaderBoardByLeaderboardIDDateAndScore, variables })
    .then(({ data }) => data.leaderBoardByLeaderboardIDDateAndScore.items)
    .catch(() => null);
}

function getUserLeaderboardByUserId(userID: string, id: string): Promise<LeaderboardEntry | null> {
  return getClient()
    .graphql({ query: leaderBoardByUserID, variables: { userID, leaderboardID: { eq: id } } })
    .then(({ data }) => data.leaderBoardByUserID.items[0] ?? null)
    .catch(() => null);
}

/** The backend cuts a page before it filters it, so this month's entry can follow pages that come back empty. */
async function getUserMonthlyLeaderboard(userID: string, id: string, month: string): Promise<LeaderboardEntry | null> {
  const key = periodKey(id, month);
  const wanted = { userID, leaderboardID: { eq: id }, filter: { leaderboardIDDate: { eq: key } }, limit: 12 };
  let nextToken: string | undefined;
  try {
    do {
      const { data } = await getClient().graphql({ query: leaderBoardByUserID, variables: { ...wanted, nextToken } });
      const { items } = data.leaderBoardByUserID;
      const entry = items.find((item) => item.leaderboardIDDate === key) ?? items.find((item) => item.date === month);
      if (entry) return entry;
      nextToken = data.leaderBoardByUserID.nextToken ?? undefined;
    } while (nextToken);
    return null;
  } catch {
    return null;
  }
}

/** Both rankings as the signed-in user sees them; empty for a guest. Never rejects. */
export async function loadRankings(now: Date): Promise<Rankings> {
  const email = await getUserEmail().catch(() => null);
  const boards = email ? await getLeaderBoards(5) : [];
  if (!boards) return unranked(null);
  const allTime = boards.find(({ name }) => name === "Global Leaderboard");
  const monthly = boards.find(({ name }) => name === "Monthly Leaderboard");
  if (!email || !allTime || !monthly) return unranked([]);

  const month = monthText(now);
  const [top, monthTop, own, monthOwn] = await Promise.all([
    getTopLeaderBoardUsers(allTime.id),
    getTopLeaderBoardUsersByCurrentDate(monthly.id, month),
    getUserLeaderboardByUserId(email, allTime.id),
    getUserMonthlyLeaderboard(email, monthly.id, month),
  ]);
  return { Monthly: { data: monthTop, userData: monthOwn }, Historical: { data: top, userData: own } };
}
