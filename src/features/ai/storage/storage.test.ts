/*
 * Tests the notebook storage through its public methods, with the file system and key-value store
 * modules behind it, and checks the MP3 joining and record reading directly. Failures are provoked
 * by replacing single functions of those modules, while the rest keeps working. Most assertions
 * look at what is left on the device: which files exist, what a second load returns, and which
 * bytes a joined file holds.
 */
import { fromByteArray } from "base64-js";
import * as files from "@/platform/files/fileSystem";
import { keyValueStore } from "@/platform/keyValueStore";
import { newId } from "../notebooks/newId";
import { joinMp3 } from "./mp3";
import { createNotebookStorage } from "./notebookStorage";
import { normalizePatientHistory } from "./patientRecords";
import { getDocumentExtension } from "./sourceRecords";
import { readPodcast } from "./studioRecords";

/**
 * A new id for each call keeps one test's files and keys out of the next.
 */
const freshStorage = () => createNotebookStorage(newId("nb", 5));
const base64Of = (...bytes: number[]) => fromByteArray(Uint8Array.from(bytes));
const letters = (text: string) => [...text].map((letter) => letter.charCodeAt(0));
const zeros = (count: number) => Array<number>(count).fill(0);

// Some tests replace functions of shared modules, which must not carry over.
afterEach(() => jest.restoreAllMocks());

test("a chat is stored by its end, and clearing a notebook leaves the others and ends its own writes", async () => {
  const [kept, cleared] = [createNotebookStorage("nb_kept"), createNotebookStorage("nb_cleared")];
  const messages = Array.from({ length: 60 }, (_, n) => ({
    id: `m${n}`,
    role: "user" as const,
    content: "¿?",
    timestamp: n,
  }));
  // One entry belongs to the oldest message and one to the newest, to show that data goes when its
  // message is cut.
  const messageData = { m0: { followups: ["¿?"] }, m59: { followups: ["¿?"] } };
  const chat = { messages, history: messages.slice(0, 25), messageData, activeThreadId: null };
  await Promise.all([kept.saveChatState(chat), cleared.saveChatState(chat)]);
  const speech = [kept, cleared].map((storage) => storage.saveTtsAudio("m1", base64Of(1)));

  await cleared.clearNotebookData();
  // This save comes after the clearing and must not bring the chat back; the store is checked for
  // null below.
  await cleared.saveChatState(chat);

  expect(speech.map(files.fileExists)).toEqual([true, false]);
  expect(await keyValueStore.getItem("talyx_chat_messages_nb_nb_cleared")).toBeNull();
  const loaded = await kept.loadChatState();
  // Of 60 messages the last 50 remain, m10 to m59, so the data of m0 is gone too. The history of
  // 25 is cut to 20.
  expect(loaded).toMatchObject({ messages: messages.slice(10), activeThreadId: null });
  expect(loaded.history).toHaveLength(20);
  expect(Object.keys(loaded.messageData)).toEqual(["m59"]);
});

test("a phone without free space can make room by deleting a notebook", async () => {
  const storage = freshStorage();
  const speech = storage.saveTtsAudio("m1", base64Of(1));
  // The store refuses to remove keys while the speech file exists, so clearing succeeds only if
  // the files are deleted first.
  jest.spyOn(keyValueStore, "multiRemove").mockImplementation(async () => {
    if (files.fileExists(speech)) throw new Error("Failed to write manifest file.");
  });
  await expect(storage.clearNotebookData()).resolves.toBeUndefined();
});

test("an id from outside reaches no file but its own", async () => {
  const storage = freshStorage();
  // One id begins with the other, so deleting by a bare prefix would take p12's audio along with
  // p1's.
  const [p1, p12] = ["p1", "p12"].map((id) => storage.savePodcastSegmentAudio(id, "0", base64Of(1)));
  expect(() => storage.saveInfographicImage("../../x", base64Of(1))).toThrow();
  expect(() => storage.savePodcastSegmentAudio("p", "a/b", base64Of(1))).toThrow();
  // As folder names these ids would mean the parent folder or the folder itself. Clearing them
  // must leave the other notebook's files in place.
  for (const id of ["..", "", "."]) await createNotebookStorage(id).clearNotebookData();

  storage.deletePodcastAudio("p1");
  expect([p1, p12].map((path) => files.fileExists(path ?? ""))).toEqual([false, true]);
});

test("audio that the device lacks is downloaded once, and a failed download leaves the rest", async () => {
  const storage = freshStorage();
  const segments = [
    { id: "0", audioS3Key: "k/0.wav" },
    { id: "1", audioS3Key: "k/1.mp3" },
  ];
  await storage.savePodcasts([readPodcast({ id: "p", segments })].filter((podcast) => podcast !== null));
  const download = async (key: string) => (key === "k/0.wav" ? Uint8Array.of(7) : Promise.reject(new Error("offline")));

  await storage.loadPodcasts(download);
  // The second load has no downloader, so the address of segment 0 must come from the file that
  // the first load saved.
  const [podcast] = await storage.loadPodcasts();
  // The extension follows the storage key, hence "wav". The rejected download gives null instead
  // of failing the load.
  expect(podcast?.segments.map(({ audioUri }) => audioUri)).toEqual([expect.stringMatching(/p_0\.wav$/), null]);
});

