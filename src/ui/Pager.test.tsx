/*
 * Drives the pager with made-up layout and scroll events and checks which page changes it reports.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { Pager } from "./Pager";

const onIndexChange = jest.fn();
const pager = (index: number) => (
  <Pager index={index} onIndexChange={onIndexChange}>
    <Text>uno</Text>
    <Text>dos</Text>
    <Text>tres</Text>
  </Pager>
);
/**
 * Offsets are divided by the laid-out width of 100, so 60 rounds to page 1. The measurement of 1
 * only has to differ from 0, which the pager ignores.
 */
const scrollThrough = (...offsets: number[]) => {
  for (const x of offsets)
    fireEvent.scroll(screen.root, { nativeEvent: { contentOffset: { x }, layoutMeasurement: { width: 1 } } });
};

beforeEach(() => {
  onIndexChange.mockClear();
  render(pager(0));
  fireEvent(screen.root, "layout", { nativeEvent: { layout: { width: 100 } } });
});

test("a swipe reports each page once, and a bounce past the ends reports none", () => {
  // -60 is held at page 0 and 270 at page 2.
  scrollThrough(-60, 20, 60, 80, 100, 200, 270);
  expect(onIndexChange.mock.calls).toEqual([[1], [2]]);
});

test("the pages passed on the way to a chosen one are not reported", () => {
  screen.rerender(pager(2));
  scrollThrough(20, 100, 200);
  expect(onIndexChange).not.toHaveBeenCalled();
  // Reaching 200 ended the steering, so this move counts as a swipe again.
  scrollThrough(120);
  expect(onIndexChange.mock.calls).toEqual([[1]]);
});
