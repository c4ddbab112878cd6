/*
 * Checks which texts `useSpokenText` sends to the screen reader on each phone system, by recording
 * the announcements instead of making them.
 */
import { renderHook } from "@testing-library/react-native";
import { AccessibilityInfo, Platform } from "react-native";
import { useSpokenText } from "./useSpokenText";

test("each new text is said once, and on Android only where no live region says it", () => {
  const say = jest.spyOn(AccessibilityInfo, "announceForAccessibilityWithOptions").mockImplementation(() => {});
  // Empties the record while reading it, so the second expectation sees only what was said after
  // the first.
  const said = () => say.mock.calls.splice(0).map(([text]) => text);
  const live = renderHook(useSpokenText, { initialProps: "" });
  // The repeated text leaves the effect's dependencies as they were and the empty one is skipped,
  // so four rerenders give two announcements on iOS.
  for (const text of ["Falta la edad", "Falta la edad", "", "Falta el peso"]) live.rerender(text);
  expect(said()).toEqual(Platform.OS === "ios" ? ["Falta la edad", "Falta el peso"] : []);

  renderHook(() => useSpokenText("3 puntos", { alsoOnAndroid: true }));
  expect(said()).toEqual(["3 puntos"]);
});
