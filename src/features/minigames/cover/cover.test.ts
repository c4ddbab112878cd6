/*
 * Checks the fallbacks of readCover for menus and resources that are missing or incomplete.
 */
import { readCover } from "./cover";

// A "?" marks an item that opens the resources. In the last row 7 has no label and is dropped,
// which leaves only such an item, so "Jugar" is added.
test.each([
  [undefined, ["Recursos?", "Jugar"]],
  [[{ id: "go", label: "Empezar" }], ["Empezar"]],
  [
    [{ id: "library", label: "Biblioteca", action: "onResources" }, 7],
    ["Biblioteca?", "Jugar"],
  ],
])("the menu %j always has a way on", (menuItems, labels) => {
  const { menu } = readCover({ menuItems });
  expect(menu.map(({ label, opensResources }) => label + (opensResources ? "?" : ""))).toEqual(labels);
});

test("a resource's kind, name and address have their fallbacks", () => {
  // The thumbnail stands in for a missing image, and the null url becomes an empty string.
  const { resources } = readCover({
    title: "Módulo",
    resources: [{ pdf: { key: "a.pdf", url: null } }, { title: "Lámina", thumbnail: "https://x/a.png" }],
  });
  expect(resources).toMatchObject([
    { title: "Recurso 1", viewerTitle: "Módulo", isPdf: true, file: { key: "a.pdf", url: "" } },
    { title: "Lámina", isPdf: false, file: { key: "", url: "https://x/a.png" } },
  ]);
});
