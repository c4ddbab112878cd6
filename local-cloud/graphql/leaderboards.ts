import type { StoredUser } from "../../src/backend/generated/records";
import type { RecordStore } from "./store";

const POINTS = { right: 1000, wrong: 100 };

/** Gives the points for a `UserQuiz` if it answers a daily case, which is its own only question and no `Quiz`. */
export function creditDailyCase(store: RecordStore, userQuizId: string): void {
  const answer = store.get("UserQuiz", userQuizId);
  if (!answer) return;
  const { userId, quizID, results } = answer;
  const result = results?.find(({ caseId }) => caseId === quizID);
  const user = store.get("User", userId);
  // The app sends an answer again when it never saw the reply.
  const isRepeat = store.all("UserQuiz", { userId, quizID }).length > 1;
  if (!result || !user || isRepeat || store.get("Quiz", quizID)) return;

  const points = result.correct ? POINTS.right : POINTS.wrong;
  addPoints(store, "Global Leaderboard", user, points);
  addPoints(store, "Monthly Leaderboard", user, points, monthText(new Date()));
}

/** The app names the month by the device's calendar, not by UTC. */
export function monthText(date: Date): string {
  return `${date.getFullYear()}-${String(date.getMonth() + 1).padStart(2, "0")}`;
}

/** The fields that place a user's entry in a ranking, and in its month if it has one. */
export function entryKeys(leaderboardID: string, user: StoredUser, date?: string) {
  const within = (value: string | null | undefined) => value && `${leaderboardID}#${value}`;
  return {
    leaderboardID,
    userID: user.mail,
    date,
    userCountry: user.country,
    userStudyArea: user.study_area,
    userAcademicGrade: user.academic_grade,
    userHouse: user.houseID,
    leaderboardIDDate: within(date),
    leaderboardIDUserCountry: within(user.country),
    leaderboardIDUserStudyArea: within(user.study_area),
    leaderboardIDUserAcademicGrade: within(user.academic_grade),
    leaderboardIDUserHouse: within(user.houseID),
  };
}

function addPoints(store: RecordStore, name: string, user: StoredUser, points: number, date?: string): void {
  const [leaderboard] = store.all("Leaderboard", { name });
  if (!leaderboard) return;
  const keys = entryKeys(leaderboard.id, user, date);
  const ranking = date ? { leaderboardIDDate: keys.leaderboardIDDate } : { leaderboardID: leaderboard.id };
  const entries = store.all("UserLeaderboard", ranking);
  const own = entries.find(({ userID }) => userID === user.mail);
  const score = (own?.score ?? 0) + points;

  store.put("UserLeaderboard", {
    ...own,
    ...keys,
    score,
    lastPosition: 1 + entries.filter((entry) => (entry.score ?? 0) > score).length,
    updatedAt: new Date().toISOString(),
  });
}
