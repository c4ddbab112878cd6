import { formValuesOf, mergeNotes } from "./noteRules";

const note = (body: string) => ({ ...formValuesOf(null, "Choque"), body });

test.each([
  ["a text within a word or number of the other's", "Dosis:", "Dosis:\n25 mg", "Dosis: 5 mg", "Dosis:\n25 mg\n\n5 mg"],
  ["the other's within the user's", "", "5 mg", "Niños: 25 mg", "5 mg\n\nNiños: 25 mg"],
  ["the start of the other's", "", "Dosis: 50 mg", "Dosis: 5", "Dosis: 50 mg\n\nDosis: 5"],
  ["a text that is sent again", "Dosis:", "Dosis: 5 mg\n\nTableta", "Dosis: 5 mg", "Dosis: 5 mg\n\nTableta"],
  ["one sent again after it was joined", "Dosis:", "Dosis:\n25 mg\n\n5 mg", "Dosis: 5 mg", "Dosis:\n25 mg\n\n5 mg"],
])("of two devices' texts, %s is neither lost nor doubled", (_case, seen, stored, typed, joined) => {
  expect(mergeNotes(note(seen), note(stored), note(typed)).body).toBe(joined);
});