test.each([
  ["Guía.PDF", "image/png", "pdf"],
  ["foto", "image/heic", "jpg"],
  ["foto", "image/webp", "webp"],
  ["notas.", "text/plain", "bin"],
  ["Caso 1. ¿Dolor torácico?", "application/pdf", "pdf"],
])("the copy of %s (%s) ends in %s", (name, type, extension) => {
  expect(getDocumentExtension(name, type)).toBe(extension);
});

test("stored cases are completed, and the latest forty are kept", () => {
  // With the two cases below there are 47, so c0 to c6 fall out. The null entry is not counted.
  const drafts = Array.from({ length: 45 }, (_, n) => ({ id: `c${n}`, updatedAt: n }));
  const asked = { id: "asked", updatedAt: 90, chatHistory: [{ role: "user", content: "¿Dónde le duele?" }] };
  const cases = normalizePatientHistory([
    ...drafts,
    null,
    asked,
    { sessionId: "done", savedAt: "2026-01-01", feedback: {} },
  ]);

  expect(cases).toHaveLength(40);
  // The order follows updatedAt: the parsed date in milliseconds, then 90, then 44.
  expect(cases.slice(0, 3)).toMatchObject([
    { id: "done", status: "completed", step: "feedback", completedAt: Date.parse("2026-01-01") },
    { status: "in_progress", step: "chat", preview: "¿Dónde le duele?" },
    { id: "c44", status: "draft", step: "setup", title: "Paciente virtual" },
  ]);
});

describe("joining MP3 files", () => {
  // Builds a frame of exactly `length` bytes: the zeros at the end overfill it and the slice cuts
  // it to size.
  const frame = (header: number[], sideInformation: number, tag: string, length: number) =>
    [...header, ...zeros(sideInformation), ...letters(tag), ...zeros(length)].slice(0, length);
  // An ID3 size uses seven bits of each byte, so 1 and 2 mean 1 × 128 + 2 = 130, the number of
  // zeros that follow.
  const id3 = (flags: number) => [...letters("ID3"), 4, 0, flags, 0, 0, 1, 2, ...zeros(130)];
  const mpeg1 = (tag: string) => frame([0xff, 0xfb, 0x90, 0x00], 32, tag, 417);

  test.each([
    ["a tag and an MPEG-1 frame", [...id3(0), ...mpeg1("Xing")]],
    ["a tag with a footer", [...id3(0x10), ...zeros(10)]],
    ["a padded mono MPEG-2 frame", frame([0xff, 0xf3, 0x82, 0xc0], 9, "Info", 209)],
    ["an MPEG-2.5 frame", frame([0xff, 0xe3, 0x48, 0x00], 17, "Xing", 288)],
  ])("drops %s", (_, header) => {
    // Each part is the header plus one audio byte, so the result [1, 2] shows that the header was
    // dropped from both.
    const part = (audio: number) => Uint8Array.from([...header, audio]);
    expect([...joinMp3([part(1), part(2)])]).toEqual([1, 2]);
  });

  // The first row has an ordinary text where "Xing" would stand, so it counts as sound. In free
  // format the header states no bit rate from which to work out the frame's length.
  test.each([
    ["audio", mpeg1("dato")],
    ["free format", frame([0xff, 0xfb, 0x00, 0x00], 32, "Xing", 417)],
  ])("keeps a first frame of %s", (_, bytes) => {
    expect([...joinMp3([Uint8Array.from(bytes)])]).toEqual(bytes);
  });

  test("leaves no partly written file, and takes in a segment that arrives later", () => {
    const storage = freshStorage();
    const first = storage.savePodcastSegmentAudio("p", "0", base64Of(1));
    // The second address has no file yet, so the first join must pass over it.
    const uris = [first, first.replace("p_0", "p_1")];
    const join = () => [...files.readBytesSync(storage.concatenatePodcastAudio("p", uris) ?? "")];

    const { writeContent } = files;
    // The first write leaves a cut file behind and then fails, as on a full disk. Later writes use
    // the real function again.
    jest.spyOn(files, "writeContent").mockImplementationOnce((path) => {
      writeContent(path, "cut");
      throw new Error("disk full");
    });
    expect(join).toThrow("disk full");
    expect(files.fileExists(first.replace("p_0", "p_full_v3"))).toBe(false);
    // The same call works once writing does, as nothing from the failed attempt is taken for a
    // finished file.
    expect(join()).toEqual([1]);
    storage.savePodcastSegmentAudio("p", "1", base64Of(2));
    // The new segment changes the list of names stored beside the joined file, which forces a new
    // join.
    expect(join()).toEqual([1, 2]);
  });
});
