import { navigate } from "@testing/navigate";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { PlaylistScreen } from "./PlaylistScreen";

let mockEmail = "";
let mockOwner = "";
let mockItems: object[] = [];

jest.mock("@expo/vector-icons/Ionicons", () => () => null);
jest.mock("@/ui/productIcon", () => ({ getProductIcon: () => null }));
jest.mock("@/ui/cards/PlaylistImage", () => ({ PlaylistImage: () => null }));
jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("@/session/UserContext", () => ({ useUser: () => ({ email: mockEmail || null, userIsLogged: true }) }));
jest.mock("./usePlaylist", () => ({
  usePlaylist: () => ({ playlist: { id: "p", userId: mockOwner, products: { items: mockItems } } }),
}));

test("the owner's controls outlast neither a sign-out nor a change of playlist", () => {
  render(<PlaylistScreen itemId="p" />);
  const isEditable = (owner: string, viewer: string) => {
    [mockOwner, mockEmail] = [owner, viewer];
    screen.rerender(<PlaylistScreen itemId={`${owner}:${viewer}`} />);
    return screen.queryByRole("button", { name: "Editar playlist" }) !== null;
  };
  expect(isEditable("ana", "ana")).toBe(true);
  expect([isEditable("beto", "ana"), isEditable("ana", ""), isEditable("", "")]).toEqual([false, false, false]);
});

test("no screen is handed a lesson's whole course", () => {
  [mockOwner, mockEmail] = ["ana", "ana"];
  const lesson = { id: "l", title: "Isquemia", course: { id: "c", description: "x".repeat(100_000) } };
  mockItems = [{ id: "e", productType: "Lesson", productID: "l", position: 0, lesson }];
  render(<PlaylistScreen itemId="p" />);
  for (const name of ["Isquemia, Lección", "Editar playlist", "Agregar a esta playlist"]) {
    fireEvent.press(screen.getByRole("button", { name }));
    expect(JSON.stringify(navigate.open.mock.lastCall).length).toBeLessThan(500);
  }
  expect(navigate.open).toHaveBeenCalledTimes(3);
});
