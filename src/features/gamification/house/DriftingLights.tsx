/*
 * Draws blurred orbs, and on request small sparks, that drift over a card on a Skia canvas. One
 * shared `elapsed` value, in milliseconds, is advanced by a frame callback and read by every
 * `Drift`, which turns it into a position. The movement therefore runs without rendering React
 * components again. `moving` starts and stops the callback, and the lights stay drawn where they
 * are in between.
 */
import { BlurMask, Canvas, Circle, Group } from "@shopify/react-native-skia";
import { type ReactNode, useEffect } from "react";
import { StyleSheet } from "react-native";
import { type SharedValue, useDerivedValue, useFrameCallback, useSharedValue } from "react-native-reanimated";
import { withAlpha } from "@/lib/colors";
import type { HouseColors } from "./houseLook";

/** A light circles its place, given as shares of the card, at up to `reach` points. `phase` sets it apart. */
type Path = { x: number; y: number; reach: number; phase: number };

/**
 * `color` is an index into `HouseColors`, and `radius` is in points. `phase` also serves as the
 * React key, so it must differ within the list; the same holds for `SPARKS`.
 */
const ORBS = [
  { x: 0.2, y: 0.18, reach: 34, phase: 0, radius: 100, color: 0, opacity: 0.35 },
  { x: 0.82, y: 0.3, reach: 40, phase: 1.3, radius: 90, color: 1, opacity: 0.3 },
  { x: 0.45, y: 0.58, reach: 46, phase: 2.6, radius: 80, color: 2, opacity: 0.28 },
  { x: 0.78, y: 0.84, reach: 30, phase: 3.9, radius: 70, color: 0, opacity: 0.24 },
  { x: 0.16, y: 0.8, reach: 36, phase: 5.2, radius: 60, color: 1, opacity: 0.2 },
] as const;

const SPARKS: Path[] = [
  { x: 0.14, y: 0.12, reach: 12, phase: 0 },
  { x: 0.86, y: 0.16, reach: 16, phase: 1 },
  { x: 0.1, y: 0.48, reach: 14, phase: 2.1 },
  { x: 0.88, y: 0.54, reach: 12, phase: 3.1 },
  { x: 0.22, y: 0.68, reach: 18, phase: 4.2 },
  { x: 0.84, y: 0.92, reach: 14, phase: 5.2 },
];

type Size = { width: number; height: number };
type Props = { size: Size; colors: HouseColors; sparkling: boolean; moving: boolean };
type LayerProps = Pick<Props, "size" | "colors"> & { elapsed: SharedValue<number> };

export function DriftingLights({ size, colors, sparkling, moving }: Props) {
  const elapsed = useSharedValue(0);
  // Adds up frame gaps instead of reading the time since the start, so a pause adds nothing and
  // the lights go on from where they stopped. The first frame has no predecessor and counts as 0.
  // The callback starts inactive, and the effect below switches it on.
  const clock = useFrameCallback((frame) => elapsed.set(elapsed.get() + (frame.timeSincePreviousFrame ?? 0)), false);
  useEffect(() => clock.setActive(moving), [clock, moving]);

  return (
    <Canvas style={StyleSheet.absoluteFill}>
      <AuroraOrbs size={size} colors={colors} elapsed={elapsed} />
      {sparkling && <Sparkles size={size} colors={colors} elapsed={elapsed} />}
    </Canvas>
  );
}

function AuroraOrbs({ size, colors, elapsed }: LayerProps) {
  return ORBS.map((orb) => (
    <Drift key={orb.phase} path={orb} size={size} elapsed={elapsed} period={10_000}>
      <Circle cx={0} cy={0} r={orb.radius} color={withAlpha(colors[orb.color], orb.opacity)}>
        <BlurMask blur={36} style="normal" />
      </Circle>
    </Drift>
  ));
}

function Sparkles({ size, colors, elapsed }: LayerProps) {
  return SPARKS.map((spark) => (
    <Drift key={spark.phase} path={spark} size={size} elapsed={elapsed} period={7000}>
      <Circle cx={0} cy={0} r={6} color={withAlpha(colors[2], 0.7)}>
        <BlurMask blur={5} style="normal" />
      </Circle>
      <Circle cx={0} cy={0} r={1.8} color="white" />
    </Drift>
  ));
}

type DriftProps = { path: Path; size: Size; elapsed: SharedValue<number>; period: number; children: ReactNode };

/**
 * Its children are drawn around the origin, and the group carries them to their place.
 */
function Drift({ path, size, elapsed, period, children }: DriftProps) {
  // For the first orb on a 300 by 400 card the centre is (60, 72). At 0 ms the sine is 0 and the
  // cosine 1, which gives (60, 106). At 2500 ms, a quarter of the 10,000 ms period, it is at (94,
  // 72). The phase counts double in the vertical part, so lights with other phases follow ellipses
  // of different shapes instead of the same circle.
  const transform = useDerivedValue(() => {
    const turn = (2 * Math.PI * elapsed.get()) / period;
    return [
      { translateX: path.x * size.width + path.reach * Math.sin(turn + path.phase) },
      { translateY: path.y * size.height + path.reach * Math.cos(turn + 2 * path.phase) },
    ];
  });
  return <Group transform={transform}>{children}</Group>;
}
