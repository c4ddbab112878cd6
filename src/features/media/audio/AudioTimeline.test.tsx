/*
 * Steps the slider by its accessibility action and checks the clock text just before and at the
 * end of the hold.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AudioTimeline } from "./AudioTimeline";

test("the knob stays where it was dropped until the seek has had time to take effect", () => {
  jest.useFakeTimers();
  const onSeekTo = jest.fn();
  const at = (currentTime: number) => <AudioTimeline currentTime={currentTime} duration={4500} onSeekTo={onSeekTo} />;
  render(at(7));
  expect(screen.getByText("75:00")).toBeOnTheScreen();

  fireEvent(screen.getByRole("adjustable"), "accessibilityAction", { nativeEvent: { actionName: "increment" } });
  // One step here adds 225 s, a twentieth of 4500, to the 7.
  expect(onSeekTo.mock.calls).toEqual([[232]]);
  screen.rerender(at(8));
  // At 599 ms the new position of 8 must still be held back.
  act(() => jest.advanceTimersByTime(599));
  expect(screen.getByText("3:52")).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.getByText("0:08")).toBeOnTheScreen();
});
