/*
 * Checks how flash cards are written into a note: a card adds lines to the body, summary and key
 * ideas, its images, and a link of its own. The lines and the link are stored in two separate
 * steps, so the tests interrupt either one and try again. Others let the user type while a card is
 * being saved, and expect each line to stand once.
 */
import { setUpCloud } from "@testing/cloud";
import { eventually } from "@testing/eventually";
import { createUserNote, getUserNoteByProduct } from "@/backend/notes/userNotes";
import type { FlashCard } from "@/backend/storage/recordImages";
import { withFlashCard } from "./noteLines";
import { createNoteStore } from "./noteStore";

const cloud = setUpCloud();
beforeEach(() => cloud.signIn(cloud.accounts.empty));

/**
 * Has neither a hidden text nor images, so it shows what a card leaves in the note when those are
 * null.
 */
const plain: FlashCard = {
  id: "p",
  frontText: "¿Qué?",
  backText: "Eso",
  hiddenText: null,
  frontImg: null,
  backImg: null,
};
const pictured: FlashCard = {
  id: "i",
  frontText: "Frente",
  backText: "Reverso",
  hiddenText: "Oculto",
  frontImg: { key: "f", url: "https://cdn.example/f" },
  backImg: { key: "b", url: "https://cdn.example/b" },
};

const newSaver = () =>
  createNoteStore(cloud.accounts.empty.email, { productID: "s1", productType: "Surgery", title: "Apéndice" });
const stored = async () => (await getUserNoteByProduct("s1", "Surgery")).noteData;

test("cards saved at the same moment all reach the note, and a removed one leaves its lines", async () => {
  const saver = newSaver();
  // Neither call waits for the other here. The store runs them in turn under the note's key, so
  // the second reads the note with the first card already in it.
  await Promise.all([saver.addFlashCardToNote(pictured, 3), saver.addFlashCardToNote(plain, 7)]);
  await saver.removeFlashCardToNote(pictured);

  const note = await stored();
  expect(saver.get()).toMatchObject({ cardIds: ["p"], values: note?.content });
  expect(note?.flashCards).toMatchObject([{ flashCardID: "p" }]);
  // Names are built from the card's number and the side: card 3 gives F3_Img_1 for the front and
  // F3_Img_2 for the back. Card 7 has no hidden text, yet its heading stands in the summary, and
  // without images it gets no entry. Card 3 is no longer linked, but its lines and images remain.
  expect(note?.content).toEqual({
    title: "Apéndice",
    body: "Flashcard 3:\nReverso (F3_Img_2)\n\nFlashcard 7:\nEso",
    summary: "Flashcard 3:\nOculto\n\nFlashcard 7:\n",
    keyIdeas: [{ value: "Flashcard 3: Frente (F3_Img_1)" }, { value: "Flashcard 7: ¿Qué?" }],
    images: {
      i: {
        frontImg: { url: "https://cdn.example/f", name: "F3_Img_1" },
        backImg: { url: "https://cdn.example/b", name: "F3_Img_2" },
      },
    },
  });
});

test("a note that the screen failed to read is added to, never replaced", async () => {
  await createUserNote({ body: "Mis apuntes" }, "s1", "Surgery");
  const saver = newSaver();
  await cloud.fail("notesByProduct", { times: 1 });
  await expect(saver.addFlashCardToNote(plain, 1)).rejects.toThrow();
  await saver.addFlashCardToNote(plain, 1);
  // The card is linked by now, so this store finds its id after reading the note and returns
  // without writing.
  await newSaver().addFlashCardToNote(plain, 1);
  expect((await stored())?.content?.body).toBe("Mis apuntes\n\nFlashcard 1:\nEso");
});

test.each([
  ["fail", "createFlashCardNote"],
  ["loseAnswer", "createFlashCardNote"],
  ["loseAnswer", "createUserNotes"],
] as const)(
  "trying again in a new run, after %s of %s, saves the card, and its lines once",
  async (fault, operation) => {
    // The faults stop at different points. A failed link leaves the lines without it, a lost
    // answer to the link leaves both in place, and a lost answer to the creation leaves a note
    // whose id the caller never got.
    await cloud[fault](operation);

    await expect(newSaver().addFlashCardToNote(plain, 1)).rejects.toBeDefined();
    await cloud.liftFaults();
    await newSaver().addFlashCardToNote(plain, 1);
    expect(await stored()).toMatchObject({
      content: { body: "Flashcard 1:\nEso" },
      flashCards: [{ flashCardID: "p" }],
    });
  },
);

test("a card's lines stand once, also where the user has written on in the last of them", () => {
  const note = { title: "", body: "Flashcard 1:\nEso, y más", summary: "Flashcard 1:\nNada", keyIdeas: [], images: {} };
  // "Eso, y más" still counts as the card's line "Eso", and the summary already has the card's
  // heading. Only the key idea is missing, so it alone is added.
  expect(withFlashCard(note, plain, 1)).toEqual({ ...note, keyIdeas: [{ value: "Flashcard 1: ¿Qué?" }] });
});

test("what is typed while a card is being saved stands once, beside the card's lines", async () => {
  const saver = newSaver();
  await saver.load();
  saver.change({ body: "Dolor a la descomp" });
  await cloud.clearRequests();
  const slow = await cloud.holdAnswer("createUserNotes");
  const saving = saver.addFlashCardToNote(plain, 1);
  await eventually(async () => expect(await cloud.requests("createUserNotes")).toHaveLength(1));
  // The creation is already out with "descomp". The longer line must replace that one when the
  // answer arrives, not be set beside it.
  saver.change({ body: "Dolor a la descompresión" });
  await slow.lift();
  await saving;
  await saver.save();
  expect((await stored())?.content?.body).toBe("Dolor a la descompresión\n\nFlashcard 1:\nEso");
});

test("what is typed after a save that waits behind a card's is not lost", async () => {
  const saver = newSaver();
  await saver.load();
  await cloud.clearRequests();
  const slow = await cloud.holdAnswer("notesByProduct", { times: 1 });
  const saving = saver.addFlashCardToNote(plain, 1);
  await eventually(async () => expect(await cloud.requests("notesByProduct")).toHaveLength(1));
  saver.change({ keyIdeas: [{ value: "Fiebre" }] });
  const waiting = saver.save();
  // Typed after save was called but while it still waits for the card's turn. The save took its
  // text earlier, so this idea must survive the card's result as well as the save's own.
  saver.change({ keyIdeas: [{ value: "Fiebre" }, { value: "Náusea" }] });
  await slow.lift();
  await Promise.all([saving, waiting]);
  // The typed ideas come first and the card's follows, although the card was begun before either
  // was typed.
  const keyIdeas = [{ value: "Fiebre" }, { value: "Náusea" }, { value: "Flashcard 1: ¿Qué?" }];
  expect(saver.get().values.keyIdeas).toEqual(keyIdeas);
  expect((await stored())?.content?.keyIdeas).toEqual(keyIdeas);
});
