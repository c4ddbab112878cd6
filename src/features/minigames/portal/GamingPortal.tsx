/*
 * Lays out the portal chapter in layers: the animated scene at the back, a gradient over its top
 * edge, and the texts and the way on in front. The settings are read into one portal object, from
 * which the layers take their look and wording. Touches that hit neither a control nor scrolling
 * text fall through the front layer to the scene, where they bend the vortex.
 */
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { withAlpha } from "@/lib/colors";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { PortalScene } from "./PortalScene";
import { PortalTexts } from "./PortalTexts";
import { readPortal } from "./portal";

/**
 * Shared by the shell's background and the start of the gradient, so that the fade begins in
 * exactly the colour behind it.
 */
const NIGHT = "#05070D";

export function GamingPortal({ settings, title, onNextClick }: MiniGameProps) {
  const portal = readPortal(settings, title);
  // Android's three-button bar is taller than the usual gap.
  const bottom = Math.max(34, useSafeAreaInsets().bottom);

  const handleCTA = () => {
    playMiniGameHaptic("next");
    onNextClick();
  };

  // The children are drawn in this order: a scene placed further down would cover the gradient and
  // the button.
  return (
    <MiniGameShell edgeToEdge safeBottom={false} scrollEnabled={false} backgroundColor={NIGHT}>
      <View style={styles.stage}>
        <PortalScene portal={portal} />
        {/* Without it the vortex would end in a hard line under the header. */}
        <LinearGradient colors={[NIGHT, withAlpha(NIGHT, 0)]} style={styles.fade} />
        <View style={[styles.front, { bottom }]}>
          {portal.showPresentation && <PortalTexts portal={portal} />}
          <View style={styles.wayOn}>
            {portal.showCTA ? (
              <ScalePressable aria-label={portal.ctaText} pressedScale={0.96} onPress={handleCTA} style={styles.cta}>
                <LinearGradient
                  colors={[MINI_COLORS.blue, MINI_COLORS.green]}
                  start={{ x: 0, y: 0 }}
                  end={{ x: 1, y: 1 }}
                  style={styles.ctaFace}
                >
                  <Text style={styles.label}>{portal.ctaText}</Text>
                  <Text style={[styles.label, styles.arrow]}>›</Text>
                </LinearGradient>
              </ScalePressable>
            ) : (
              // Nothing else leads out of the chapter.
              <ContinueBar centered onContinue={onNextClick} />
            )}
          </View>
        </View>
      </View>
    </MiniGameShell>
  );
}

/**
 * With box-none a layer passes touches on while its children still take them; by default the front
 * layer would cover nearly the whole stage and keep fingers from the vortex. The auto margin of
 * wayOn pushes the button to the bottom when the texts leave room.
 */
const styles = StyleSheet.create({
  stage: { flex: 1 },
  fade: { position: "absolute", top: 0, left: 0, right: 0, height: 120, pointerEvents: "none" },
  front: { position: "absolute", top: 0, left: 0, right: 0, pointerEvents: "box-none" },
  wayOn: { marginTop: "auto", paddingTop: 12, paddingHorizontal: 18, pointerEvents: "box-none" },
  cta: { borderRadius: 20, boxShadow: "0 4px 22px rgba(5,7,13,0.6)" },
  ctaFace: {
    minHeight: 58,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 10,
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 20,
  },
  label: { flexShrink: 1, fontSize: 16, fontWeight: "900", textAlign: "center", color: "#FFFFFF" },
  arrow: { flexShrink: 0, marginTop: -3, fontSize: 26 },
});
