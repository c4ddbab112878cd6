/*
 * Checks how the content of a device and its cloud copy become one, for lists, sources, patient
 * cases and chats. Letters and short strings stand for items, so that each table row can be read
 * as what either side holds, what was seen before and what must come out. The chat table also
 * passes each merged chat to chooseChat, to check what is left in the cloud.
 */
import { chooseChat, EMPTY_CHAT, mergeChats } from "../chat/state/chatRules";
import { followChange, mergeArraysById } from "./merging";
import { mergeSavedCaseLists, normalizePatientHistory } from "./patientRecords";
import { combineSources, readDocument } from "./sourceRecords";

/**
 * The negated character code makes "a" (-97) newer than "b" (-98), so the newest-first order of a
 * merge reads alphabetically.
 */
const list = (ids: string) => [...ids].map((id) => ({ id, createdAt: -id.charCodeAt(0) }));
const letters = (items: { id: string }[]) => items.map(({ id }) => id).join("");

// In the second row both b and c were seen and each is missing from one side, so both count as
// deleted and only a remains. With null nothing counts as deleted, as the third row shows.
test.each([
  ["what is new on either side", { seen: "a", held: "ab", stored: "ac", merged: "abc" }],
  ["no deletion of either side", { seen: "abc", held: "ab", stored: "ac", merged: "a" }],
  ["everything the first time", { seen: null, held: "ab", stored: "bc", merged: "abc" }],
])("a merged list keeps %s", (_, { seen, held, stored, merged }) => {
  expect(letters(mergeArraysById(list(held), list(stored), seen === null ? null : [...seen]))).toBe(merged);
});

test("a deletion made here holds, and a change made here outlasts a deletion elsewhere", () => {
  const before = list("abc");
  const after = before.flatMap((item) =>
    item.id === "a" ? [] : [item.id === "b" ? { ...item, title: "Asma" } : item],
  );
  // The deleted a joins the seen ids, the changed b leaves them as a new object, and the untouched
  // c stays. The merge then refuses the cloud's a, keeps b as if it were new, and drops c, which
  // the cloud has lost.
  const seenIds = followChange([..."abc"], before, after);
  expect(letters(mergeArraysById(after, list("a"), seenIds))).toBe("b");
  expect(followChange(null, before, before)).toBeNull();
});

test("a source that its own device got ready is ready on the others", () => {
  // The address repeats the status, which lets the assertions tell whose address was kept: the
  // ready record wins, but the device's own address stays in it.
  const [held, ready] = ["error", "ready"].map((status) => readDocument({ id: "a", uri: status, status }));
  if (!held || !ready) throw new Error("They were not read");
  expect(combineSources(held, ready)).toEqual({ ...ready, uri: "error" });
  expect(combineSources(ready, held)).toBe(ready);
});

test("a case that went on in two places keeps both interviews, and its score", () => {
  const line = (timestamp: number) => ({ id: `pmsg_${timestamp}`, role: "user", content: "¿?", timestamp });
  const of = (updatedAt: number, times: number[], more = {}) =>
    normalizePatientHistory([{ id: "a", updatedAt, chatHistory: times.map(line), ...more }]);
  const finished = of(5, [1, 2, 5], { feedback: { score: 90 }, revealedExams: [{ id: "rx" }] });
  const older = of(9, [1, 2, 9], { step: "exams", revealedExams: [{ id: "rx" }, { id: "bh" }] });

  // Both orders are tried, since the outcome must not depend on which side is the device.
  for (const merged of [mergeSavedCaseLists(finished, older), mergeSavedCaseLists(older, finished)]) {
    expect(merged).toMatchObject([{ status: "completed", feedback: { score: 90 }, messageCount: 4 }]);
    expect(merged[0]?.chatHistory.map(({ timestamp }) => timestamp)).toEqual([1, 2, 5, 9]);
    expect(merged[0]?.revealedExams).toHaveLength(2);
  }
});

/**
 * The text of a failed answer; in the table below it has to give way to a real answer with the
 * same id.
 */
