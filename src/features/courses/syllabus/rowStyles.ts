/*
 * Builds the two sets of row styles that the syllabus lists share, and picks one by whether the
 * row is in the panel.
 */
import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

/**
 * Gap and corner radius follow from the sizes: padding 10 and tile 40 give a gap of 12 and a
 * radius of 10.
 */
const look = (padding: number, tile: number, title: number, line: number) =>
  StyleSheet.create({
    row: { flexDirection: "row", alignItems: "center", gap: padding + 2, padding, borderRadius: 14 },
    tile: {
      width: tile,
      height: tile,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: tile / 4,
      borderWidth: 1,
      borderColor: colors.textMuted,
    },
    texts: { flex: 1, gap: 2 },
    title: { fontFamily: fonts.bold, fontSize: title, color: colors.white },
    line: { fontFamily: fonts.light, fontSize: line, color: colors.white },
    pressed: { opacity: 0.7 },
  });

/**
 * Both are built once on load, so renders reuse the same style objects.
 */
const PAGE = look(10, 40, 15, 13);
const PANEL = look(6, 28, 11, 10);

/** What the rows of the syllabus share, on a page or in the interactive player's panel. */
export const rowStyles = (isQIA: boolean) => (isQIA ? PANEL : PAGE);
