/*
 * Checks what the gate offers for different session states, with the user context and navigation
 * replaced by mocks.
 */
import { navigate } from "@testing/navigate";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { OzmiBlur } from "./SignInGate";

/**
 * One object is changed in place, since the mocked hook returns this same one each time. Jest
 * lifts `jest.mock` above the imports and lets its factory use outer variables only if their names
 * begin with `mock`.
 */
const mockSession = { userIsLogged: false, userDataCompleted: false, profileStatus: "none" };
jest.mock("@/session/UserContext", () => ({ useUser: () => mockSession }));
jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));

// Registration stays incomplete in all rows: signed out leads to the profile, signed in to the
// wizard, and a null kind gets the general wording.
test.each([
  [false, "Talk", "Regístrate gratis o inicia sesión", "Ir a perfil", "/(tabs)/(profile)/profile-home"],
  [true, "Talk", "Completa tu registro para seguir viendo esta plática", "Ir a registro", "/wizard"],
  [true, null, "Completa tu registro para seguir viendo este contenido", "Ir a registro", "/wizard"],
])("signed in: %s, on a %s, the gate offers the missing step", (signedIn, kind, message, action, pathname) => {
  mockSession.userIsLogged = signedIn;
  render(<OzmiBlur productType={kind} />);
  expect(screen.getByText(message)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole("button", { name: action }));
  expect(navigate.open).toHaveBeenLastCalledWith({ pathname, params: { fromScreen: "true" } });
});

test("nobody is asked to register while a stored sign-in is being read", () => {
  // The change outlasts this test, so a later one must set its own status.
  Object.assign(mockSession, { userIsLogged: false, profileStatus: "loading" });
  render(<OzmiBlur />);
  expect(screen.getByLabelText("Cargando")).toBeOnTheScreen();
  expect(screen.queryByRole("button")).toBeNull();
});
