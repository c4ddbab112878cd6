/*
 * Stores two runs of the sample player. The first stops before the evaluation of one short game.
 * The second finishes another game, and its evaluation attempt and certification are stored beside
 * it. The grade, the counts of answers and the pass mark are written by hand in several records
 * and have to agree.
 */
import type { Cloud } from "../../cloud";
import { accounts } from "../accounts";
import { daysAgo } from "../builders/time";
import { ids, lessonId, moduleId } from "../ids";
import { runRecord } from "./gameRecords";

/**
 * The second lesson of the first module, such as "juego-diez-minutos-m1-l2".
 */
const evaluationOf = (shortGame: string) => lessonId(moduleId(shortGame, 1), 2);

/** One run that has reached its evaluation, and one that ended in a certification. */
export function addPlayerRuns(cloud: Cloud, now: Date) {
  const { email, name, familyName } = accounts.player;
  const { fixedCertificate: started, placedCertificate: finished } = ids.game;
  const createdAt = daysAgo(now, 6);

  // Two played chapters give `completedChapters` [0, 1]. Counting the cover, that is two of three,
  // hence the 67 below.
  const midRun = runRecord(email, started, 2, evaluationOf(started), { totalTime: 48 });
  cloud.records.put("ViewedProduct", { ...midRun, percentage: 67, createdAt });

  const wholeRun = runRecord(email, finished, 3, evaluationOf(finished), {
    points: 400,
    streak: 2,
    maxStreak: 2,
    totalTime: 214,
    totalCorrectAnswers: 4,
    totalTotalAnswers: 5,
    unlockedBadges: ["first_steps", "dedicated_student"],
  });
  // `runRecord` sets `finished` to false, so the override has to follow the spread. The stored
  // record is kept because the attempt needs its id.
  const run = cloud.records.put("ViewedProduct", { ...wholeRun, finished: true, percentage: 100, createdAt });
  // Four right answers of five give 80, exactly the `passThreshold` of the final evaluation.
  const attempt = { attempt: 1, grade: 80, passed: true, timestamp: createdAt };
  // The same kind of record, but for a lesson: `productID` is the evaluation's id, and
  // `parentViewedProductID` ties it to the run.
  cloud.records.put("ViewedProduct", {
    userId: email,
    productID: evaluationOf(finished),
    productType: "Lesson",
    type: "ViewedProduct",
    parentViewedProductID: run.id,
    finished: true,
    percentage: 100,
    customData: JSON.stringify({ grade: 80, passed: true, currentAttempt: 1, attemptHistory: [attempt] }),
    createdAt,
  });
  cloud.records.put("Certification", {
    userID: email,
    productID: finished,
    certificationUserCourseId: finished,
    username: `${name} ${familyName}`,
    grade: "80",
    attempts: 1,
    extSource: "ozmi",
    createdAt,
  });
}
