import { getQIAQuiz } from "../generated/operations/content";
import { createUserQuiz, quizByQuizIDAndUser, updateUserQuiz } from "../generated/operations/progress";
import type { CaseResultInput, GetQIAQuizQuery, QuizAnswersFragment } from "../generated/types";
import { getClient } from "../graphql/client";
import { required } from "../graphql/required";
import { getUserEmail } from "../identity/currentUser";

// The questions of an interactive video and the user's answers to them. Every failure rejects.

export type VideoCase = NonNullable<NonNullable<GetQIAQuizQuery["getQuiz"]>["cases"]["items"][number]["case"]>;

export type CaseResult = CaseResultInput;

/** One viewing's answers. Each restart of the video adds a record. */
export type UserQuiz = { id: string; results: CaseResult[] };

const toUserQuiz = ({ id, results }: QuizAnswersFragment): UserQuiz => ({ id, results: results ?? [] });

export async function getVideoCases(quizID: string): Promise<VideoCase[]> {
  const { data } = await getClient().graphql({ query: getQIAQuiz, variables: { id: quizID } });
  return data.getQuiz?.cases.items.flatMap((link) => link.case ?? []) ?? [];
}

export async function getNewestUserQuiz(quizID: string): Promise<UserQuiz | null> {
  const userId = await getUserEmail();
  // The empty date ends the address, or "ana@x.co" would also find what belongs to "ana@x.com".
  const userIdCreatedAt = { beginsWith: { userId, createdAt: "" } };
  const { data } = await getClient().graphql({
    query: quizByQuizIDAndUser,
    variables: { quizID, userIdCreatedAt, sortDirection: "DESC" },
  });
  const newest = data.quizByQuizIDAndUser.items.find((found) => found.userId === userId);
  return newest ? toUserQuiz(newest) : null;
}

export async function addUserQuiz(quizID: string, results: CaseResult[]): Promise<UserQuiz> {
  const input = { quizID, userId: await getUserEmail(), results };
  const { data } = await getClient().graphql({ query: createUserQuiz, variables: { input } });
  return toUserQuiz(required(data.createUserQuiz));
}

export async function replaceUserQuizResults(id: string, results: CaseResult[]): Promise<UserQuiz> {
  const { data } = await getClient().graphql({ query: updateUserQuiz, variables: { input: { id, results } } });
  return toUserQuiz(required(data.updateUserQuiz));
}
