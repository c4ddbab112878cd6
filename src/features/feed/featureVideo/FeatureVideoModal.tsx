/*
 * Shows a looping demo video between a headline and a benefit line. The title selects the copy and
 * an accent colour, which also tints the frame's glow and the spinner. The modal creates the
 * player from the checked address, hands it to the reconnect hook and pauses it on closing; the
 * inner frame starts playback and follows the player's status.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useEvent } from "expo";
import { GlassView, isLiquidGlassAvailable } from "expo-glass-effect";
import { type VideoPlayer, VideoView } from "expo-video";
import { useEffect } from "react";
import { ActivityIndicator, Pressable, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import Animated, { css, cubicBezier, FadeIn, FadeInDown, FadeOut } from "react-native-reanimated";
import { useReconnect } from "@/features/media/player/useReconnect";
import { withAlpha } from "@/lib/colors";
import { safeWebAddress } from "@/lib/safeAddress";
import { useNavigate } from "@/navigation/useNavigate";
import { playVideo } from "@/platform/playVideo";
import { useVideo } from "@/platform/useVideo";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED } from "@/ui/theme/text";
import { featureCopy } from "../notebookFeatures";
import { frameSize } from "./frameSize";

/**
 * Evaluated once, when the module loads. Both the sheet and the close button choose their look by
 * it: without glass they paint their own background.
 */
const GLASS = isLiquidGlassAvailable();

/**
 * Either prop may be missing. The hooks still run in that case, because their order must be the
 * same in every render.
 */
export function FeatureVideoModal({ url, title }: { url?: string; title?: string }) {
  const navigate = useNavigate();
  const { accent, eyebrow, headline, benefit } = featureCopy(title);
  const source = safeWebAddress(url);
  const player = useVideo(source, (created) => {
    created.loop = true;
  });
  useReconnect(player, source);

  // Pauses before going back: the screen can stay mounted during its closing transition, and the
  // loop would play on meanwhile.
  function close() {
    player.pause();
    navigate.back();
  }

  // The entrances are staggered: close button at 80 ms, headline at 120, video frame at 220 and
  // benefit at 460. The close button is absolutely placed and last in the tree, so it lies above
  // the rest.
  return (
    <View style={[styles.sheet, !GLASS && styles.plainSheet]}>
      <Animated.View entering={FadeInDown.delay(120).duration(440)} style={styles.top}>
        <View style={styles.eyebrowRow}>
          <View style={[styles.square, { backgroundColor: accent }]} />
          <Text style={[styles.eyebrow, { color: accent }]}>{eyebrow}</Text>
        </View>
        <Text role="heading" maxFontSizeMultiplier={MEASURED} style={styles.headline}>
          {headline}
        </Text>
      </Animated.View>
      <VideoFrame player={player} accent={accent} />
      <Animated.View entering={FadeIn.delay(460).duration(400)} style={styles.bottom}>
        <Text maxFontSizeMultiplier={MEASURED} style={styles.benefit}>
          {benefit}
        </Text>
      </Animated.View>
      <Animated.View entering={FadeIn.delay(80).duration(320)} style={styles.corner}>
        <Pressable
          role="button"
          aria-label="Cerrar"
          hitSlop={14}
          onPress={close}
          style={({ pressed }) => !GLASS && [styles.plainDisc, pressed && styles.pressed]}
        >
          <GlassView isInteractive style={styles.disc}>
            <Ionicons name="close" size={17} color={colors.white} />
          </GlassView>
        </Pressable>
      </Animated.View>
    </View>
  );
}

/**
 * The event state starts from the player's present status, so a player that is already ready shows
 * no spinner at first. In every other status, an error included, the spinner lies over the video.
 */
function VideoFrame({ player, accent }: { player: VideoPlayer; accent: string }) {
  const size = frameSize(useWindowDimensions());
  const { status } = useEvent(player, "statusChange", { status: player.status });
  const boxShadow = `0 18px 48px ${withAlpha(accent, 0.22)}, 0 36px 90px rgba(0,0,0,0.55)`;

  // In a browser the player has nothing to play on until its view is mounted.
  useEffect(() => void playVideo(player), [player]);

  // The frame clips the video to its rounded corners, and the tinted layer beneath shows until
  // there is a picture. On Android a texture view is drawn within the view hierarchy, so it
  // follows that clipping and the arrival scale. The outline comes last to stay visible above the
  // video.
  return (
    <View style={styles.stage}>
      <Animated.View style={[styles.frame, size, { boxShadow }, motion.arrive]}>
        <View style={[StyleSheet.absoluteFill, { backgroundColor: withAlpha(accent, 0.08) }]} />
        <VideoView
          player={player}
          contentFit="cover"
          nativeControls={false}
          allowsPictureInPicture={false}
          surfaceType="textureView"
          playsInline
          style={size}
        />
        {status !== "readyToPlay" && (
          <Animated.View exiting={FadeOut.duration(280)} style={[StyleSheet.absoluteFill, styles.stage]}>
            <ActivityIndicator aria-label="Cargando" color={accent} />
          </Animated.View>
        )}
        <View style={styles.outline} />
      </Animated.View>
    </View>
  );
}

/**
 * The lists pair up by position: the fade lasts 440 ms and the scaling 560, both after 220. Only
 * starting keyframes are given, so each animation ends at the view's own style. The backwards fill
 * applies the start during the delay; without it the frame would appear at once, then vanish and
 * fade in.
 */
const motion = css.create({
  arrive: {
    animationName: [{ from: { opacity: 0 } }, { from: { transform: [{ scale: 0.94 }] } }],
    animationDuration: [440, 560],
    animationDelay: 220,
    animationTimingFunction: [cubicBezier(0.33, 1, 0.68, 1), cubicBezier(0.25, 1, 0.5, 1)],
    animationFillMode: "backwards",
  },
});

/**
 * The plain disc wraps the 36-wide glass disc in a border of 1, so it is 38 across and needs a
 * radius of 19.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  plainSheet: { backgroundColor: colors.ink },
  top: { gap: 10, paddingTop: 26, paddingHorizontal: 26 },
  eyebrowRow: { flexDirection: "row", alignItems: "center", gap: 8 },
  square: { width: 8, height: 8, borderRadius: 2 },
  eyebrow: { fontFamily: fonts.bold, fontSize: 11, letterSpacing: 1.8 },
  headline: { color: "#f5f5f7", fontFamily: fonts.bold, fontSize: 30, lineHeight: 34, letterSpacing: -0.85 },
  stage: { flex: 1, alignItems: "center", justifyContent: "center" },
  frame: { overflow: "hidden", borderRadius: 30, borderCurve: "continuous", backgroundColor: "#070708" },
  outline: { position: "absolute", inset: 0, borderWidth: 1, borderRadius: 30, borderColor: colors.hairline },
  bottom: { alignItems: "center", paddingHorizontal: 32, paddingBottom: 26 },
  benefit: {
    maxWidth: 320,
    color: colors.textMuted,
    fontFamily: fonts.light,
    fontSize: 13,
    lineHeight: 18,
    textAlign: "center",
  },
  corner: { position: "absolute", top: 16, right: 16 },
  disc: { width: 36, height: 36, alignItems: "center", justifyContent: "center", borderRadius: 18 },
  plainDisc: {
    borderWidth: 1,
    borderRadius: 19,
    borderColor: "rgba(255,255,255,0.1)",
    backgroundColor: "rgba(40,40,44,0.7)",
  },
  pressed: { opacity: 0.6 },
});
