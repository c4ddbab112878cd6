import {
  asArray,
  asText,
  firstNonEmpty,
  firstPresent,
  firstText,
  isTrue,
  questionId,
  withDistinctIds,
} from "@/features/interactive-kit/content";
import type { MiniGameAsset } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { percentRight } from "../percentRight";

export interface Statement {
  id: string;
  text: string;
  truth: boolean;
  image: MiniGameAsset;
  feedback: string;
}

/** By statement id. A map keeps the order of answering, which an object would lose for the ids "0", "1"… */
export type Choices = ReadonlyMap<string, boolean>;

function readStatements(list: unknown, readExtras: (fields: UnknownRecord) => Pick<Statement, "image" | "feedback">) {
  const statements = asArray(list).map((entry, position): Statement => {
    const fields = recordOf(entry);
    return {
      id: asText(questionId(fields, position)),
      text: firstText(fields.question, fields.text, fields.title),
      truth: isTrue(firstPresent(fields.isCorrect, fields.answer, fields.correctAnswer)),
      ...readExtras(fields),
    };
  });
  return withDistinctIds(statements);
}

/** The statements that are shown all on one page. */
export function readStatementList(settings: UnknownRecord): Statement[] {
  return readStatements(firstNonEmpty(settings.questions_array, settings.tf_array), (fields) => ({
    image: firstNonEmpty(fields.image, fields.img, fields.illustrationImg),
    feedback: firstText(fields.feedback),
  }));
}

/** The statements that are swiped one by one. */
export function readDeck(settings: UnknownRecord): Statement[] {
  return readStatements(settings.questions_array, (fields) => ({
    image: fields.image,
    feedback: firstText(fields.feedback, fields.explanation, fields.text),
  }));
}

export function rightChoices(statements: Statement[]): Choices {
  return new Map(statements.map(({ id, truth }) => [id, truth]));
}

/** What the chapter's record stores. An unanswered statement counts as wrong. */
export function gradeStatements(statements: Statement[], choices: Choices) {
  const truths = rightChoices(statements);
  const selectedAnswers = [...choices].map(([id, choice]) => ({
    questionId: id,
    answer: String(choice),
    isCorrect: choice === truths.get(id),
  }));
  const right = selectedAnswers.filter(({ isCorrect }) => isCorrect).length;
  return { selectedAnswers, grade: percentRight(right, statements.length) };
}
