/*
 * Runs the toast functions against a mounted host on fake timers, so the waits below are exact.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { ToastHost } from "./ToastHost";
import { showErrorToast, showToast } from "./toast";

jest.useFakeTimers();

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test("a new toast replaces the one showing and gets its own full time", () => {
  render(<ToastHost />);
  act(() => showToast("Primero"));
  // Still short of 1680, when the first toast would start to leave.
  wait(1400);
  act(() => showErrorToast("Segundo"));
  wait(3400);
  expect(screen.getByRole("alert")).toHaveTextContent("Segundo");
  // Passes 3680, where leaving starts. The fade-out's timer is set only after React has rendered
  // that, so it needs a wait of its own.
  wait(400);
  wait(200);
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a tap hides it", () => {
  render(<ToastHost />);
  act(() => showErrorToast("Falló"));
  fireEvent.press(screen.getByRole("alert"));
  wait(200);
  expect(screen.queryByRole("alert")).toBeNull();
});
