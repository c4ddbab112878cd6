/*
 * Checks that readGrid accepts objects and bare strings, and that clashing ids are told apart.
 */
import { readGrid } from "./grid";

test("tiles are read in every form, each with an identity of its own", () => {
  // The second entry's value 1 clashes with the first id, so it becomes "1-1".
  const items_array = [{ id: 1, label: "A", content: "a<BR />b\\nc" }, { value: 1, img: "https://a.test/1.png" }, "C"];
  expect(readGrid({ items_array }).items).toMatchObject([
    { id: 1, title: "A", picture: null, detail: "a\nb  \nc" },
    { id: "1-1", picture: "https://a.test/1.png" },
    { id: "2", title: "C" },
  ]);
});
