/*
 * Guards the hand-copied code points and font against an update of the icon package that moves
 * them.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { TabGlyph } from "./TabGlyph";

test("the tabs' glyphs still stand where the installed icon font has them", () => {
  expect(MaterialCommunityIcons.glyphMap).toMatchObject(TabGlyph.glyphMap);
  expect(TabGlyph.font).toEqual(MaterialCommunityIcons.font);
});
