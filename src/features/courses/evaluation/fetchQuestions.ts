import { quizCases } from "@/backend/catalog/quizCases";
import { getQuiz } from "@/backend/generated/operations/content";
import { getClient } from "@/backend/graphql/client";
import { required } from "@/backend/graphql/required";
import type { Question } from "./grading";

/** Empty for an evaluation without a quiz. A failure rejects. */
export async function fetchQuestions(id: string | undefined): Promise<Question[]> {
  if (!id) return [];
  const { data } = await getClient().graphql({ query: getQuiz, variables: { id } });
  return quizCases(required(data.getQuiz));
}
