/*
 * Paints the waves of a band with Skia and moves them. One frame clock adds up milliseconds in
 * `elapsed`, and each layer derives its outline from that shared value, so no React render is
 * needed per frame. Colours serve as keys, so the waves of a band must differ in colour.
 */
import { BlurMask, Canvas, Path, Skia } from "@shopify/react-native-skia";
import { useEffect } from "react";
import { type SharedValue, useDerivedValue, useFrameCallback, useSharedValue } from "react-native-reanimated";
import { buildWave, type Wave, type WaveBandShape } from "./waveShapes";

type Props = { band: WaveBandShape; width: number; moving: boolean };

export function WavesCanvas({ band, width, moving }: Props) {
  // Time only grows: the ripple drifts at its own pace, so a phase that wrapped round would make it jump.
  const elapsed = useSharedValue(0);
  // It starts inactive and the effect below switches it. A frame without a predecessor adds 0, so
  // a paused band goes on from where it stopped.
  const clock = useFrameCallback((frame) => elapsed.set(elapsed.get() + (frame.timeSincePreviousFrame ?? 0)), false);
  useEffect(() => clock.setActive(moving), [clock, moving]);

  return (
    <Canvas style={{ width, height: band.height }}>
      {band.waves.map((wave) => (
        <WaveLayer key={wave.color} wave={wave} band={band} width={width} elapsed={elapsed} />
      ))}
    </Canvas>
  );
}

type LayerProps = { wave: Wave; band: WaveBandShape; width: number; elapsed: SharedValue<number> };

function WaveLayer({ wave, band, width, elapsed }: LayerProps) {
  const path = useDerivedValue(() => {
    // With a period of 14000, 3500 ms make a quarter turn.
    const phase = (2 * Math.PI * elapsed.get()) / wave.period;
    const builder = Skia.PathBuilder.Make();
    const outline = builder.addPoly(buildWave(wave, band, width, phase), true).detach();
    // A builder is made for every new outline, so its native memory is released at once.
    builder.dispose();
    return outline;
  });
  return (
    <Path path={path} color={wave.color}>
      <BlurMask blur={wave.blur} style="normal" />
    </Path>
  );
}
