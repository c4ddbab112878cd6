/*
 * Renders a MiniGameShell and checks which status bar style reaches React Native for the colour of
 * its page.
 */
import { render, screen } from "@testing-library/react-native";
import { StatusBar } from "react-native";
import { GameInFrontContext } from "./GameInFrontContext";
import { MiniGameShell } from "./MiniGameShell";

// The page colour may be absent, a class name or a hex value. Behind another screen no StatusBar
// is rendered, so the expected style is undefined.
test.each([
  [undefined, true, "dark-content"],
  ["bg-slate-900", true, "light-content"],
  ["#FEF8E7", false, undefined],
])("over a page of %s (in front: %s) the status bar is %s", (backgroundColor, inFront, barStyle) => {
  render(
    <GameInFrontContext value={inFront}>
      <MiniGameShell backgroundColor={backgroundColor}>{null}</MiniGameShell>
    </GameInFrontContext>,
  );
  expect(screen.UNSAFE_queryByType(StatusBar)?.props.barStyle).toBe(barStyle);
});
