import { render, screen } from "@testing-library/react-native";
import { PlaylistScreen } from "./PlaylistScreen";

let mockEmail = "";
let mockOwner = "";

jest.mock("@expo/vector-icons/Ionicons", () => () => null);
jest.mock("@/ui/cards/PlaylistImage", () => ({ PlaylistImage: () => null }));
jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("@/session/UserContext", () => ({ useUser: () => ({ email: mockEmail || null }) }));
jest.mock("./usePlaylist", () => ({
  usePlaylist: () => ({ playlist: { userId: mockOwner, products: { items: [] } } }),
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
