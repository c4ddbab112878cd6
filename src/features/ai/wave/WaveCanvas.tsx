/*
 * Draws soft glows with a stack of glowing wave lines over them. One frame callback advances a
 * single shared motion, and each line derives its own path from that motion and the entrance, so
 * the layers stay in step without React rendering per frame.
 */
import {
  BlurMask,
  Canvas,
  Circle,
  Group,
  LinearGradient,
  Paint,
  Path,
  RadialGradient,
  Skia,
  vec,
} from "@shopify/react-native-skia";
import { useState } from "react";
import { type SharedValue, useDerivedValue, useFrameCallback, useSharedValue } from "react-native-reanimated";
import { GLOWS, GRADIENT_STOPS, WAVE_LAYERS, type WaveLayer } from "./waveLayers";
import {
  AT_REST,
  activityOf,
  buildWaveLine,
  CENTRE_Y,
  GEMINI_WAVE_HEIGHT,
  stepWave,
  type WaveMotion,
} from "./waveMotion";

const USUAL_FRAME_MS = 16;

/**
 * `level` and `entered` are shared values because worklets read them between renders.
 */
type Props = { width: number; level: SharedValue<number>; entered: SharedValue<number>; isStill: boolean };

export function WaveCanvas({ width, level, entered, isStill }: Props) {
  const motion = useSharedValue(AT_REST);
  useFrameCallback(({ timeSincePreviousFrame }) => {
    "worklet";
    const now = motion.get();
    // The first frame has no predecessor, so its elapsed time is null and a usual frame stands in.
    const next = stepWave(now, level.get(), timeSincePreviousFrame ?? USUAL_FRAME_MS, isStill);
    // Still waves that have reached their level need no redrawing.
    if (!isStill || Math.abs(activityOf(next, 1) - activityOf(now, 1)) > 0.0005) motion.set(next);
  });

  return (
    <Canvas style={{ width, height: GEMINI_WAVE_HEIGHT }}>
      <Group layer={<Paint blendMode="softLight" opacity={0.95} />}>
        {GLOWS.map(({ dx, y, radius, blur, tint, opacities }) => {
          // Also the centre of the gradient, so colour and circle stay aligned: at width 366, a
          // `dx` of -18 puts both at x 165.
          const centre = vec(width / 2 + dx, y);
          return (
            <Circle key={tint} c={centre} r={radius}>
              <RadialGradient c={centre} r={radius} colors={opacities.map((opacity) => `rgba(${tint},${opacity})`)} />
              <BlurMask blur={blur} style="normal" />
            </Circle>
          );
        })}
      </Group>
      {WAVE_LAYERS.map((layer) => (
        <WaveLine key={layer.stroke} layer={layer} width={width} motion={motion} entered={entered} />
      ))}
    </Canvas>
  );
}

type LineProps = Pick<Props, "width" | "entered"> & { layer: WaveLayer; motion: SharedValue<WaveMotion> };

function WaveLine({ layer, width, motion, entered }: LineProps) {
  const { shape, stroke, glow, opacity, blend, colors } = layer;
  // Made once per line and reused on each redraw.
  const [builder] = useState(() => Skia.PathBuilder.Make());
  // Reading `motion` and `entered` here makes the path follow both, so still waves also redraw
  // during the entrance.
  const path = useDerivedValue(() => {
    const now = motion.get();
    buildWaveLine(builder, shape, width, now.time, activityOf(now, entered.get()));
    return builder.detach();
  });
  // Shared by two strokes: a wide blurred one, then a sharp core at 26 % of its width, such as
  // 13.52 for a stroke of 52.
  const line = { path, style: "stroke", strokeCap: "round", strokeJoin: "round" } as const;
  const gradient = (
    <LinearGradient start={vec(0, CENTRE_Y)} end={vec(width, CENTRE_Y)} colors={colors} positions={GRADIENT_STOPS} />
  );

  // The layer applies blend and opacity to both strokes as one picture.
  return (
    <Group layer={<Paint blendMode={blend} opacity={opacity} />}>
      <Path {...line} strokeWidth={stroke}>
        {gradient}
        <BlurMask blur={glow} style="normal" />
      </Path>
      <Path {...line} strokeWidth={Math.max(2, 0.26 * stroke)}>
        {gradient}
      </Path>
    </Group>
  );
}
