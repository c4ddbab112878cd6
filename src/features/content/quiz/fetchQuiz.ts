/*
 * Gets a quiz from a saved copy or the backend and lists its playable cases. The schemas check the
 * copy, and the types come from them.
 */
import { z } from "zod";
import { readQuiz } from "@/backend/catalog/items";
import { quizCases } from "@/backend/catalog/quizCases";
import { readLocalCopy } from "@/features/downloads/downloadFiles";

const text = z.string().nullish();
const count = z.number().nullish();

/**
 * `id`, `__typename` and the answers list are required. One case without them fails the whole
 * copy.
 */
const clinicalCase = z.object({
  id: z.string(),
  __typename: z.string(),
  case: text,
  question: text,
  rightAnswer: text,
  url: text,
  answers: z.object({ items: z.array(z.object({ answer: text, explanation: text })) }),
});

const savedQuiz = z.object({
  id: z.string(),
  type: text,
  title: text,
  author: text,
  views: count,
  likes: count,
  number_of_comments: count,
  cases: z.object({ items: z.array(z.object({ case: clinicalCase.nullish() })) }),
});

export type ClinicalCase = z.infer<typeof clinicalCase>;

export type LoadedQuiz = { quiz: z.infer<typeof savedQuiz>; cases: ClinicalCase[]; fromCopy: boolean };

/** A downloaded quiz is read from the device, also when online. Null for an unknown id; a failed request rejects. */
export async function fetchQuiz(id: string): Promise<LoadedQuiz | null> {
  // `safeParse` does not throw: a missing or misshapen copy leaves `data` undefined, and the
  // backend is asked.
  const copy = savedQuiz.safeParse((await readLocalCopy("dx", id))?.main_data).data;
  const quiz: LoadedQuiz["quiz"] | null = copy ?? (await readQuiz(id));
  return quiz && { quiz, cases: quizCases(quiz), fromCopy: Boolean(copy) };
}
