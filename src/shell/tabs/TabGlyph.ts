// biome-ignore-all lint/style/noRestrictedImports: the font is that of an allowed set
import font from "@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf";
import createIconSet from "@expo/vector-icons/createIconSet";

/** Four of MaterialCommunityIcons. The whole set's table of 7,000 names would be built before the first frame. */
export const TabGlyph = createIconSet(
  { home: 983772, "view-grid": 984432, "arrow-down-circle": 986331, account: 983044 },
  "material-community",
  font,
);
