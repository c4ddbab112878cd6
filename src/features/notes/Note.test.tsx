import { setUpCloud } from "@testing/cloud";
import { changeAppState } from "@testing/device/appState";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { createUserNote, getUserNoteByProduct, updateUserNote } from "@/backend/notes/userNotes";
import { Note } from "./Note";

jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
let mockEmail: string | null;
jest.mock("@/session/UserContext", () => ({ useUser: () => ({ email: mockEmail }) }));

const cloud = setUpCloud();
beforeEach(async () => {
  mockEmail = (await cloud.signIn(cloud.accounts.empty)).email;
});

const editor = <Note productID="l1" productType="Lesson" title="Choque" />;
const body = () => screen.findByLabelText("Notas / Apuntes");

test("closing saves the fields that still have the focus, and reopening during that save shows the new text", async () => {
  await createUserNote({ body: "Antiguo" }, "l1", "Lesson");
  const slow = await cloud.hold("s3.put");

  const first = render(editor);
  fireEvent.changeText(await body(), "Nuevo");
  fireEvent.changeText(screen.getByLabelText("Nueva idea principal"), "Lactato");
  first.unmount();

  const second = render(editor);
  expect(await body()).toHaveDisplayValue("Nuevo");
  fireEvent.changeText(screen.getByLabelText("Resumen"), "Breve");
  second.unmount();
  await slow.lift();

  await waitFor(async () => {
    const { noteData } = await getUserNoteByProduct("l1", "Lesson");
    expect(noteData?.content).toMatchObject({ body: "Nuevo", summary: "Breve", keyIdeas: [{ value: "Lactato" }] });
  });
}, 60_000);

test("what is typed stays while its user's expired sign-in is renewed, and is then stored", async () => {
  const note = () => <Note productID="l2" productType="Lesson" title="Choque" />;
  const { rerender, unmount } = render(note());
  fireEvent.changeText(await body(), "Antes");
  await cloud.signOut();
  mockEmail = null;
  rerender(note());
  expect(await body()).toHaveDisplayValue("Antes");
  fireEvent.changeText(await body(), "Antes y después");
  unmount();

  await cloud.signIn(cloud.accounts.empty);
  await waitFor(async () => {
    const { noteData } = await getUserNoteByProduct("l2", "Lesson");
    expect(noteData?.content?.body).toBe("Antes y después");
  });
}, 60_000);

test("an idea is added as the keyboard corrects it on Return, before the screen has drawn the correction", async () => {
  render(<Note productID="l3" productType="Lesson" title="Choque" />);
  await body();
  const field = screen.getByLabelText("Nueva idea principal");
  fireEvent.changeText(field, "Lactto");
  act(() => {
    fireEvent.changeText(field, "Lactato");
    fireEvent(field, "submitEditing", { nativeEvent: { text: "Lactato" } });
  });
  expect(screen.getByLabelText("Idea principal 1")).toHaveDisplayValue("Lactato");
});

test("an idea that was emptied before another app came in front does not put the cursor into the next one", async () => {
  await createUserNote({ keyIdeas: ["Fiebre", "Tos", "Disnea"].map((value) => ({ value })) }, "l4", "Lesson");
  render(<Note productID="l4" productType="Lesson" title="Choque" />);
  const underCursor = await screen.findByLabelText("Idea principal 2");
  fireEvent.changeText(underCursor, "");
  await act(async () => changeAppState("background"));
  await act(async () => changeAppState("active"));
  fireEvent.changeText(underCursor, "Tos seca");
  const ideas = screen.getAllByLabelText(/^Idea principal/);
  expect(ideas.map(({ props }) => props.value)).toEqual(["Fiebre", "Disnea"]);
});

test("an idea that another app interrupted goes on in its field, and stays in the list once it has been added", async () => {
  await createUserNote({ keyIdeas: [{ value: "Fiebre" }] }, "l5", "Lesson");
  render(<Note productID="l5" productType="Lesson" title="Choque" />);
  await screen.findByLabelText("Idea principal 1");
  const field = screen.getByLabelText("Nueva idea principal");
  const returnFrom = async (state: "background" | "inactive") => {
    await act(async () => changeAppState(state));
    await act(async () => changeAppState("active"));
  };
  fireEvent.changeText(field, "Lactato");
  await returnFrom("background");
  expect(field).toHaveDisplayValue("Lactato");
  fireEvent(field, "submitEditing", { nativeEvent: { text: "Lactato" } });

  fireEvent.changeText(field, "Norad");
  await returnFrom("inactive");
  expect(field).toHaveDisplayValue("Norad");
  expect(screen.getAllByLabelText(/^Idea principal/).map(({ props }) => props.value)).toEqual(["Fiebre", "Lactato"]);
});

test("a note that stood open shows what another device has written, and what was emptied here stays empty", async () => {
  await createUserNote({ body: "De ayer", summary: "Breve" }, "l6", "Lesson");
  render(<Note productID="l6" productType="Lesson" title="Choque" />);
  await body();
  await act(async () => changeAppState("background"));
  await updateUserNote({ title: "Choque", body: "De ayer\nDe hoy", summary: "Breve" }, "l6", "Lesson");
  await act(async () => changeAppState("active"));
  await waitFor(async () => expect(await body()).toHaveDisplayValue("De ayer\nDe hoy"));

  fireEvent.changeText(await body(), "");
  fireEvent.changeText(screen.getByLabelText("Resumen"), "");
  await act(async () => changeAppState("background"));
  await act(async () => changeAppState("active"));
  expect(await body()).toHaveDisplayValue("");
});
