/*
 * Pins down the brightness threshold and the fallback for short colours.
 */
import { getTextColorForBackground } from "./houseLook";

test("text on a house's colour is black only where that is lighter than mid-grey", () => {
  // 128/255 is just above 0.5 and 127/255 just below. "#fff" lacks digits, so its brightness is
  // NaN and the comparison fails. Pure green weighs 0.587, pure blue 0.114.
  const inks = ["#808080", "7F7F7F", "#fff", "#00FF00", "#0000FF"].map(getTextColorForBackground);
  expect(inks).toEqual(["black", "white", "white", "black", "white"]);
});
