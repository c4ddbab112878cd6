import { highestBy } from "@/lib/lists";

/** The statuses of a diploma application, in order. */
export const UNDER_REVIEW = ["applied", "documents", "pending"];

interface Work {
  status: string | null;
  finished: boolean | null;
  grade: string | number | null;
  percentage: number | null;
  quizResult: readonly { grade?: string | number | null }[] | null;
  updatedAt: string;
}

/** Any other status comes after the review. */
function statusStep(status: string | null): number {
  if (!status) return -1;
  return UNDER_REVIEW.includes(status) ? UNDER_REVIEW.indexOf(status) : UNDER_REVIEW.length;
}

/** Only what further work cannot lower, so that the record in use stays the one that is read. */
const workIn = ({ status, finished, grade, percentage, quizResult, updatedAt }: Work) => [
  statusStep(status),
  Number(finished === true),
  Math.max(Number(grade) || 0, ...(quizResult ?? []).map((attempt) => Number(attempt.grade) || 0)),
  Number(Boolean(percentage)),
  Date.parse(updatedAt),
];

/** The backend accepts several records of one user for one item, and some users have them. */
export const mostAdvanced = <Entry extends Work>(records: readonly Entry[]) => highestBy(records, workIn);
