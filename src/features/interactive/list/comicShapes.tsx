import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import Svg, { Polygon, Rect } from "react-native-svg";
import { COMIC } from "./comicLook";

const DOTS = Array.from({ length: 120 }, (_, dot) => ({ x: `${(13 * dot) % 100}%`, y: `${(17 * dot) % 100}%` }));

export function HalftoneOverlay({ light = false }: { light?: boolean }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.untouchable]}>
      <Svg width="100%" height="100%">
        {DOTS.map((place, dot) => (
          <Rect key={dot} {...place} width={2} height={2} rx={1} fill={light ? "#FFFFFF1A" : "#00000029"} />
        ))}
      </Svg>
    </View>
  );
}

const STAR =
  "50,0 61,11 75,3 78,18 95,20 88,35 100,50 88,65 95,80 78,82 75,97 61,89 50,100 39,89 25,97 22,82 5,80 12,65 0,50 12,35 5,20 22,18 25,3 39,11";

type Props = { size: number; color: string; style?: StyleProp<ViewStyle>; children: ReactNode };

export function Starburst({ size, color, style, children }: Props) {
  return (
    <View style={[styles.star, styles.untouchable, { width: size, height: size }, style]}>
      <Svg width={size} height={size} viewBox="0 0 100 100" style={StyleSheet.absoluteFill}>
        <Polygon points={STAR} fill={color} stroke={COMIC.ink} strokeWidth={2} strokeLinejoin="round" />
      </Svg>
      <View>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: "none" },
  star: { alignItems: "center", justifyContent: "center" },
});
