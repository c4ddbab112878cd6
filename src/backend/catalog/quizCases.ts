import { present } from "@/lib/lists";

interface Quiz<Case> {
  cases: { items: readonly { case?: Case | null }[] };
}

/** The questions of a quiz. One without options is left out: nobody could answer it, and so reach the end. */
export const quizCases = <Case extends { answers: { items: readonly unknown[] } }>(quiz: Quiz<Case> | null) =>
  present(quiz?.cases.items.map((link) => link.case)).filter(({ answers }) => answers.items.length > 0);
