/*
 * Covers two things the chat pane relies on: the dock's distance from the bottom as the keyboard
 * comes and goes, and the boundary that catches a pane which fails to draw.
 */
import { act, fireEvent, render, renderHook, screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { DeviceEventEmitter, Dimensions, Text } from "react-native";
import { ignore } from "@/lib/errors";
import { useKeyboardDockOffset } from "../composer/keyboardDock";
import { TalyxHubBoundary } from "../hub/TalyxHubBoundary";

// Gives the console its real methods back, even after a failed test.
afterEach(() => jest.restoreAllMocks());

test("the dock stands on the keyboard, however its height is reported, and returns to rest", () => {
  // The arguments are the base offset, the gap above the keyboard and the tab bar's height. At
  // rest the distance is 15 + 70 = 85, and over a keyboard 250 high it is 250 + 6 = 256.
  const { result } = renderHook(() => useKeyboardDockOffset(15, 6, 70));
  const distanceAfter = (event: string, endCoordinates?: object) => {
    act(() => DeviceEventEmitter.emit(event, { endCoordinates }));
    return result.current;
  };
  expect(distanceAfter("keyboardDidShow", { height: 250 })).toBe(256);
  // With no height reported, it is worked out from the keyboard's top edge: 300 above the window's
  // bottom, plus 6.
  expect(distanceAfter("keyboardDidShow", { height: 0, screenY: Dimensions.get("window").height - 300 })).toBe(306);
  expect(distanceAfter("keyboardDidHide")).toBe(85);
  // Neither a height nor a top edge is given, so the dock stays at rest.
  expect(distanceAfter("keyboardDidShow", { height: 0 })).toBe(85);
});

test("a pane that cannot be drawn offers another try", () => {
  // React logs caught render errors here, which would clutter the test's output.
  jest.spyOn(console, "error").mockImplementation(ignore);
  const warn = jest.spyOn(console, "warn").mockImplementation(ignore);
  // Throws until the test swaps its implementation, so the retry passes only if the boundary draws
  // its children again.
  const Pane = jest.fn<ReactNode, []>(() => {
    throw new Error("broken");
  });
  render(
    <TalyxHubBoundary>
      <Pane />
    </TalyxHubBoundary>,
  );
  screen.getByText("Ozmi IA no pudo abrir este cuaderno");
  expect(warn).toHaveBeenCalledWith(expect.stringContaining("[boundary]"), expect.anything());
  Pane.mockImplementation(() => <Text>Chat</Text>);
  fireEvent.press(screen.getByText("Reintentar"));
  screen.getByText("Chat");
});
