/*
 * Follows a note from the editor's draft to the cloud and back, and checks the HTML of the printed
 * page. The draft is opened without a note, asked to load, changed and saved, and the stored note
 * is then read separately. All tests use lesson "l1", for a user who is added and signed in before
 * each of them.
 */
import { setUpCloud } from "@testing/cloud";
import { createUserNote, getUserNoteByProduct } from "@/backend/notes/userNotes";
import { currentToast } from "@/ui/toast/toast";
import { createNoteDraft } from "./noteDraft";
import { printedNote } from "./printedNote";

const cloud = setUpCloud();

const openEditor = () => createNoteDraft({ productID: "l1", productType: "Lesson", title: "Choque", note: null });
const storedContent = async () => (await getUserNoteByProduct("l1", "Lesson")).noteData?.content;

// `void` drops the result of the sign-in, so the hook resolves to undefined.
beforeEach(async () => void (await cloud.signIn(await cloud.addUser("ana"))));

test("overlapping saves make one note, with what was typed while the first one ran", async () => {
  const draft = openEditor();
  await draft.load();
  draft.change({ body: "Líquidos" });
  const first = draft.save();
  draft.change({ summary: "Vasopresor" });
  await Promise.all([first, draft.save()]);

  expect(await cloud.records("UserNotes", { productID: "l1" })).toHaveLength(1);
  expect(await storedContent()).toMatchObject({ title: "Choque", body: "Líquidos", summary: "Vasopresor" });
});

test("a note that could not be read is not overwritten, and joins what was typed once it can be", async () => {
  await createUserNote({ body: "De ayer" }, "l1", "Lesson");
  const outage = await cloud.fail("notesByProduct");
  const draft = openEditor();
  await draft.load();
  draft.change({ body: "De hoy" });
  // This save is expected to resolve even though it fails; the toast is the only sign of the
  // failure.
  await draft.save();
  expect(currentToast.get()?.message).toBe("Error al guardar la nota.");

  await outage.lift();
  expect((await storedContent())?.body).toBe("De ayer");
  await draft.save();
  expect((await storedContent())?.body).toBe("De ayer\n\nDe hoy");
});

test("the printed page shows a note's texts as text", () => {
  const text = "PA <90 <script>";
  const page = printedNote({ title: text, body: text, summary: text, keyIdeas: [{ value: text }], images: {} }, "");
  // Five pieces mean four escaped copies: title, body, summary and one idea.
  expect(page.split("PA &lt;90 &lt;script&gt;")).toHaveLength(5);
});
