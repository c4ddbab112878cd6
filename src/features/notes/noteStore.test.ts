/*
 * Runs the note store against a test cloud whose operations can fail, lose their answer, be held
 * back or be cut off, and checks which text ends up stored. The usual path is to load a note,
 * change it while a fault is on, lift the fault, and then save, load or flush. The result is read
 * back from the cloud through storedContent, apart from what the store itself shows. Unsent work
 * sits in the shared noteKeeper under a key of user and item, so it outlives a single store.
 */
import { setUpCloud } from "@testing/cloud";
import { changeAppState } from "@testing/device/appState";
import { eventually } from "@testing/eventually";
import { createUserNote, getUserNoteByProduct, updateUserNote } from "@/backend/notes/userNotes";
import { createNoteDraft } from "./noteDraft";
import { noteKeeper, noteKey } from "./noteKeeper";
import { formValuesOf } from "./noteRules";
import { createNoteStore } from "./noteStore";
import { printedNote } from "./printedNote";

const cloud = setUpCloud();
const ana = cloud.accounts.empty;

/** Each test has its own, as the app goes on with a note that it has held before. */
let lesson = "";
/**
 * Counted up before use, so the first test works on "l1", the second on "l2", and no unsent text
 * passes from one to the next.
 */
let lessons = 0;

/**
 * Undefined when the lesson has no note, which some tests expect as the right outcome.
 */
const storedContent = async () => (await getUserNoteByProduct(lesson, "Lesson")).noteData?.content;

/**
 * Also returns when the read failed, since load never rejects; the status tells the two cases
 * apart.
 */
async function loadedNote() {
  const note = createNoteStore(ana.email, { productID: lesson, productType: "Lesson", title: "Choque" });
  await note.load();
  return note;
}

beforeEach(async () => {
  lesson = `l${++lessons}`;
  await cloud.signIn(ana);
});

test("overlapping saves make one note, with what was typed while the first one ran", async () => {
  const note = await loadedNote();
  note.change({ body: "Líquidos" });
  const first = note.save();
  note.change({ summary: "Vasopresor" });
  // Both saves must have ended before the records are counted, as a second record could come from
  // either.
  await Promise.all([first, note.save()]);

  expect(await cloud.records("UserNotes", { productID: lesson })).toHaveLength(1);
  expect(await storedContent()).toMatchObject({ title: "Choque", body: "Líquidos", summary: "Vasopresor" });
});

test("a note that is saved again before lists show its lost first try is one note", async () => {
  const note = await loadedNote();
  // The first try does make the record and only its answer is lost. While the indexes lag, a
  // lookup by product cannot show that record, so the repeat has to avoid a second one without its
  // help.
  await cloud.delayIndexes(2000);
  await cloud.loseAnswer("createUserNotes", { times: 1 });
  note.change({ body: "Líquidos" });
  await expect(note.save()).rejects.toThrow();
  await note.save();
  expect(await cloud.records("UserNotes", { productID: lesson })).toHaveLength(1);
});

test("a note that could not be read is not overwritten, and joins what was typed once it can be", async () => {
  await createUserNote({ body: "De ayer" }, lesson, "Lesson");
  const outage = await cloud.fail("notesByProduct");
  const note = await loadedNote();
  expect(note.get().status).toBe("unread");
  note.change({ body: "De hoy" });
  await expect(note.save()).rejects.toThrow();

  await outage.lift();
  expect((await storedContent())?.body).toBe("De ayer");
  await note.save();
  // Nothing had been read when the typing began, so both texts count as additions: the stored one
  // comes first, then a blank line, then the typed one.
  expect((await storedContent())?.body).toBe("De ayer\n\nDe hoy");
});

