/*
 * Hides a card under a layer that a finger can rub away. The pan gesture feeds its points to a
 * scratcher, which reports back the erased path, the percentage and the moment to reveal. The path
 * goes to the canvas through a shared value, while the percentage is React state and drives the
 * badge. A plain grey view stands in wherever the canvas can't cover the card yet.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { useSharedValue } from "react-native-reanimated";
import { usePicture } from "@/features/interactive-kit/pictures/usePicture";
import { lazySkia } from "@/platform/lazySkia";
import { fonts } from "@/ui/theme/fonts";
import { createScratcher } from "./createScratcher";

const COVER_GREY = "#AEB7C5";
/**
 * A path that moves but draws no line, so nothing is erased before the first touch.
 */
const NOTHING_ERASED = "M 0 0";
const UNCOVER = [{ name: "activate", label: "Descubrir" }];

function PlainCover() {
  return <View style={styles.plain} />;
}

const CoverCanvas = lazySkia(() => import("./CoverCanvas").then((module) => module.CoverCanvas), PlainCover);

type Props = { uri: string; size: { width: number; height: number } | undefined; onReveal: () => void };

/** What lies over the hidden layer. A card that changes its size starts over. */
export function Cover({ uri, size, onReveal }: Props) {
  // The size is unknown until the card has been laid out, and the secret must be covered in the
  // meantime.
  if (!size) return <PlainCover />;
  return (
    <ScratchSurface
      key={`${size.width} ${size.height}`}
      uri={uri}
      width={size.width}
      height={size.height}
      onReveal={onReveal}
    />
  );
}

function ScratchSurface({ uri, width, height, onReveal }: Omit<Props, "size"> & { width: number; height: number }) {
  const { image } = usePicture(uri);
  // Made once per mount for one width and height. This is why the parent puts both in the key: a
  // new size needs a new scratcher.
  const [scratch] = useState(() => createScratcher(width, height));
  // Null until the first touch.
  const [percent, setPercent] = useState<number | null>(null);
  const erased = useSharedValue(NOTHING_ERASED);

  // Passed along with each point and not stored in the scratcher, so a touch reaches the callbacks
  // of the latest render.
  const listeners = { onPath: (path: string) => erased.set(path), onPercent: setPercent, onReveal };
  // With a minimum distance of 0 the rub doesn't wait for the finger to travel. The callbacks set
  // React state and call plain functions, so they must run on the JS thread.
  const rub = Gesture.Pan()
    .minDistance(0)
    .maxPointers(1)
    .runOnJS(true)
    .onBegin((point) => scratch(point, "down", listeners))
    .onUpdate((point) => scratch(point, "move", listeners));

  // Null and 0 both hide the badge, but only null keeps the plain cover below the canvas. Left
  // there after the first touch, it would show through the rubbed parts in place of the secret.
  return (
    <GestureDetector gesture={rub}>
      <View
        accessible
        role="img"
        aria-label="Tarjeta para rascar"
        // Nobody can rub a card that a screen reader has under its finger. iOS reports a double tap as the one.
        onAccessibilityTap={onReveal}
        accessibilityActions={UNCOVER}
        onAccessibilityAction={onReveal}
        style={StyleSheet.absoluteFill}
      >
        {/* A canvas is clear until its first frame, which would give the secret away. */}
        {percent === null && <PlainCover />}
        <CoverCanvas width={width} height={height} color={COVER_GREY} image={image} erased={erased} />
        {percent ? (
          <View style={styles.middle}>
            <Text style={styles.percent}>{percent}%</Text>
          </View>
        ) : null}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  plain: { ...StyleSheet.absoluteFill, backgroundColor: COVER_GREY },
  middle: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center", pointerEvents: "none" },
  percent: {
    overflow: "hidden",
    paddingHorizontal: 18,
    paddingVertical: 4,
    borderRadius: 24,
    backgroundColor: "rgba(11,16,32,0.55)",
    fontFamily: fonts.overlockBlack,
    fontSize: 34,
    color: "#FFFFFF",
  },
});
