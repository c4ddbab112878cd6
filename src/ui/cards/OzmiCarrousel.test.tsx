/*
 * Renders the carousel with small lists and checks what a user would meet: the screens that open,
 * the progress line, the notices and the placeholders. Navigation is mocked, so a press on a card
 * leaves a recorded call to read back.
 */
import { navigate } from "@testing/navigate";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { OzmiCarrousel } from "./OzmiCarrousel";

jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));

const talk = { id: "t1", type: "Talk", title: "Sepsis" };

test("cards open their kind's screen, and an unknown kind opens nothing", () => {
  // The second entry has the shape of a progress record, so the route must carry the inner id "m1"
  // and not "v1".
  const data = [
    talk,
    { id: "v1", element: { id: "m1", type: "Master", title: "Diplomado" } },
    { id: "l1", type: "Lesson" },
  ];
  render(<OzmiCarrousel products={{ data, loading: false }} />);
  for (const card of screen.getAllByRole("button")) fireEvent.press(card);
  // FeedCard calls `open` for the "Lesson" card too, so calls without a route are dropped before
  // comparing.
  expect(navigate.open.mock.calls.filter(([route]) => route)).toEqual([
    [{ pathname: "/talk/[id]", params: { id: "t1" } }],
    [{ pathname: "/diploma/[id]/detail", params: { id: "m1" } }],
  ]);
});

test("progress shows only where there is some on record, and 0 fills nothing", () => {
  const data = [
    { ...talk, percentage: 0, current_minute: "125" },
    { ...talk, id: "t2", percentage: null, current_minute: 3 },
  ];
  render(<OzmiCarrousel products={{ data, loading: false }} showProgressBar />);
  expect(screen.getByText("02:05 min")).toBeOnTheScreen();
  // `getByRole` throws on more than one match, so this also proves that the card with a null
  // percentage draws no bar.
  expect(screen.getByRole("progressbar")).toHaveAccessibilityValue({ now: 0 });
});

// The first row has data, loading and an error all at once: the error must win.
test.each([
  [{ data: [talk], loading: true, error: true }, /Hubo un error/],
  [{ data: [], loading: false }, "No hay contenido que mostrar."],
])("%j shows a notice and no card", (products, text) => {
  render(<OzmiCarrousel products={products} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByRole("button")).toBeNull();
});

test("placeholders stand in while it loads", () => {
  render(<OzmiCarrousel products={{ data: [talk], loading: true }} />);
  expect(screen.getByLabelText("Cargando")).toBeOnTheScreen();
  expect(screen.queryByRole("button")).toBeNull();
});
