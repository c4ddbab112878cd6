/*
 * Lays out the audio panel from its props alone: a blurred copy of the picture under a dark veil,
 * then the heading, the timeline and the transport row with the speed button. It keeps no state,
 * so presses and seeks go out through the callbacks and come back as new props.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { TransportControls, type TransportProps } from "../player/TransportControls";
import { AudioTimeline } from "./AudioTimeline";
import { SpeedButton } from "./SpeedButton";

/**
 * Without an image the backdrop is the plain raised colour and the artwork shows its microphone
 * icon. A missing title or subtitle leaves its text empty.
 */
export type AudioDetails = { image?: string | null; title?: string | null; subtitle?: string | null };

type Props = AudioDetails &
  TransportProps & {
    /** Both in seconds. */
    currentTime: number;
    /**
     * 0 until the length is known; the timeline then gives its slider a range of 1.
     */
    duration: number;
    speed: number;
    /**
     * Called when a slide completes, not while the knob is moving.
     */
    onSeekTo: (seconds: number) => void;
    /**
     * Gets the picked rate, even when it is the current one.
     */
    onSpeedChange: (rate: number) => void;
  };

/**
 * The order of the children decides what covers what: the backdrop comes before the veil and lies
 * under it, and the artwork's picture comes after the icon, which stays visible until the picture
 * has loaded.
 */
export function AudioPlayerView(props: Props) {
  const { image, title, subtitle } = props;
  return (
    <View style={styles.panel}>
      {image ? <Image source={image} blurRadius={40} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
      <View style={styles.veil}>
        <View style={styles.heading}>
          <View style={styles.artwork}>
            <Ionicons name="mic" size={32} color={colors.textMuted} />
            {image ? <Image source={image} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
          </View>
          <View style={styles.details}>
            <Text numberOfLines={2} maxFontSizeMultiplier={MEASURED} style={textStyles.strong}>
              {title}
            </Text>
            <Text numberOfLines={1} maxFontSizeMultiplier={MEASURED} style={textStyles.caption}>
              {subtitle}
            </Text>
            <View style={styles.badge}>
              <Ionicons name="headset" size={11} color={colors.mint} />
              <Text maxFontSizeMultiplier={MEASURED} style={styles.badgeText}>
                Modo audio
              </Text>
            </View>
          </View>
        </View>
        <AudioTimeline currentTime={props.currentTime} duration={props.duration} onSeekTo={props.onSeekTo} />
        <TransportControls
          isPlaying={props.isPlaying}
          onPlayPause={props.onPlayPause}
          onSeekBackward={props.onSeekBackward}
          onSeekForward={props.onSeekForward}
        >
          <SpeedButton speed={props.speed} onSpeedChange={props.onSpeedChange} />
        </TransportControls>
      </View>
    </View>
  );
}

/**
 * `space-evenly` in `veil` spreads the three rows over whatever height the parent gives the panel.
 */
const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: colors.raised },
  veil: { flex: 1, justifyContent: "space-evenly", paddingHorizontal: 14, backgroundColor: "rgba(0,0,0,0.6)" },
  heading: { flexDirection: "row", alignItems: "center", gap: 14, paddingHorizontal: 7 },
  artwork: {
    width: 80,
    height: 80,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: colors.raised,
  },
  details: { flex: 1, alignItems: "flex-start", gap: 3 },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: "rgba(0,255,209,0.14)",
  },
  badgeText: { fontFamily: fonts.medium, fontSize: 10, color: colors.mint },
});
