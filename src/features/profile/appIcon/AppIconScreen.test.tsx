import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { setAlternateAppIcon } from "@/platform/appIcons";
import { showAlert } from "@/platform/dialogs";
import { AppIconScreen } from "./AppIconScreen";

jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("@/platform/appIcons", () => ({
  supportsAlternateIcons: () => true,
  getAppIconName: () => null,
  setAlternateAppIcon: jest.fn(),
}));
jest.mock("@/platform/dialogs", () => ({ showAlert: jest.fn() }));
jest.useFakeTimers();

const unexpected = { code: "ERR_UNEXPECTED" };
const busy = { message: "Resource Temporarily Unavailable" };

test.each([
  { failures: [unexpected, busy], triedAt: [0, 300, 900], current: "Vorla", alerted: undefined },
  { failures: [unexpected, busy, busy, busy], triedAt: [0, 300, 900, 1800], current: "Clásico", alerted: busy.message },
  { failures: [{ code: "ERR_DENIED" }], triedAt: [0], current: "Clásico", alerted: "Inténtalo de nuevo." },
])("a switch is tried at $triedAt ms and leaves $current in use", async ({ failures, triedAt, current, alerted }) => {
  const alert = jest.mocked(showAlert).mockClear();
  const start = Date.now();
  const tries: number[] = [];
  jest.mocked(setAlternateAppIcon).mockImplementation(async () => {
    const failure = failures[tries.push(Date.now() - start) - 1];
    if (failure) throw failure;
  });

  render(<AppIconScreen />);
  fireEvent.press(screen.getByRole("radio", { name: "Vorla" }));
  fireEvent.press(screen.getByRole("radio", { name: "Ozmisa" }));
  await act(() => jest.advanceTimersByTimeAsync(5000));

  expect(tries).toEqual(triedAt);
  expect(screen.getByRole("radio", { name: current })).toBeChecked();
  expect(alert.mock.lastCall?.[1]).toBe(alerted);
});
