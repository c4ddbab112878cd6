import { getStaticConentFile } from "@/backend/storage/objects";
import { readList, recordOf, textOf } from "@/lib/looseValues";

export interface Faq {
  question: string;
  /** Markdown. */
  answer: string;
}

function readFaq(entry: unknown): Faq | null {
  const faq = recordOf(entry);
  const question = textOf(faq.questionQx) || textOf(faq.question);
  return question ? { question, answer: textOf(faq.answerQx) || textOf(faq.answer) || "" } : null;
}

/** Empty without a key, and when the file cannot be read or holds no list. */
export async function loadFaqs(key: string | undefined): Promise<Faq[]> {
  return readList(await getStaticConentFile(key), readFaq);
}
