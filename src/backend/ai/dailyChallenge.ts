/*
 * Asks the AI service for the clinical case of a day and checks its shape.
 * `generateDailyChallenge` reduces the user's interests to distinct names, posts them with the
 * date and passes the answer through `readDailyCase`, which also reads stored copies. A case that
 * cannot be shown ends in an error.
 */
import { listOf, readList, recordOf, textOf } from "@/lib/looseValues";
import { TalyxServiceError } from "./serviceError";
import { LONG_TIMEOUT_MS, talyxJsonPost } from "./transport";

export interface DailyCaseOption {
  answer: string;
  explanation?: string;
  id_a?: string;
  id?: string;
}

export interface DailyCase {
  id: string;
  case: string;
  question: string;
  specialty?: string;
  /** The `answer` of the correct option. */
  rightAnswer?: string;
  answers: { items: DailyCaseOption[] };
}

const optionalText = (value: unknown) => textOf(value) ?? undefined;

/**
 * The spread comes first, so unknown fields survive while the known ones are replaced by checked
 * text. An option without an answer is kept with an empty one.
 */
function readOption(value: unknown): DailyCaseOption {
  const option = recordOf(value);
  return {
    ...option,
    answer: textOf(option.answer) ?? "",
    explanation: optionalText(option.explanation),
    id_a: optionalText(option.id_a),
    id: optionalText(option.id),
  };
}

/** A case from the service or from a stored copy; null without its id, description or question. */
export function readDailyCase(value: unknown): DailyCase | null {
  const record = recordOf(value);
  // An empty text counts as missing too, since the next line tests for truthiness.
  const [id, description, question] = [record.id, record.case, record.question].map(textOf);
  if (!id || !description || !question) return null;
  return {
    ...record,
    id,
    case: description,
    question,
    specialty: optionalText(record.specialty),
    rightAnswer: optionalText(record.rightAnswer),
    answers: { items: listOf(recordOf(record.answers).items).map(readOption) },
  };
}

function normalizeInterestName(interest: unknown): string | null {
  const entry = recordOf(interest);
  const tag = recordOf(entry.tag);
  // The first filled field wins, and the entry's own fields come before those of its tag: { tag: {
  // name: " Pediatría " } } gives "Pediatría". If the winner is not text or is blank, the result
  // is null and no later field is tried.
  const name =
    typeof interest === "string"
      ? interest
      : entry.name || entry.value || entry.label || tag.name || tag.value || tag.label;
  return (typeof name === "string" && name.trim()) || null;
}

/** `date` is the UTC day as YYYY-MM-DD. Interests may be names, options or tag links. */
export async function generateDailyChallenge({ date, interests }: { date: string; interests?: readonly unknown[] }) {
  // The names are already trimmed when the set is made, so "Pediatría" and " Pediatría" are sent
  // once.
  const answer = await talyxJsonPost(
    "daily-challenge",
    { date, interests: [...new Set(readList(interests, normalizeInterestName))] },
    { timeoutMs: LONG_TIMEOUT_MS, preferBackgroundTransport: true },
  );
  const dailyCase = readDailyCase(answer.dailyChallenge);
  if (!dailyCase) throw new TalyxServiceError("OzmiIA no devolvio un reto diario.");
  return dailyCase;
}
