import { createTurns } from "@/lib/turns";

type Row = [key: string, text: string];

export interface KeyValueStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  multiGet(keys: string[]): Promise<readonly [key: string, text: string | null][]>;
  multiSet(rows: Row[]): Promise<void>;
  multiRemove(keys: string[]): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
}

/** At three bytes a character, the most that UTF-8 needs, a part is 1.5 MB. */
const PART_LENGTH = 500_000;
/** The key's own row holds this and the number of parts. */
const IN_PARTS = "@ozmi_in_parts:";
const PART_KEY = /^@ozmi_part_\d+:(.*)$/s;

const partKey = (key: string, index: number) => `@ozmi_part_${index}:${key}`;
const startsPair = (character: string) => character >= "\ud800" && character <= "\udbff";

function rowsOf([key, text]: Row): Row[] {
  if (text.length <= PART_LENGTH && !text.startsWith(IN_PARTS)) return [[key, text]];
  const parts: Row[] = [];
  for (let start = 0, end = 0; start < text.length; start = end) {
    end = start + PART_LENGTH;
    // Half an emoji would not survive being stored.
    if (startsPair(text.charAt(end - 1))) end -= 1;
    parts.push([partKey(key, parts.length), text.slice(start, end)]);
  }
  return [[key, IN_PARTS + parts.length], ...parts];
}

/**
 * Android cannot read back a row above 2 MB, so a longer text is spread over several, which callers never see. They are
 * written in one transaction, and calls take turns, so a text is always read whole.
 */
export function withLongTextsInParts(store: KeyValueStore): KeyValueStore {
  const inTurn = createTurns();

  async function partKeysOf(keys: string[]): Promise<string[]> {
    return (await store.getAllKeys()).filter((stored) => keys.some((key) => PART_KEY.exec(stored)?.[1] === key));
  }

  async function wholeText(key: string, text: string | null): Promise<string | null> {
    if (!text?.startsWith(IN_PARTS)) return text;
    const keys = Array.from({ length: Number(text.slice(IN_PARTS.length)) }, (_, index) => partKey(key, index));
    const parts = (await store.multiGet(keys)).map(([, part]) => part);
    if (parts.includes(null)) throw new Error(`A part of "${key}" is missing`);
    return parts.join("");
  }

  const multiSet = (texts: Row[]) =>
    inTurn(async () => {
      const rows = texts.flatMap(rowsOf);
      const earlier = await partKeysOf(texts.map(([key]) => key));
      await store.multiSet(rows);
      const leftOver = earlier.filter((part) => !rows.some(([key]) => key === part));
      if (leftOver.length > 0) await store.multiRemove(leftOver);
    });
  const multiRemove = (keys: string[]) => inTurn(async () => store.multiRemove([...keys, ...(await partKeysOf(keys))]));

  return {
    getItem: (key) => inTurn(async () => wholeText(key, await store.getItem(key))),
    setItem: (key, text) => multiSet([[key, text]]),
    removeItem: (key) => multiRemove([key]),
    multiGet: (keys) =>
      inTurn(async () => {
        const rows = await store.multiGet(keys);
        return Promise.all(rows.map(async ([key, text]) => [key, await wholeText(key, text)]));
      }),
    multiSet,
    multiRemove,
    getAllKeys: () => inTurn(async () => (await store.getAllKeys()).filter((key) => !PART_KEY.test(key))),
  };
}
