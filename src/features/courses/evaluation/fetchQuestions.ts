import { readQuiz } from "@/backend/catalog/items";
import { quizCases } from "@/backend/catalog/quizCases";
import { required } from "@/backend/graphql/required";
import { type Question, withRightOption } from "./grading";

/** Empty for an evaluation without a quiz. A failure rejects. */
export async function fetchQuestions(id: string | undefined): Promise<Question[]> {
  return id ? withRightOption(quizCases(required(await readQuiz(id)))) : [];
}
