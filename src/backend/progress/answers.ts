import type { CaseResultInput } from "../generated/types";

/** A user's answer to one question. Without an attempt the question is still open. */
export type CaseResult = CaseResultInput;

/** The stored answer to a question, if it has been attempted. */
export const attemptOf = (results: readonly CaseResult[] | undefined, caseId: string) =>
  results?.find((result) => result.caseId === caseId && result.attempts > 0);

/** A question keeps its first answer. */
export function updateUserResults(first: readonly CaseResult[], second: readonly CaseResult[]): CaseResult[] {
  const added = second.filter(({ caseId }) => !first.some((result) => result.caseId === caseId));
  return [
    ...first.map((result) => attemptOf(first, result.caseId) ?? attemptOf(second, result.caseId) ?? result),
    ...added,
  ];
}
