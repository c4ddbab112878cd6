import type { NewRecords } from "../../../src/backend/generated/records";
import type { Cloud } from "../../cloud";
import { caseId, quizId } from "../ids";

export interface CaseRow extends Pick<NewRecords["Case"], "time" | "duration" | "url"> {
  story: string;
  question: string;
  /** The index of the right option. */
  right: number;
  options: [answer: string, explanation: string][];
}

export function addCases(cloud: Cloud, quizID: string, cases: CaseRow[]) {
  for (const [index, { story, right, options, ...fields }] of cases.entries()) {
    const caseID = caseId(quizID, index + 1);
    const rightAnswer = options[right]?.[0];
    cloud.records.put("Case", { ...fields, id: caseID, type: "Case", case: story, rightAnswer, number_of_comments: 0 });
    cloud.records.put("QuizCase", { quizID, caseID });
    for (const [answer, explanation] of options) cloud.records.put("Answer", { caseID, answer, explanation });
  }
}

/** The questions of a course, module, lesson or video. They are not listed in the catalogue. Gives the quiz's id. */
export function addEvaluation(cloud: Cloud, ownerId: string, title: string, cases: CaseRow[]) {
  const { id } = cloud.records.put("Quiz", { id: quizId(ownerId), title, type: "Quiz", status: 0 });
  // Whoever answers these sees the question alone, so it has to tell what it is about.
  const questions = cases.map((row) => ({ ...row, story: "", question: `${row.story} ${row.question}`.trim() }));
  addCases(cloud, id, questions);
  return id;
}