// After "fail" the cloud holds nothing, while after "loseAnswer" it already holds "Primero"
// although the save rejected. In both cases "Corregido" has to stand alone, neither joined to the
// first text nor replaced by it.
test.each([
  ["fail", "createUserNotes"],
  ["loseAnswer", "createUserNotes"],
] as const)("after %s of %s, the next load sends the text as it is by then", async (fault, operation) => {
  const note = await loadedNote();
  const outage = await cloud[fault](operation);
  note.change({ body: "Primero" });
  await expect(note.save()).rejects.toThrow();
  await outage.lift();

  note.change({ body: "Corregido" });
  // No save is called here: load itself ends with a save of the edits that the cloud lacks.
  await note.load();
  expect((await storedContent())?.body).toBe("Corregido");
});

test("a load takes up what another device wrote, and an emptied note comes back", async () => {
  await createUserNote({ body: "De ayer" }, lesson, "Lesson");
  const note = await loadedNote();
  await updateUserNote({ body: "Desde la tableta" }, lesson, "Lesson");
  await note.load();

  note.change({ body: "" });
  // An emptied note is no news and nothing waits in the keeper, so save gives null and the cloud
  // keeps its text.
  expect(await note.save()).toBeNull();
  // Brings back the text of the latest load, not "De ayer", which the first one had read.
  note.restoreIfEmptied();
  expect(note.get().values.body).toBe("Desde la tableta");
});

test("a note whose file is gone from the cloud is stored there again from the device that holds it", async () => {
  await createUserNote({ body: "De ayer" }, lesson, "Lesson");
  const note = await loadedNote();
  // Only the files go, through the storage and not through the notes' own functions, so the load
  // has to rely on the text that the store still holds.
  for (const key of await cloud.objectKeys("public/users/")) await cloud.deleteObject(key);
  await note.load();
  expect(note.get().values.body).toBe("De ayer");
  expect((await storedContent())?.body).toBe("De ayer");
});

test("an upload that was given up does not bring back its older text when it arrives, but another device can", async () => {
  await createUserNote({ body: "Base" }, lesson, "Lesson");
  const note = await loadedNote();
  const outage = await cloud.fail("s3.put");
  note.change({ body: "Dosis: 5 mg" });
  // The 5 mg text is now an upload that was given up, and the next save stores 10 mg over it.
  await expect(note.save()).rejects.toThrow();
  await outage.lift();
  note.change({ body: "Dosis: 10 mg" });
  await note.save();

  const file = (await cloud.objectKeys("public/users/")).find((key) => key.includes(`/${lesson}/`)) ?? "";
  // Puts the older text straight into the note's file, as a late upload would, without any update
  // of the note. The load must recognise it as its own past text and keep 10 mg.
  await cloud.putObject(file, JSON.stringify({ ...note.get().values, body: "Dosis: 5 mg" }));
  await note.load();
  expect(note.get().values.body).toBe("Dosis: 10 mg");
  expect((await storedContent())?.body).toBe("Dosis: 10 mg");

  // The very same text, but written through a regular update: now it is another device's edit and
  // has to be taken up. How it was written makes the difference, not its content.
  await updateUserNote({ ...note.get().values, body: "Dosis: 5 mg" }, lesson, "Lesson");
  await note.load();
  expect(note.get().values.body).toBe("Dosis: 5 mg");
});

/**
 * The common base of the merge tests. They spread it into new objects, so it stays the same from
 * one test to the next.
 */
const NOTE = {
  title: "Choque",
  body: "Base",
  summary: "Viejo",
  keyIdeas: [{ value: "a" }, { value: "b" }],
  images: {},
};

