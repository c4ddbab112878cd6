/*
 * Shows the introduction as a carousel of slides, with the title, the text and the button above
 * it. The index of the current slide is the only state: the carousel sets it, and the texts, the
 * dots and the button's label follow from it. Either label of the button leads out the same way,
 * by marking the tutorial as finished and going back to the home screen.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { Carousel, type CarouselPanGesture } from "react-native-reanimated-carousel";
import { SafeAreaView, useSafeAreaInsets } from "react-native-safe-area-context";
import { HOME } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { finishTutorial } from "./firstLaunch";
import { SLIDES } from "./slides";

/**
 * The slide in front keeps its full size and its neighbours shrink to 0.9, so on a window 400 wide
 * they are drawn 360 wide.
 */
const PARALLAX = { type: "parallax", scale: 1, adjacentScale: 0.9, offset: 50 } as const;

/** With large text the page scrolls, so a swipe up or down is not the carousel's. */
const sideways = (swipe: CarouselPanGesture) => void swipe.activeOffsetX([-10, 10]).failOffsetY([-20, 20]);

export function TutorialScreen() {
  const navigate = useNavigate();
  const { width, height } = useWindowDimensions();
  // SafeAreaView already pads the top by this inset, so it is taken off before the upper part gets
  // its share. With a height of 844 and an inset of 44, that part is at least 800 * 0.3 = 240, the
  // dots take 62 and the carousel 844 * 0.55 = 464, which makes 766 and fits without scrolling.
  const { top } = useSafeAreaInsets();
  // Changes when the carousel settles on a slide, not during the drag, so title, text, dots and
  // label switch together.
  const [current, setCurrent] = useState(0);
  const isLast = current === SLIDES.length - 1;
  const label = isLast ? "Continuar" : "Omitir";

  // Skipping counts as finishing. The call comes before the navigation because it sets its flag at
  // once, without waiting for the store, so isFirstLaunch already answers false when the home
  // screen comes up.
  function leave() {
    finishTutorial();
    navigate.backTo(HOME);
  }

  // The dots are grouped into one accessible image, read as "Página 1 de 4" for index 0, instead
  // of four nameless views. They use the slide titles as keys, so no two slides may share a title.
  return (
    <SafeAreaView edges={["top"]} style={styles.screen}>
      <ScrollView alwaysBounceVertical={false}>
        <View style={[styles.upper, { minHeight: (height - top) * 0.3 }]}>
          <Text role="heading" style={[textStyles.title, styles.title]}>
            {SLIDES[current]?.title}
          </Text>
          <Text style={[textStyles.body, styles.text]}>{SLIDES[current]?.text}</Text>
          <Pressable
            role="button"
            aria-label={label}
            onPress={leave}
            style={({ pressed }) => [styles.button, isLast && styles.lastButton, pressed && styles.pressed]}
          >
            <Text style={[textStyles.strong, styles.label]}>{label}</Text>
            <Ionicons name="arrow-forward" size={16} color={colors.black} />
          </Pressable>
        </View>
        <View accessible role="img" aria-label={`Página ${current + 1} de ${SLIDES.length}`} style={styles.dots}>
          {SLIDES.map(({ title }, index) => (
            <View key={title} style={[styles.dot, index !== current && styles.otherDot]} />
          ))}
        </View>
        <Carousel
          data={SLIDES}
          loop={false}
          layout={PARALLAX}
          itemSize={width}
          style={{ width, height: height * 0.55 }}
          onSnapToItem={setCurrent}
          onConfigurePanGesture={sideways}
          renderItem={({ item }) => (
            <View style={styles.slide}>
              <Image
                source={item.picture}
                contentFit="contain"
                style={[styles.picture, { width: Math.round(width * 0.7) }]}
              />
            </View>
          )}
        />
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * The other dots shrink by a transform, which leaves their layout box at 10: they are drawn 6
 * wide, and the row does not shift when the current one changes.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  upper: { alignItems: "center", justifyContent: "flex-end", gap: 12, paddingHorizontal: 24, paddingTop: 16 },
  title: { fontSize: 26, textAlign: "center" },
  // Room for three lines, so that the title stays put from slide to slide.
  text: { minHeight: 66, fontSize: 16, lineHeight: 22, textAlign: "center" },
  button: {
    minWidth: "50%",
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  lastButton: { backgroundColor: colors.mint },
  pressed: { opacity: 0.5 },
  label: { color: colors.black },
  dots: {
    flexDirection: "row",
    justifyContent: "center",
    gap: 8,
    paddingVertical: 26,
    backgroundColor: "rgba(0,0,0,0.75)",
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: "rgba(255,255,255,0.92)" },
  otherDot: { backgroundColor: "rgba(255,255,255,0.4)", transform: [{ scale: 0.6 }] },
  // Out of the pointer's reach, or a mouse would drag the picture instead of the carousel.
  slide: { flex: 1, alignItems: "center", pointerEvents: "none" },
  picture: { height: "100%", borderRadius: 20 },
});
