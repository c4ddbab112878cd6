import { renderHook } from "@testing-library/react-native";
import { useIsFocused } from "expo-router";
import { BackHandler, Platform } from "react-native";
import { useHardwareBack } from "./useHardwareBack";

jest.mock("expo-router", () => ({ useIsFocused: jest.fn() }));

test("a screen takes Android's back button only while it is on view", () => {
  const handlers = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
  jest.spyOn(BackHandler, "addEventListener").mockImplementation((_event, handler) => {
    handlers.add(handler);
    return { remove: () => void handlers.delete(handler) };
  });

  jest.mocked(useIsFocused).mockReturnValue(true);
  const { rerender } = renderHook(() => useHardwareBack());
  expect(handlers.size).toBe(Platform.OS === "android" ? 1 : 0);

  jest.mocked(useIsFocused).mockReturnValue(false);
  rerender(undefined);
  expect(handlers.size).toBe(0);
});
