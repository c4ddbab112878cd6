/*
 * Draws a round face, without eyes, whose mouth is chosen by mood.
 */
import Svg, { Circle, Path } from "react-native-svg";

/**
 * Each mouth is a quadratic curve, and y grows downwards in SVG. A middle point below the ends
 * smiles (115 against 90), one above them frowns (85 against 110), and a level one is flat.
 */
const MOUTHS = {
  happy_xl: "M 50 90 Q 80 130, 110 90",
  happy: "M 60 90 Q 80 115, 100 90",
  normal: "M 60 95 Q 80 95, 100 95",
  sad: "M 60 110 Q 80 85, 100 110",
  sad_xl: "M 50 110 Q 80 70, 110 110",
};

export type Mood = keyof typeof MOUTHS;

type Props = { type?: Mood; size?: number; color?: string; backgroundColor?: string };

export function FaceIcon({ type = "normal", size = 60, color = "black", backgroundColor }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 160.1 160.1">
      <Circle cx={80} cy={80} r={70} stroke={color} strokeWidth={5} fill={backgroundColor || "none"} />
      <Path d={MOUTHS[type]} stroke={color} strokeWidth={5} strokeLinecap="round" fill="none" />
    </Svg>
  );
}
