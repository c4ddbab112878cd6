/*
 * Turns the loosely typed settings of a fill game into items with gaps, and the picked options
 * into a stored result. The settings come in two forms, several blanks per item or one question
 * per item, and both end in the same Gap shape, so later steps need not tell them apart. Gaps
 * without options are filtered out before play, picks are held in a map by gap key, and the grade
 * is worked out from that map. Keys must therefore differ over the whole game, not just within one
 * item.
 */
import {
  asArray,
  asText,
  firstNonEmpty,
  firstPresent,
  firstText,
  optionIsCorrect,
  optionValue,
  questionId,
  textValue,
  withDistinctIds,
} from "@/features/interactive-kit/content";
import { resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { percentRight } from "../percentRight";

/**
 * Here right decides the grade, while value is what gets stored for the pick.
 */
export type FillOption = { position: number; text: string; value: unknown; right: boolean; feedback: string };

/** A blank, or the one question of an item in the question form. */
export interface Gap {
  key: string;
  beforeText: string;
  afterText: string;
  label: string;
  options: FillOption[];
  /** What a review shows as chosen: the position of the option that the author marked, or -1. */
  marked: number;
}

export type FillItem = { picture: string | null; baseColor: unknown; gaps: Gap[] };

/**
 * Takes the first option with a truthy mark, so a second marked option is passed over; -1 means
 * that none is marked.
 */
const markedIn = (options: unknown[]) =>
  options.findIndex((option) => recordOf(option).isCorrect || recordOf(option).correct);

function readOptions(options: unknown[], expected: unknown): FillOption[] {
  return options.map((option, position) => ({
    position,
    text: textValue(option),
    value: optionValue(option, position),
    right: optionIsCorrect(option, expected, position),
    feedback: firstText(recordOf(option).feedback),
  }));
}

function readBlanks(item: UnknownRecord, itemId: string): Gap[] {
  const blanks = asArray(item.blanks).map(recordOf);
  // A blank without an id falls back to its position, and repeated ids are made distinct, since
  // two blanks with one key would overwrite each other's pick.
  return withDistinctIds(blanks.map((blank, position) => ({ blank, id: blank.id ?? position }))).map(
    ({ blank, id }) => {
      const options = asArray(blank.options);
      const marked = markedIn(options);
      // The value of the marked option is passed on as the expected answer; without a mark nothing
      // is expected.
      return {
        key: `${itemId}:${asText(id)}`,
        beforeText: asText(blank.beforeText),
        afterText: asText(blank.afterText),
        label: firstText(blank.label),
        options: readOptions(options, marked < 0 ? undefined : optionValue(options[marked], marked)),
        marked,
      };
    },
  );
}

function readQuestion(item: UnknownRecord, key: string, game: UnknownRecord): Gap {
  const expected = firstPresent(item.answer, item.correctAnswer, item.correct);
  // Options fall back to the game's shared text_array, but the mark is looked up in the item's own
  // options. With answer "b" and shared texts a and b, the second option is right, yet marked
  // stays -1.
  return {
    key,
    beforeText: firstText(item.beforeText, item.sentence, item.question, item.text, game.sentence),
    afterText: firstText(item.afterText),
    label: "",
    options: readOptions(asArray(firstNonEmpty(item.options, game.text_array)), expected),
    marked: markedIn(asArray(item.options)),
  };
}

export function readFill(settings: UnknownRecord) {
  // The mere presence of the array picks the form, even when it is empty.
  const blanksForm = Array.isArray(settings.fillBlanks_array);
  const entries = asArray(blanksForm ? settings.fillBlanks_array : settings.fillQuestions_array).map(
    (entry, position) => ({ item: recordOf(entry), id: questionId(entry, position) }),
  );
  const items = withDistinctIds(entries).map(
    ({ item, id }): FillItem => ({
      picture: resolveMiniGameAssetUri(firstNonEmpty(item.image, item.img, settings.img)),
      baseColor: firstNonEmpty(item.backgroundColor, settings.backgroundColor),
      gaps: blanksForm ? readBlanks(item, asText(id)) : [readQuestion(item, asText(id), settings)],
    }),
  );
  return { blanksForm, items };
}

/** A gap without options is drawn, but never asked: it could not be answered. */
export function askedGaps(items: FillItem[]): Gap[] {
  return items.flatMap(({ gaps }) => gaps).filter(({ options }) => options.length > 0);
}

/** The option picked for each gap, by its key. */
export type Picks = ReadonlyMap<string, FillOption>;

export function reviewPicks(gaps: Gap[]): Picks {
  return new Map(
    gaps.flatMap(({ key, options, marked }) => {
      // A mark of -1 reads undefined here, so the gap is left out of the picks.
      const option = options[marked];
      return option ? [[key, option] as const] : [];
    }),
  );
}

export const rightCount = (picks: Picks) => [...picks.values()].filter(({ right }) => right).length;

/** What the chapter's record stores. */
export function fillResult(picks: Picks, total: number) {
  // The grade is measured against total, not against the picks made, so unanswered gaps count as
  // not right: three right of 4 gives 75.
  return {
    selectedAnswers: Object.fromEntries([...picks].map(([key, { value }]) => [key, value])),
    grade: percentRight(rightCount(picks), total),
  };
}
