import { StyleSheet } from "react-native";
import { fonts } from "@/ui/theme/fonts";

export const COMIC = { page: "#0F0F1E", body: "#1A1A2E", ink: "#1A1A1A", yellow: "#FFE03D", pink: "#FF3366" } as const;

const { ink, yellow, pink } = COMIC;

const PALETTES = [
  { base: yellow, accent: pink, text: ink },
  { base: "#FF6B6B", accent: yellow, text: "#FFFFFF" },
  { base: "#4ECDC4", accent: "#FF6B6B", text: ink },
  { base: "#A855F7", accent: yellow, text: "#FFFFFF" },
  { base: "#FF8C42", accent: "#FFFFFF", text: ink },
  { base: "#45B7D1", accent: yellow, text: ink },
  { base: "#F472B6", accent: yellow, text: ink },
  { base: "#34D399", accent: pink, text: ink },
] as const;

export const paletteAt = (position: number) => PALETTES[position % PALETTES.length] ?? PALETTES[0];

export const comicStyles = StyleSheet.create({
  /** An inked label with a hard shadow. */
  sticker: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: "#000000",
    backgroundColor: yellow,
    boxShadow: "3px 3px 0 #000000",
  },
  stickerText: { fontSize: 12, fontWeight: "900", letterSpacing: 1, textTransform: "uppercase", color: ink },
  shout: { fontFamily: fonts.antonio, fontSize: 20, color: ink },
});
