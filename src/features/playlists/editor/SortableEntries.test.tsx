/*
 * Renders the draggable list on real state and moves entries through accessibility actions,
 * checking the order after each move and that the outer rows offer one direction only.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import type { EditedEntry } from "./editedPlaylist";
import { DraggableComponent } from "./SortableEntries";

/**
 * Each title is also the id, so the rows have unique keys.
 */
const entries = ["Sepsis", "Asma", "Ictus"].map(
  (title): EditedEntry => ({ id: title, productType: "Talk", position: null, talk: { title } }),
);

function List() {
  const [products, setProducts] = useState(entries);
  return <DraggableComponent products={products} setProducts={setProducts} ListHeaderComponent={null} />;
}

test("a screen reader moves an entry up and down, as far as there is room", async () => {
  render(<List />);
  // Lets pending asynchronous updates settle before the first query.
  await act(async () => {});
  // Reads the order from the handles' labels, dropping the six characters of "Mover " to leave the
  // title.
  const order = () => screen.getAllByLabelText(/^Mover/).map(({ props }) => props["aria-label"].slice(6));
  const handle = (title: string) => screen.getByLabelText(`Mover ${title}`);
  const move = (title: string, actionName: string) =>
    fireEvent(handle(title), "accessibilityAction", { nativeEvent: { actionName } });

  move("Ictus", "up");
  expect(order()).toEqual(["Sepsis", "Ictus", "Asma"]);
  move("Sepsis", "down");
  expect(order()).toEqual(["Ictus", "Sepsis", "Asma"]);
  expect(handle("Ictus").props.accessibilityActions).toEqual([{ name: "down", label: "Bajar" }]);
  expect(handle("Asma").props.accessibilityActions).toEqual([{ name: "up", label: "Subir" }]);
});
