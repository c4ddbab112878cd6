import { MONTHS, twoDigits } from "./time";

const ENGLISH_MONTHS = ["jan", "feb", "mar", "apr", "may", "jun", "jul", "aug", "sep", "oct", "nov", "dec"];

/** Counted from 1; 0 for a word that names none. */
function monthNamed(word: string): number {
  const start = word.slice(0, 3);
  const spanish = MONTHS.findIndex((month) => month.toLowerCase().startsWith(start));
  return 1 + (spanish < 0 ? ENGLISH_MONTHS.indexOf(start) : spanish);
}

type Day = [day: number, month: number, year: number];

/**
 * The day in a text without a time, which editors write in many ways. A phone's own reader knows few of them, and takes
 * some for another year. It also reads a bare day as midnight UTC, which is still the day before in the Americas.
 */
function writtenDay(text: string): Day | null {
  const parts = text.toLowerCase().split(/[\s,./-]+/);
  const words = parts.filter((part) => /^\D+$/.test(part) && part !== "de");
  const numbers = parts.filter((part) => /^\d+$/.test(part)).map(Number);
  if (parts.some((part) => /\d\D|\D\d/.test(part))) return null;

  const [first = 0, second = 0, third = 0] = numbers;
  // A weekday may come before the month.
  const monthName = words.at(-1);
  if (monthName) return numbers.length === 2 ? [first, monthNamed(monthName), second] : null;
  if (numbers.length !== 3) return null;
  if (first > 31) return [third, second, first];
  // Spanish puts the day first, unless that makes no date.
  return second > 12 ? [second, first, third] : [first, second, third];
}

function dayAt(text: string): Day {
  const date = new Date(text);
  return [date.getDate(), date.getMonth() + 1, date.getFullYear()];
}

/** "05 de Marzo de 2021", in the device's time zone; empty for a text that is no date. */
function getVersion1Date(text: string | null | undefined): string {
  const [day, month, year] = writtenDay(text ?? "") ?? dayAt(text ?? "");
  const name = MONTHS[month - 1];
  // "26" is short for 2026.
  return name && day > 0 && day <= 31 ? `${twoDigits(day)} de ${name} de ${year < 100 ? 2000 + year : year}` : "";
}

type Dated = { version?: number | null; date?: string | null; lastUpdate?: string | null };

/** Translated articles carry a ready line in place of a publication date. */
export function articleDateLine({ version, date, lastUpdate }: Dated): string {
  return version === 1 ? getVersion1Date(date) : (lastUpdate ?? "");
}
