/*
 * Runs the vortex shader on a canvas that is drawn small and scaled up to fill the scene. A frame
 * callback adds up the seconds, and a derived value joins them with the touch and the portal's
 * settings as uniforms, so frames advance without React. Without a shader nothing is drawn; under
 * reduced motion time stands still, though a touch can still bend the picture.
 */
import { Canvas, Fill, Group, Shader, Skia } from "@shopify/react-native-skia";
import { useEffect, useState } from "react";
import { PixelRatio, View } from "react-native";
import {
  type SharedValue,
  useDerivedValue,
  useFrameCallback,
  useReducedMotion,
  useSharedValue,
} from "react-native-reanimated";
import { warn } from "@/lib/log";
import { hexToRgb, type Portal, vortexTime } from "./portal";
import { VORTEX_SHADER } from "./vortexShader";

/** Sixty steps for each pixel of a dense screen would heat the phone, and a glow loses nothing by being stretched. */
const PIXELS_PER_POINT = 1.25;

function buildShader() {
  try {
    const effect = Skia.RuntimeEffect.Make(VORTEX_SHADER);
    if (effect) return effect;
    warn("[portal] the vortex could not be built");
  } catch (error) {
    warn("[portal] the vortex could not be built", { error });
  }
  return null;
}

type Props = {
  portal: Portal;
  width: number;
  height: number;
  /** In fractions of the scene. */
  touch: SharedValue<{ x: number; y: number }>;
};

export function VortexCanvas({ portal, width, height, touch }: Props) {
  // Passed uncalled, so the shader is built once when the canvas mounts and not on each render.
  const [effect] = useState(buildShader);
  const still = useReducedMotion();
  const seconds = useSharedValue(0);
  const clock = useFrameCallback(({ timeSincePreviousFrame }) => {
    "worklet";
    // The first frame has no predecessor and adds nothing.
    seconds.set(seconds.get() + (timeSincePreviousFrame ?? 0) / 1000);
  }, false);
  useEffect(() => clock.setActive(effect !== null && !still), [clock, effect, still]);

  const { swings } = portal;
  // Together with iTime and uMouse below, these keys must match the uniforms that the shader
  // declares.
  const fixed = {
    iResolution: [width, height],
    uCustomColor: hexToRgb(portal.color),
    uUseCustomColor: 1,
    uSpeed: portal.speed * 0.4,
    uDirection: portal.reverse ? -1 : 1,
    uScale: portal.scale,
    uOpacity: portal.opacity,
    uMouseInteractive: portal.interactive ? 1 : 0,
  };
  const uniforms = useDerivedValue(() => ({
    ...fixed,
    iTime: vortexTime(seconds.get(), swings),
    uMouse: [touch.get().x * width, touch.get().y * height],
  }));

  if (!effect) return null;
  // At a density of 3 the stretch is 2.4: a scene 400 points wide gets a canvas of about 167
  // points, which is 500 pixels instead of 1200. The inverse scale on the group keeps the shader's
  // positions in scene points, the unit of iResolution and uMouse.
  const stretch = Math.max(1, PixelRatio.get() / PIXELS_PER_POINT);
  return (
    <View style={{ position: "absolute", transform: [{ scale: stretch }] }}>
      <Canvas style={{ width: width / stretch, height: height / stretch }}>
        <Group transform={[{ scale: 1 / stretch }]}>
          <Fill>
            <Shader source={effect} uniforms={uniforms} />
          </Fill>
        </Group>
      </Canvas>
    </View>
  );
}