test("of two devices' edits each field keeps its own, deletions included, and what both wrote stands together", async () => {
  await createUserNote(NOTE, lesson, "Lesson");
  const note = await loadedNote();
  const tablet = { ...NOTE, body: "Base\n\nTableta", summary: "", keyIdeas: [{ value: "b" }, { value: "c" }] };
  await updateUserNote(tablet, lesson, "Lesson");
  note.change({ title: "Choque séptico", body: "Base\n\nTeléfono", keyIdeas: [...NOTE.keyIdeas, { value: "d" }] });

  // The ideas start as a, b. The tablet makes them b, c and the phone a, b, d, so a is deleted
  // while c and d are both added, which gives b, c, d. The phone left the summary alone, so the
  // tablet's deletion holds, and only the phone changed the title.
  const merged = {
    title: "Choque séptico",
    body: "Base\n\nTableta\n\nTeléfono",
    summary: "",
    keyIdeas: [{ value: "b" }, { value: "c" }, { value: "d" }],
  };
  // The merged text is stored by the first try though its save rejects. The second one must find
  // its own lines there and not add them again.
  await cloud.loseAnswer("updateUserNotes", { times: 1 });
  await expect(note.save()).rejects.toThrow();
  await note.save();
  expect(await storedContent()).toMatchObject(merged);
  expect(note.get().values).toMatchObject(merged);
});

test("another device's text outlives a save begun during the last one, and the repeat of one whose answer was lost", async () => {
  await createUserNote(NOTE, lesson, "Lesson");
  const note = await loadedNote();
  await updateUserNote({ ...NOTE, body: "Base\n\nTableta" }, lesson, "Lesson");
  await cloud.clearRequests();
  // Holds the answer to the save's own read, so that the save is still running when the next edit
  // and the next save come.
  const slow = await cloud.holdAnswer("notesByProduct", { times: 1 });
  note.change({ body: "Base\n\nTeléfono" });
  const first = note.save();
  // Without this wait the summary could be typed before the first save has asked for anything, and
  // the overlap would not be tested.
  await eventually(async () => expect(await cloud.requests("notesByProduct")).toHaveLength(1));
  note.change({ summary: "Nuevo" });
  const second = note.save();
  await slow.lift();
  await Promise.all([first, second]);
  expect(await storedContent()).toMatchObject({ body: "Base\n\nTableta\n\nTeléfono", summary: "Nuevo" });

  // The tablet now drops "Base" and the phone's line. As the phone has not touched the body since
  // its last save, "Tableta" alone must remain, also after the repeat.
  await updateUserNote({ ...NOTE, body: "Tableta" }, lesson, "Lesson");
  note.change({ summary: "Último" });
  await cloud.loseAnswer("updateUserNotes", { times: 1 });
  await expect(note.save()).rejects.toThrow();
  await noteKeeper.flush();
  // Both sides changed the summary from "Nuevo", the tablet back to "Viejo" and the phone to
  // "Último". A merge may keep lines of both, so only the typed one is asked for.
  expect(await storedContent()).toMatchObject({ body: "Tableta", summary: expect.stringContaining("Último") });
});

test("another device's text that came in with a save can be deleted", async () => {
  await createUserNote(NOTE, lesson, "Lesson");
  const note = await loadedNote();
  await updateUserNote({ ...NOTE, body: "Base\n\nTableta" }, lesson, "Lesson");
  note.change({ body: "Base\n\nTeléfono" });
  await note.save();
  expect(note.get().values.body).toBe("Base\n\nTableta\n\nTeléfono");

  // After the save the merged text is what the user has seen. Leaving out "Tableta" is therefore a
  // deletion, where against the older base it would look like a line that this device had not yet
  // received.
  note.change({ body: "Base\n\nTeléfono" });
  await note.save();
  expect(await storedContent()).toMatchObject({ body: "Base\n\nTeléfono" });
});

test("what could not be sent is there when the note is opened offline, and is sent when the network is back", async () => {
  await createUserNote(NOTE, lesson, "Lesson");
  const note = await loadedNote();
  const outage = await cloud.cut("notesByProduct");
  note.change({ body: "Sin red" });
  await expect(note.save()).rejects.toThrow();

  // A second store is opened while the cloud cannot be reached. Its load first resumes what the
  // keeper holds unsent, so the status is "read" and not "unread" although the read fails.
  expect((await loadedNote()).get()).toMatchObject({ status: "read", values: { body: "Sin red" } });
  await outage.lift();
  // No save is called after the network is back; the change of app state sets off the sending,
  // which runs on its own and has to be polled for.
  changeAppState("background");
  await eventually(async () => expect((await storedContent())?.body).toBe("Sin red"));
});

