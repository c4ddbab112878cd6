import { fireEvent, render, screen } from "@testing-library/react-native";
import { MiniGameDevScreen } from "./MiniGameDevScreen";

jest.mock("@/navigation/useHardwareBack");
jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("@/session/UserContext", () => ({ useUser: () => ({ user: {} }) }));

test("a development build plays a fixture and returns to the list", async () => {
  render(<MiniGameDevScreen />);
  fireEvent.press(screen.getByText("GameChooseOptions"));
  expect(await screen.findByText("¿Qué necesitas para el IMC?")).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText("Salir del juego"));
  expect(screen.getByText("MiniGame Dev")).toBeOnTheScreen();
});
