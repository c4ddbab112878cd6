/*
 * Draws the Continue button and tells the surrounding page, through ContinueShownContext, each
 * time it comes up. The announcement depends on visible alone, while a press plays the haptic and
 * then calls onContinue. Without a provider the announcement goes to a function that does nothing.
 */
import { LinearGradient } from "expo-linear-gradient";
import { use, useEffectEvent, useLayoutEffect } from "react";
import { StyleSheet, Text, View } from "react-native";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { ContinueShownContext } from "./ContinueShownContext";
import { ADVANCE_GRADIENT } from "./colors";
import { playMiniGameHaptic } from "./haptics";

type Props = { visible?: boolean; onContinue?: () => void; label?: string; centered?: boolean };

/** The control that ends a chapter. */
export function ContinueBar({ visible = true, onContinue, label = "Continuar", centered = false }: Props) {
  // The effect event calls the latest function from the context without making it a dependency, so
  // a provider that passes a new function at each render does not cause another announcement.
  const announce = useEffectEvent(use(ContinueShownContext));
  // A layout effect runs before the frame is painted, so the page can respond in the frame that
  // first shows the bar. It announces on mount if the bar is visible, and again whenever visible
  // turns from false to true.
  useLayoutEffect(() => {
    if (visible) announce();
  }, [visible]);

  // Must stay below the hooks, which React needs to run in the same order at each render, hidden
  // or not.
  if (!visible) return null;
  return (
    <View style={[styles.row, centered && styles.centered]}>
      <ScalePressable
        aria-label={label}
        pressedScale={0.96}
        onPress={() => {
          playMiniGameHaptic("next");
          onContinue?.();
        }}
        style={styles.shadow}
      >
        <LinearGradient colors={ADVANCE_GRADIENT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.pill}>
          <Text style={styles.label}>{label}</Text>
          <Text style={[styles.label, styles.arrow]}>›</Text>
        </LinearGradient>
      </ScalePressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "flex-end", pointerEvents: "box-none" },
  centered: { justifyContent: "center" },
  shadow: { borderRadius: 26, boxShadow: "0 6px 16px rgba(0,200,150,0.35)" },
  pill: { minHeight: 52, flexDirection: "row", alignItems: "center", gap: 10, paddingHorizontal: 26, borderRadius: 26 },
  label: {
    fontSize: 17,
    fontWeight: "900",
    color: "#FFFFFF",
    textShadowColor: "rgba(0,90,66,0.45)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  arrow: { marginTop: -3, fontSize: 26 },
});