// The first value is the body that the cloud holds, with null for no note at all. The second tells
// whether the read succeeds when the note is opened.
test.each([
  [null, true],
  ["Base", true],
  [null, false],
])("what an earlier run left is in the note %j that is opened after it was sent, read: %s", async (body, isRead) => {
  if (body) await createUserNote({ body }, lesson, "Lesson");
  const item = { productID: lesson, productType: "Lesson", title: "Choque" };
  const seen = { ...formValuesOf(null, item.title), body: body ?? "" };
  const typed = { ...seen, body: "De ayer" };
  // Plays the earlier run: the work goes to the keeper directly, with its base and its typed text,
  // before this test has made a store for the note.
  await noteKeeper.save(noteKey(ana.email, item), { ...item, email: ana.email, seen, typed });

  const outage = isRead ? null : await cloud.fail("notesByProduct");
  const note = await loadedNote();
  await outage?.lift();
  note.change({ summary: "De hoy" });
  await note.save();
  expect(await storedContent()).toMatchObject({ body: "De ayer", summary: "De hoy" });
});

// The store is made before the work is left in the keeper, so it cannot have picked that work up
// at its creation; load has to do so. Only uploads fail here, and the read itself succeeds.
test("what an earlier run left is still there when the note is read before its editor has asked for it", async () => {
  await createUserNote({ body: "Base" }, lesson, "Lesson");
  const item = { productID: lesson, productType: "Lesson", title: "Choque" };
  const seen = { ...formValuesOf(null, item.title), body: "Base" };
  const outage = await cloud.fail("s3.put");
  const note = createNoteStore(ana.email, item);
  const work = { ...item, email: ana.email, seen, typed: { ...seen, body: "Base de ayer" } };
  await expect(noteKeeper.save(noteKey(ana.email, item), work)).rejects.toThrow();

  await note.load();
  expect(note.get().values.body).toBe("Base de ayer");
  await outage.lift();
  await note.save();
  expect((await storedContent())?.body).toBe("Base de ayer");
});

test.each([null, "Base"])("what was typed offline and taken back is not sent into the note %j", async (body) => {
  if (body) await createUserNote({ body }, lesson, "Lesson");
  const note = await loadedNote();
  const outage = await cloud.cut("notesByProduct");
  note.change({ body: "Sin red" });
  await expect(note.save()).rejects.toThrow();
  // Takes the edit back: to "Base" where there was a note, and to an empty body where there was
  // none.
  note.change({ body: body ?? "" });
  note.restoreIfEmptied();
  // The draft is back to where it began, but "Sin red" may still wait in the keeper. Save
  // therefore goes on instead of giving null, so that the text taken back replaces the waiting
  // one, and it rejects because the network is still cut.
  await expect(note.save({ onlyEdits: true })).rejects.toThrow();
  await outage.lift();
  await noteKeeper.flush();
  // With null there must be no note at all, as an undone edit is no reason to create one.
  expect((await storedContent())?.body).toBe(body ?? undefined);
});

test("what is deleted after a failed save does not come back with its repeat", async () => {
  await createUserNote({ body: "Base" }, lesson, "Lesson");
  const note = await loadedNote();
  const outage = await cloud.fail("s3.put");
  note.change({ body: "Base\nDosis: 5 mg" });
  await expect(note.save()).rejects.toThrow();
  // No save follows this change. The flush repeats the failed save, and neither that nor the load
  // after it may bring the deleted line back.
  note.change({ body: "Base" });
  await outage.lift();
  await noteKeeper.flush();
  await note.load();
  expect(note.get().values.body).toBe("Base");
  expect((await storedContent())?.body).toBe("Base");
});

