import type { TextStyle } from "react-native";
import { aiColors, overline } from "../look";

/** The studio's accent at an opacity. */
export const glowAt = (opacity: number) => `rgba(122,240,219,${opacity})`;

export const eyebrow = { ...overline, fontSize: 10, color: aiColors.glow } satisfies TextStyle;
