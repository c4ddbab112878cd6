import { setUpCloud } from "@testing/cloud";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { createUserNote, getUserNoteByProduct } from "@/backend/notes/userNotes";
import { Note } from "./Note";

jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("@/session/UserContext", () => ({ useUser: () => ({ email: "tomas@ozmi.example" }) }));

const cloud = setUpCloud();
const editor = <Note productID="l1" productType="Lesson" title="Choque" />;
const body = () => screen.findByLabelText("Notas / Apuntes");

test("closing saves the fields that still have the focus, and reopening during that save shows the new text", async () => {
  await cloud.signIn(cloud.accounts.empty);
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
