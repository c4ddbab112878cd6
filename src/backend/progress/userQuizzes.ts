import { randomUUID } from "expo-crypto";
import { z } from "zod";
import { getQIAQuiz } from "../generated/operations/content";
import {
  createUserQuiz,
  getUserQuizAnswers,
  quizByQuizIDAndUser,
  updateUserQuiz,
} from "../generated/operations/progress";
import type { GetQIAQuizQuery, QuizAnswersFragment } from "../generated/types";
import { getClient } from "../graphql/client";
import { getUserEmail } from "../identity/currentUser";
import { attemptOf, type CaseResult, updateUserResults } from "./answers";
import { createRecordKeeper, recordKey } from "./recordKeeper";

// The questions of an interactive video or a daily case, and the user's answers to them.

export type VideoCase = NonNullable<NonNullable<GetQIAQuizQuery["getQuiz"]>["cases"]["items"][number]["case"]>;

/** One viewing's answers. Each restart of the video adds a record. */
export type UserQuiz = { id: string; createdAt: string; results: CaseResult[] };

const changeSchema = z.object({
  id: z.string(),
  quizID: z.string(),
  userId: z.string(),
  createdAt: z.string(),
  /** A "new" one has the record with this id. The "newest" could not be read, so its answers join what is found then. */
  viewing: z.enum(["newest", "new"]),
  results: z.array(z.object({ caseId: z.string(), correct: z.boolean(), attempts: z.number() })),
});

type AnswerChange = z.infer<typeof changeSchema>;

/** Records that the backend has. Answers to one of these stay with it, also once a later viewing has begun. */
const storedIds = new Set<string>();

function toUserQuiz({ results, ...record }: QuizAnswersFragment): UserQuiz {
  storedIds.add(record.id);
  return { ...record, results: results ?? [] };
}

export function withAnswers(stored: UserQuiz, { results }: AnswerChange): UserQuiz | null {
  const isNews = results.some(({ caseId, attempts }) => attempts > 0 && !attemptOf(stored.results, caseId));
  return isNews ? { ...stored, results: updateUserResults(stored.results, results) } : null;
}

async function findNewest(quizID: string, userId: string): Promise<UserQuiz | null> {
  // The empty date ends the address, or "ana@x.co" would also find what belongs to "ana@x.com".
  const userIdCreatedAt = { beginsWith: { userId, createdAt: "" } };
  const { data } = await getClient().graphql({
    query: quizByQuizIDAndUser,
    variables: { quizID, userIdCreatedAt, sortDirection: "DESC" },
  });
  const newest = data.quizByQuizIDAndUser.items.find((found) => found.userId === userId);
  return newest ? toUserQuiz(newest) : null;
}

/** The newest record may be that of a viewing which began later, to which earlier answers do not belong. */
const takesIn = ({ id, createdAt }: UserQuiz, change: AnswerChange) =>
  id === change.id || (change.viewing === "newest" && createdAt < change.createdAt);

const keeper = createRecordKeeper<AnswerChange, UserQuiz>({
  name: "answers",
  schema: changeSchema,
  // Answers given before the stored ones were read have a key of their own, and may end in the same record.
  turnOf: (key) => key.split(" ", 2).join(" "),
  combine: (earlier, later) => ({ ...earlier, results: updateUserResults(earlier.results, later.results) }),
  async latest(change) {
    const { data } = await getClient().graphql({ query: getUserQuizAnswers, variables: { id: change.id } });
    if (data.getUserQuiz) return toUserQuiz(data.getUserQuiz);
    const newest = change.viewing === "newest" ? await findNewest(change.quizID, change.userId) : null;
    return newest && takesIn(newest, change) ? newest : null;
  },
  merge: (stored, change) => (stored ? withAnswers(stored, change) : change),
  async write({ id, results }, stored, { quizID, userId, createdAt }) {
    if (stored) await getClient().graphql({ query: updateUserQuiz, variables: { input: { id, results } } });
    else {
      const input = { id, quizID, userId, createdAt, results };
      await getClient().graphql({ query: createUserQuiz, variables: { input } });
      storedIds.add(id);
    }
  },
});

/** A failure rejects. */
export async function getVideoCases(quizID: string): Promise<VideoCase[]> {
  const { data } = await getClient().graphql({ query: getQIAQuiz, variables: { id: quizID } });
  return data.getQuiz?.cases.items.flatMap((link) => link.case ?? []) ?? [];
}

/** The answers of the last viewing, or null when there are none yet. A failure rejects. */
export async function getNewestUserQuiz(quizID: string): Promise<UserQuiz | null> {
  const userId = await getUserEmail();
  let newest = await findNewest(quizID, userId);
  for (const change of keeper.changes()) {
    if (change.quizID !== quizID || change.userId !== userId) continue;
    if (newest && takesIn(newest, change)) newest = withAnswers(newest, change) ?? newest;
    else if (change.createdAt > (newest?.createdAt ?? "")) newest = change;
  }
  return newest;
}

/** Whether the question was answered right in the record with this id; null when it was not answered there. */
export async function readOutcome(id: string, caseId: string): Promise<boolean | null> {
  const { data } = await getClient().graphql({ query: getUserQuizAnswers, variables: { id } });
  return data.getUserQuiz?.results?.find((result) => result.caseId === caseId)?.correct ?? null;
}

/** The record of a viewing that starts the questions afresh. It is stored with its first answers, or empty. */
export const newViewing = (results: CaseResult[]): UserQuiz => ({
  id: randomUUID(),
  createdAt: new Date().toISOString(),
  results,
});

/** Keeps answers until they are stored, which the promise waits for. They belong to the user's viewing of that name. */
export async function keepAnswers(
  quizID: string,
  record: UserQuiz,
  viewing: AnswerChange["viewing"] = "newest",
): Promise<void> {
  const userId = await getUserEmail();
  const ownKey = recordKey(userId, `${quizID} ${record.id}`);
  // A viewing that is not stored yet takes in what is answered after it was opened again.
  const isNamed = viewing === "new" || storedIds.has(record.id) || (await keeper.unsent(ownKey)) !== undefined;
  const change = { ...record, quizID, userId, viewing: isNamed ? "new" : viewing } as const;
  await keeper.save(isNamed ? ownKey : recordKey(userId, quizID), change);
}
