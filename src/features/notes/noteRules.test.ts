import { createNoteDraft } from "./noteDraft";
import { formValuesOf, mergeNotes } from "./noteRules";

const note = (body: string) => ({ ...formValuesOf(null, "Choque"), body });

test.each([
  ["a text within a word or number of the other's", "Dosis:", "Dosis:\n25 mg", "Dosis: 5 mg", "Dosis: 5 mg\n25 mg"],
  ["the other's within the user's", "", "5 mg", "Niños: 25 mg", "5 mg\n\nNiños: 25 mg"],
  ["the start of the other's", "", "Dosis: 50 mg", "Dosis: 5", "Dosis: 50 mg\n\nDosis: 5"],
  ["a text that is sent again", "Dosis:", "Dosis: 5 mg\n\nTableta", "Dosis: 5 mg", "Dosis: 5 mg\n\nTableta"],
  [
    "a line corrected above the other's new one",
    "5 mg\nOral",
    "5 mg\nOral\n\nAyuno",
    "10 mg\nOral",
    "10 mg\nOral\n\nAyuno",
  ],
  ["the only line, corrected while the other added one", "5 mg", "5 mg\n\nAyuno", "10 mg", "10 mg\n\nAyuno"],
  ["a line that both have corrected", "A\n5 mg\nB", "A\n7 mg\nB", "A\n10 mg\nB", "A\n7 mg\n\n10 mg\nB"],
  ["one sent again after it was joined", "Dosis:", "Dosis: 5 mg\n25 mg", "Dosis: 5 mg", "Dosis: 5 mg\n25 mg"],
  ["one sent again below a line corrected since", "5 mg", "10 mg\n\nAyuno", "5 mg\n\nAyuno", "10 mg\n\nAyuno"],
  ["a line beside one that the other has corrected", "5 mg\nOral", "10 mg\nOral", "5 mg\nIV", "10 mg\nIV"],
  ["a line beside one that the other has deleted", "A\n5 mg\nOral", "A\nOral", "A\n5 mg\nIV", "A\nIV"],
  ["a line that the other has moved", "A\nB\nC", "B\nC\nA", "A\nB\nC\nD", "B\nC\nA\n\nD"],
  ["one of several equal lines", "A\nSí\nB\nSí", "A\nB\nSí", "A\nSí\nB\nSí\nC", "A\nB\nSí\nC"],
  ["a text with a PC's line ends", "A\r\n5 mg\r\nB", "A\r\n5 mg\r\nB\r\nC", "A\n10 mg\nB", "A\n10 mg\nB\nC"],
])("of two devices' texts, %s is neither lost nor doubled", (_case, seen, stored, typed, joined) => {
  expect(mergeNotes(note(seen), note(stored), note(typed)).body).toBe(joined);
});

test.each([
  ["corrected while the other added one", ["a"], ["a", "c"], ["b"], ["b", "c"]],
  ["added while the other corrected one", ["a", "b"], ["c", "b"], ["a", "b", "d"], ["c", "b", "d"]],
  ["sent again after another device's", ["a"], ["a", "c", "b"], ["a", "b"], ["a", "c", "b"]],
])("an idea that was %s keeps its place", (_case, ...lists) => {
  const [seen, there, typed, merged] = lists.map((ideas) => ideas.map((value) => ({ value })));
  const withIdeas = (keyIdeas = note("").keyIdeas) => ({ ...note(""), keyIdeas });
  expect(mergeNotes(withIdeas(seen), withIdeas(there), withIdeas(typed)).keyIdeas).toEqual(merged);
});

const stored = (body: string) => ({
  ...{ id: "n", updatedAt: "", note: null, savedFlashCards: null, flashCards: [] },
  content: note(body),
});

test("a text whose answer was lost is known again where another device has added to it", () => {
  const draft = createNoteDraft("Choque");
  draft.resume({ seen: note(""), sent: note("Fiebre"), typed: note("Fiebre\nTos") });
  draft.learn(stored("Fiebre\n\nTableta"));
  expect(draft.get().values.body).toBe("Fiebre\n\nTableta\n\nTos");
});

test("another device's text that comes in while the user types shows when the field is left, and stays", () => {
  const draft = createNoteDraft("Choque");
  draft.resume({ seen: note("Base"), typed: note("Base") });
  draft.focus("body");
  draft.learn(stored("Base\n\nTableta"));
  for (const text of ["Bas", "Base\n", "Base\nT", "Base\nTe"]) draft.type("body", text);
  expect(draft.get().focused.body).toBe("Base\nTe");
  draft.focus(null);
  expect(draft.get().values.body).toBe("Base\nTe\n\nTableta");
  draft.type("body", "Base\nTe");
  expect(draft.get().values.body).toBe("Base\nTe");
});

test("what is typed stays in one piece, and takes no line of another device's that it was like for a moment", () => {
  const draft = createNoteDraft("Choque");
  draft.resume({ seen: note("Base"), typed: note("Base") });
  draft.focus("body");
  draft.learn(stored("Base\nTos"));
  const typed = "Base\nTos seca\n\nFin";
  for (let end = "Base".length; end <= typed.length; end++) draft.type("body", typed.slice(0, end));
  expect(draft.get().values.body).toBe(`${typed}\n\nTos`);
});

test("an idea goes on being typed in its row while another device puts one above it", () => {
  const ideas = (...values: string[]) => values.map((value) => ({ value }));
  const withIdeas = (...values: string[]) => ({ ...note(""), keyIdeas: ideas(...values) });
  const draft = createNoteDraft("Choque");
  draft.resume({ seen: withIdeas("Fiebre", "Lac"), typed: withIdeas("Fiebre", "Lac") });
  draft.focus("keyIdeas");
  draft.learn({ ...stored(""), content: withIdeas("Tableta", "Fiebre", "Lac", "Lac") });
  draft.type("keyIdeas", ideas("Fiebre", "Lact"));
  expect(draft.get().focused.keyIdeas).toEqual(ideas("Fiebre", "Lact"));
  expect(draft.get().values.keyIdeas).toEqual(ideas("Tableta", "Fiebre", "Lact", "Lac"));
});
