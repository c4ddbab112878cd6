/*
 * Turns the loosely typed settings into the question that the screen draws and grades.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { asArray, firstText, textValue } from "@/features/interactive-kit/content";
import { isRecord, type UnknownRecord } from "@/lib/json";

export interface Question {
  title: string;
  subtitle: string;
  backgroundColor: string;
  options: string[];
  /** Positions in `options`, as stored: the text "0" matches no option. */
  correct: unknown[];
}

/**
 * An entry of `integer_array` may be a bare position or a record holding it: [0, { value: 1 }]
 * gives [0, 1]. Positions are neither converted nor checked against the number of options.
 */
export function readQuestion(settings: UnknownRecord): Question {
  return {
    title: firstText(settings.title),
    subtitle: firstText(settings.subtitle),
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, "#F5E6D3"),
    options: asArray(settings.text_array).map(textValue),
    correct: asArray(settings.integer_array).map((entry) => (isRecord(entry) ? entry.value : entry)),
  };
}
