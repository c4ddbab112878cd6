/*
 * Takes a menu of four buttons through to a prompt, on whichever system the run has. On iOS the
 * mocked `Alert` merely records its calls, so a press means calling the handler it was given. On
 * Android four buttons exceed the limit of three, so the app draws the menu, then the prompt, and
 * both are pressed on screen.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Alert, Platform } from "react-native";
import { showAlert, showPrompt } from "./dialogs";
import { PlatformHosts } from "./PlatformHosts";

const systemAlert = jest.spyOn(Alert, "alert").mockImplementation();
const systemPrompt = jest.spyOn(Alert, "prompt").mockImplementation();

/** Presses a button wherever this system draws it. */
function press(text: string, typed?: string) {
  if (Platform.OS === "android") {
    if (typed) fireEvent.changeText(screen.getByLabelText("Nuevo nombre"), typed);
    fireEvent.press(screen.getByRole("button", { name: text }));
    return;
  }
  // A typed text means that a prompt is open. Both system calls take their buttons as the third
  // argument.
  const buttons = (typed ? systemPrompt : systemAlert).mock.lastCall?.[2];
  const button = Array.isArray(buttons) ? buttons.find((candidate) => candidate.text === text) : undefined;
  // A button without a handler falls back to `Function.prototype`, which does nothing when called.
  Reflect.apply(button?.onPress ?? Function.prototype, undefined, [typed]);
}

test("the fourth entry of a menu can be chosen, and can go on to a prompt", () => {
  const onSubmit = jest.fn();
  const rename = () => showPrompt({ title: "Renombrar", message: "Nuevo nombre", defaultValue: "Viejo", onSubmit });
  const entries = ["Uno", "Dos", "Tres"].map((text) => ({ text }));
  render(<PlatformHosts />);

  act(() => showAlert("Cuaderno", undefined, [...entries, { text: "Renombrar", onPress: rename }]));
  press("Renombrar");
  press("OK", "Cardiología");

  expect(onSubmit.mock.calls).toEqual([["Cardiología"]]);
  expect(screen.toJSON()).toBeNull();
});