const UNANSWERED = "No pude completar la respuesta en este momento. Inténtalo de nuevo.";

/** "a1" stands for the first message of conversation "a", and "a1!" for the same without its answer. */
const chat = (messages: string) => ({
  ...EMPTY_CHAT,
  messages: messages
    .split(" ")
    .filter(Boolean)
    .map((text) => ({
      id: text.slice(0, 2),
      role: "assistant" as const,
      content: text.endsWith("!") ? UNANSWERED : text,
      timestamp: Number(text[1]),
    })),
});

interface Meeting {
  held: string;
  read: string;
  /**
   * Ids separated by spaces; null means that the cloud copy has not been read yet.
   */
  seen: string | null;
  shown: string;
  /** What the cloud is left with, when that is not what is shown. */
  sent?: string;
}

test("a conversation does not grow back to what the device has forgotten of it", () => {
  const messages = Array.from(
    { length: 60 },
    (_, at) => ({ id: `${at}`, role: "user", content: "¿?", timestamp: at }) as const,
  );
  // The device holds messages 10 to 59. The first ten are not among the seen ids, so a plain merge
  // by id would bring them back as new.
  const held = { ...EMPTY_CHAT, messages: messages.slice(10) };
  expect(mergeChats(held, { ...EMPTY_CHAT, messages }, ["59"])).toEqual(held);
});

test("a question that was asked again after it had failed is context once", () => {
  const messages = ["¿Dosis?", UNANSWERED, "¿Dosis?", "Un gramo."].map(
    (content, at) => ({ id: `${at}`, role: at % 2 ? "assistant" : "user", content, timestamp: at }) as const,
  );
  // Only the second question and its answer are context. Merging the chat with itself must not add
  // the failed first attempt to them.
  const history = messages.slice(2).map(({ role, content }) => ({ role, content }));
  const held = { ...EMPTY_CHAT, messages, history };
  expect(mergeChats(held, held, ["0"])).toEqual(held);
});

test.each<[string, Meeting]>([
  ["one conversation is joined", { held: "a1 a3", read: "a1 a2", seen: "a1", shown: "a1 a2 a3" }],
  ["an answer takes the place of its failure", { held: "a1! a2", read: "a1", seen: "a1", shown: "a1 a2" }],
  ["a question asked before the first read continues the chat", { held: "b2", read: "a1", seen: null, shown: "a1 b2" }],
  ["a device without a chat gets the cloud's", { held: "", read: "a1", seen: "", shown: "a1" }],
  ["a cleared chat stays cleared", { held: "", read: "a1", seen: "a1", shown: "" }],
  ["a new chat replaces the one that was left", { held: "b2", read: "a1", seen: "a1", shown: "b2" }],
  ["another device's newer chat stays in the cloud", { held: "b2", read: "c3", seen: "a1", shown: "b2", sent: "c3" }],
])("%s", (_, { held, read, seen, shown, sent = shown }) => {
  const seenIds = seen === null ? null : seen.split(" ");
  const merged = mergeChats(chat(held), chat(read), seenIds);
  expect(merged).toEqual(chat(shown));
  // In the last row the device goes on showing b2, while the choice for the cloud falls on c3, the
  // newer chat from elsewhere.
  expect(chooseChat(merged, chat(read), seenIds)).toEqual(chat(sent));
});

test.each([
  ["its blank", ""],
  ["its failure", "Error de conexión. Inténtalo de nuevo."],
])("a reply that has come takes the place of %s, also when another device's clock is ahead", (_, missing) => {
  // Both copies hold the same reply id, so only the content can decide: the one with the gap has
  // the later time, 9 against 5, and must still lose.
  const of = (updatedAt: number, content: string) =>
    normalizePatientHistory([{ id: "a", updatedAt, chatHistory: [{ id: "r", role: "assistant", content }] }]);
  expect(mergeSavedCaseLists(of(9, missing), of(5, "Desde ayer."))).toMatchObject([
    { chatHistory: [{ content: "Desde ayer." }] },
  ]);
});
