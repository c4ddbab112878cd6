/*
 * Shows a program as a large picture banner that reacts to touch and opens the program's page.
 * Touching the main area sets one pressed flag, which drives the colours, the zoom of the picture,
 * the extra light effects and the animated styles from the motion hook. The button in the corner
 * is a second way to the same page. A separate loaded flag keeps a grey gradient over the picture
 * until it has arrived.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import Animated from "react-native-reanimated";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED } from "@/ui/theme/text";
import { BreathingCircles, PressEffects, usePressMotion } from "./bannerMotion";

const BANNER_COLORS = {
  base: "#0b2a5b",
  overlay: ["rgba(17,54,128,0.96)", "rgba(13,148,136,0.5)", "rgba(30,64,175,0.85)"],
  placeholder: ["#374151", "#4b5563", "#374151"],
  pressedTitle: "#a5f3fc",
  pressedSubtitle: "#bbf7d0",
} as const;

/**
 * Spread into the gradients that cover the banner from left to right. A style passed after the
 * spread replaces this one entirely, so it must include the absolute fill again, as the overlay
 * does.
 */
const ACROSS = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, style: StyleSheet.absoluteFill };

type Props = {
  /** The storage key of the picture. */
  img: string;
  title: string;
  subtitle: string;
  description: string;
  headerText: string;
  /** The program's id. */
  url: string;
};

export function DiplomadoBanner({ img, title, subtitle, description, headerText, url }: Props) {
  const navigate = useNavigate();
  // Set by the picture's load event alone. If the picture never loads, the grey gradient stays and
  // the texts remain readable on top of it.
  const [loaded, setLoaded] = useState(false);
  const [pressed, setPressed] = useState(false);
  // Returns three animated styles, for the banner, its texts and its button. They run towards the
  // pressed or resting state whenever the flag changes.
  const motion = usePressMotion(pressed);
  // Colours both the title and the background of the corner button, so the two light up together.
  const bright = pressed ? BANNER_COLORS.pressedTitle : "white";

  function open() {
    // Without an id there is no page to open, so the tap ends here, before the vibration that
    // would announce a navigation.
    if (!url) return;
    haptic("light");
    navigate.open(productRoute("Master", url));
  }

  // Later siblings are drawn above earlier ones, so this order matters: picture, tint, press
  // effects, grey placeholder, circles, then the touch area with the texts. The corner button
  // comes last and lies beside the touch area, not inside it, so a tap on it opens the page
  // without setting the pressed flag.
  return (
    <Animated.View style={[styles.banner, motion.banner]}>
      <Image
        source={getStaticUrlImg(img) || null}
        onLoad={() => setLoaded(true)}
        style={[StyleSheet.absoluteFill, pressed && styles.zoomed]}
      />
      <LinearGradient
        {...ACROSS}
        colors={BANNER_COLORS.overlay}
        style={[ACROSS.style, { opacity: pressed ? 0.9 : 0.8 }]}
      />
      {pressed && <PressEffects />}
      {!loaded && <LinearGradient {...ACROSS} colors={BANNER_COLORS.placeholder} />}
      <BreathingCircles />
      <Pressable
        role="link"
        aria-label={title}
        onPress={open}
        onPressIn={() => {
          // Felt as soon as the finger lands. A completed tap adds the light vibration from the
          // open function, while a touch that slides away and is cancelled gives this one alone.
          haptic("success");
          setPressed(true);
        }}
        onPressOut={() => setPressed(false)}
        style={styles.fill}
      >
        <Animated.View style={[styles.content, motion.content]}>
          <View style={styles.chip}>
            <Text maxFontSizeMultiplier={MEASURED} style={styles.chipText}>
              {headerText}
            </Text>
          </View>
          <Text numberOfLines={2} adjustsFontSizeToFit style={[styles.shadowed, styles.title, { color: bright }]}>
            {title}
          </Text>
          <Text numberOfLines={1} style={[styles.shadowed, styles.subtitle, pressed && styles.pressedSubtitle]}>
            {subtitle}
          </Text>
          <Text numberOfLines={2} style={[styles.shadowed, styles.description]}>
            {description}
          </Text>
        </Animated.View>
      </Pressable>
      <Animated.View style={[styles.corner, motion.button]}>
        <Pressable
          role="button"
          aria-label="CONOCE MÁS"
          hitSlop={8}
          onPress={open}
          style={[styles.button, { backgroundColor: bright }]}
        >
          <Text maxFontSizeMultiplier={MEASURED} style={styles.buttonText}>
            CONOCE MÁS
          </Text>
          <Ionicons name="chevron-forward" size={12} color={BANNER_COLORS.base} />
        </Pressable>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The hidden overflow is needed to clip what reaches past the rounded edges: the picture at 1.1
 * times its size, the sweep of light and the circles that hang over the border.
 */
const styles = StyleSheet.create({
  banner: {
    minHeight: 200,
    overflow: "hidden",
    marginHorizontal: 20,
    marginVertical: 16,
    borderRadius: 20,
    backgroundColor: BANNER_COLORS.base,
  },
  zoomed: { transform: [{ scale: 1.1 }] },
  fill: { flex: 1 },
  content: { padding: 18 },
  chip: {
    alignSelf: "flex-start",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 12,
    borderColor: "rgba(255,255,255,0.35)",
    backgroundColor: "rgba(0,0,0,0.5)",
  },
  chipText: { color: "white", fontFamily: fonts.plex, fontSize: 8, letterSpacing: 2, textTransform: "uppercase" },
  shadowed: {
    color: "white",
    textShadowColor: "rgba(0,0,0,0.45)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  // The padding keeps the accents of the capitals, which rise above so tight a line.
  title: {
    marginTop: 7,
    paddingTop: 8,
    fontFamily: fonts.antonio,
    fontSize: 28,
    lineHeight: 31,
    textTransform: "uppercase",
  },
  subtitle: { marginTop: 12, fontFamily: fonts.bold, fontSize: 12 },
  pressedSubtitle: { color: BANNER_COLORS.pressedSubtitle },
  description: { marginTop: 4, color: "rgba(255,255,255,0.9)", fontSize: 10, lineHeight: 14 },
  corner: { position: "absolute", top: 12, right: 12 },
  button: {
    flexDirection: "row",
    alignItems: "center",
    gap: 2,
    paddingLeft: 12,
    paddingRight: 8,
    paddingVertical: 7,
    borderRadius: 16,
  },
  buttonText: { color: BANNER_COLORS.base, fontFamily: fonts.bold, fontSize: 10 },
});