test("a text that is corrected after its answer was lost stands there once, also when the app ends before the correction is sent", async () => {
  const note = await loadedNote();
  await cloud.loseAnswer("createUserNotes", { times: 1 });
  note.change({ body: "Dosis: 5 mg" });
  await expect(note.save()).rejects.toThrow();
  const outage = await cloud.cut("notesByProduct");
  note.change({ body: "Dosis: 10 mg" });
  await expect(note.save()).rejects.toThrow();
  // Asks with an empty title although the store was made with "Choque": the test counts on a key
  // that does not depend on the title.
  const left = await noteKeeper.unsent(noteKey(ana.email, { productID: lesson, productType: "Lesson", title: "" }));
  await outage.lift();

  // A fresh draft stands for the next run of the app. It gets the unsent work first and the
  // cloud's note second, the order in which load does it too. The cloud holds 5 mg from the try
  // whose answer was lost, and the draft must see that as its own older text, not as another
  // device's line.
  const nextRun = createNoteDraft("Choque");
  nextRun.resume(left);
  nextRun.learn((await getUserNoteByProduct(lesson, "Lesson")).noteData);
  expect(nextRun.get().values.body).toBe("Dosis: 10 mg");
  await note.save();
  expect((await storedContent())?.body).toBe("Dosis: 10 mg");
});

test("what is corrected during a slow save of a note without a title stands there once", async () => {
  const note = await loadedNote();
  const slow = await cloud.holdAnswer("createUserNotes");
  note.change({ title: "", body: "Dosis: 5 mg" });
  const saving = note.save();
  // The creation has gone out with 5 mg before the text is corrected, so its answer comes back
  // with a body that is already out of date.
  await eventually(async () => expect(await cloud.requests("createUserNotes")).toHaveLength(1));
  note.change({ body: "Dosis: 10 mg" });
  await slow.lift();
  await saving;
  expect(note.get().values).toMatchObject({ title: "", body: "Dosis: 10 mg" });
  // The body is not empty, so what this restores is the title, which the last save then stores as
  // "Choque".
  note.restoreIfEmptied();
  await note.save();
  expect(await storedContent()).toMatchObject({ title: "Choque", body: "Dosis: 10 mg" });
});

test("a card that is being saved when somebody else signs in never reaches their note", async () => {
  await cloud.signOut();
  await cloud.signIn(cloud.accounts.second);
  await createUserNote({ body: "De Luis" }, lesson, "Lesson");
  await cloud.signOut();
  await cloud.signIn(ana);

  const note = await loadedNote();
  await cloud.clearRequests();
  const slow = await cloud.hold("notesByProduct");
  const card = { id: "c", frontText: "", backText: "De Ana", hiddenText: "", frontImg: null, backImg: null };
  // Turns the rejection into a string at once. It comes while the test is still switching users,
  // and would otherwise go unhandled until it is awaited.
  const saving = note.addFlashCardToNote(card, 1).catch(String);
  // The request must be on its way as Ana's before she signs out; only then does the change of
  // user fall into the middle of the save.
  await eventually(async () => expect(await cloud.requests("notesByProduct")).toHaveLength(1));
  await cloud.signOut();
  await cloud.signIn(cloud.accounts.second);
  await slow.lift();
  expect(await saving).toContain("Another user");
  // The second user is signed in by now, so this reads their note and not Ana's.
  expect((await storedContent())?.body).toBe("De Luis");
});

test("a text that waits to be sent never goes into the next user's note", async () => {
  const note = await loadedNote();
  note.change({ body: "De Ana" });
  await cloud.signOut();
  await cloud.signIn(cloud.accounts.second);
  await expect(note.save()).rejects.toThrow();
  // The rejection alone would not do: no file may have been uploaded under the other user either.
  expect(await cloud.requests("s3.put")).toEqual([]);
});

test("the printed page shows a note's texts as text", () => {
  const text = "PA <90 <script>";
  const page = printedNote({ title: text, body: text, summary: text, keyIdeas: [{ value: text }], images: {} }, "");
  // Four places show the text: title, body, summary and the one key idea. Splitting at four
  // matches gives five pieces.
  expect(page.split("PA &lt;90 &lt;script&gt;")).toHaveLength(5);
});
