import { setUpCloud } from "@testing/cloud";
import { getUserAttributes } from "../identity/currentUser";
import {
  createUserNote,
  getUserNoteByProduct,
  removeFlashCardFromNoteInDB,
  saveFlashCardToNoteInDB,
  updateUserNote,
} from "./userNotes";

const cloud = setUpCloud();

const content = {
  title: "Triángulo de Calot",
  body: "Límites",
  keyIdeas: [{ value: "Visión crítica" }],
  summary: "",
  images: { card: { frontImg: { url: "https://cdn.example/a", name: "a" } } },
};

let path: string;
beforeEach(async () => {
  await cloud.signIn(await cloud.addUser("ana"));
  path = `public/users/${(await getUserAttributes()).sub}/notes/Surgery/s1/note.json`;
});

async function storedNote() {
  const note = await createUserNote(content, "s1", "Surgery");
  if (!note) throw new Error("The note was not created");
  return note;
}

test("a note is created, read back with its cards, and updated in the same file, also while lists lag", async () => {
  await cloud.delayIndexes(1000);
  expect(await getUserNoteByProduct("s1", "Surgery")).toEqual({ noteData: null, error: null });
  const note = await storedNote();
  expect(await createUserNote(content, "s1", "Surgery")).toBeNull();
  const link = await saveFlashCardToNoteInDB("card", note.id);
  expect((await getUserNoteByProduct("s1", "Surgery")).noteData).toEqual({ ...note, content, flashCards: [link] });

  for (const _again of [1, 2]) await removeFlashCardFromNoteInDB("card", note.id);
  const updated = await updateUserNote({ ...content, summary: "Resumen" }, "s1", "Surgery");
  expect(updated).toMatchObject({ note: note.note, flashCards: [] });
  const file = await cloud.object(path);
  expect(file?.contentType).toBe("application/json");
  expect(JSON.parse(String(file?.bytes))).toEqual({ ...content, summary: "Resumen" });
});

test("a missing or garbled file is a note without content, but a failed download is an error", async () => {
  await storedNote();
  await cloud.fail("s3.get", { error: "AccessDenied", status: 403, times: 1 });
  expect(await getUserNoteByProduct("s1", "Surgery")).toEqual({ noteData: null, error: true });

  for (const spoil of [() => cloud.putObject(path, "{no"), () => cloud.deleteObject(path)]) {
    await spoil();
    expect(await getUserNoteByProduct("s1", "Surgery")).toMatchObject({ noteData: { content: null }, error: null });
  }
});

test("nothing is uploaded over a stored note, when that cannot be checked, or outside the user's folder", async () => {
  await storedNote();
  await cloud.clearRequests();

  expect(await createUserNote({}, "s1", "Surgery")).toBeNull();
  expect(await createUserNote({}, "../../s1", "Surgery")).toBeNull();
  expect(await createUserNote({}, "s2", "..")).toBeNull();
  const theirs = { userId: "otro@ozmi.example", productID: "s3", productType: "Surgery" };
  await cloud.putRecord("UserNotes", { ...theirs, note: { bucket: "b", region: "r", key: "users/otro/note.json" } });
  expect(await updateUserNote(content, "s3", "Surgery")).toBeNull();
  await cloud.fail("notesByProduct");
  expect(await createUserNote({}, "s2", "Surgery")).toBeNull();

  expect(await cloud.requests("s3.put")).toEqual([]);
});

test("no record is made when the file cannot be stored", async () => {
  await cloud.fail("s3.put", { error: "AccessDenied", status: 403 });
  expect(await createUserNote(content, "s1", "Surgery")).toBeNull();
  expect(await cloud.requests("createUserNotes")).toEqual([]);
});
