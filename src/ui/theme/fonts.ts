import antonioBold from "@assets/fonts/Antonio/Antonio-Bold.ttf";
import caveatBrush from "@assets/fonts/CaveatBrush/CaveatBrush-Regular.ttf";
import plexSans from "@assets/fonts/IBMPlexSans/IBMPlexSans-Regular.ttf";
import interBold from "@assets/fonts/Inter/Inter-Bold.ttf";
import interLight from "@assets/fonts/Inter/Inter-Light.ttf";
import interMedium from "@assets/fonts/Inter/Inter-Medium.ttf";
import overlockBlack from "@assets/fonts/Overlock/Overlock-Black.ttf";
import overlockBold from "@assets/fonts/Overlock/Overlock-Bold.ttf";
import overlockRegular from "@assets/fonts/Overlock/Overlock-Regular.ttf";

/**
 * The family names that text styles use. Each is one face: pick the weight by the name and leave `fontWeight` out,
 * or Android falls back to the system font and browsers smear the letters.
 */
export const fonts = {
  light: "HelveticaNeue Light",
  medium: "HelveticaNeue Medium",
  bold: "HelveticaNeue Bold",
  antonio: "Antonio",
  plex: "IBMPlex",
  display: "KCObraLetraRegular",
  overlock: "Overlock",
  overlockBold: "Overlock Bold",
  overlockBlack: "Overlock Black",
} as const;

/** What the font loader registers. Open faces stand under every name; a licensed one can be swapped in here. */
export const fontFiles = {
  [fonts.light]: interLight,
  [fonts.medium]: interMedium,
  [fonts.bold]: interBold,
  [fonts.antonio]: antonioBold,
  [fonts.plex]: plexSans,
  [fonts.display]: caveatBrush,
  [fonts.overlock]: overlockRegular,
  [fonts.overlockBold]: overlockBold,
  [fonts.overlockBlack]: overlockBlack,
};
