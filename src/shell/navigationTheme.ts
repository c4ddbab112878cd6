import { DarkTheme, type Theme } from "expo-router";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

// Each face is a family of its own, so asking for a weight as well would make the system thicken or replace it.
const medium = { fontFamily: fonts.medium, fontWeight: "normal" } as const;
const bold = { fontFamily: fonts.bold, fontWeight: "normal" } as const;

export const navigationTheme: Theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, primary: colors.mint, background: colors.black, card: colors.black },
  fonts: { regular: medium, medium, bold, heavy: bold },
};
