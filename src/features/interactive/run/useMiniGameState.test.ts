/*
 * Takes the hook through a night in the background and an hour behind another screen on fake
 * timers, and checks that only the time in front counts as play.
 */
import { changeAppState } from "@testing/device/appState";
import { act, renderHook } from "@testing-library/react-native";
import { createElement, type ReactNode } from "react";
import { GameInFrontContext } from "@/features/interactive-kit/GameInFrontContext";
import { useMiniGameState } from "./useMiniGameState";

const HOUR = 3_600_000;

test("neither a night in the background nor an hour behind another screen is time of play", async () => {
  jest.useFakeTimers();
  let inFront = true;
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(GameInFrontContext, { value: inFront }, children);
  const game = { id: "game", title: "", settings: {}, modules: [] };
  const { result, rerender } = renderHook(() => useMiniGameState(game, {}), { wrapper });
  await act(async () => undefined);
  // The fake clock moves `Date.now()` too, so time away drops out only if `runStartedAt` moves
  // forward with it.
  const played = () => Date.now() - result.current.state.runStartedAt;
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  pass(5000);
  act(() => changeAppState("inactive", "background"));
  pass(20 * HOUR);
  act(() => changeAppState("active"));
  inFront = false;
  rerender(undefined);
  pass(HOUR);
  inFront = true;
  rerender(undefined);
  pass(2000);
  // 5000 ms before the night plus 2000 ms at the end.
  expect(played()).toBe(7000);
});
