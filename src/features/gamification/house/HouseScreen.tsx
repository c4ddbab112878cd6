/*
 * Shows the house stored in the user's data, or without one a card that leads to the house picker.
 * `HouseScreen` works out once whether anything may move and hands that down to the card and its
 * lights. In `OwnHouse` a press on the card opens the presentation over it, and in `Invitation` a
 * separate button navigates away. Both are built on `HouseCard` and share the text styles at the
 * end.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { useIsFocused } from "expo-router";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import Animated, { css, useReducedMotion } from "react-native-reanimated";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import type { House } from "@/backend/user/profileRecords";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { breathing } from "./breathing";
import { HouseNewFeature } from "./cards/HouseNewFeature";
import { HouseCard } from "./HouseCard";
import { DEFAULT_COLORS, getTextColorForBackground, houseColors } from "./houseLook";

const DEEP_BLUE = "#0B3550";

/** The user's house, or the invitation to find one. Out of view, it keeps still to spare the battery. */
export function HouseScreen({ inView }: { inView: boolean }) {
  const house = useUser().user.data.house.value;
  // `inView` comes from the parent, while focus tells whether another screen covers this one. Both
  // must hold, and the system's reduced motion setting overrules them.
  const focused = useIsFocused();
  const still = useReducedMotion();
  const moving = inView && focused && !still;
  return house ? <OwnHouse house={house} moving={moving} /> : <Invitation moving={moving} />;
}

/**
 * Colours the card by the house's theme, where a missing entry falls back to the default in the
 * same position. Text colours are chosen to contrast with the background: the default main colour
 * has a brightness of about 0.87 and the default accent about 0.69, so both get black text.
 */
function OwnHouse({ house, moving }: { house: House; moving: boolean }) {
  const [presenting, setPresenting] = useState(false);
  const theme = houseColors(house, DEFAULT_COLORS);
  const picture = getStaticUrlImg(house.houseImg?.key);
  // The gradient runs from the main colour at the top through the accent, on which the lower texts lie.
  const upper = getTextColorForBackground(theme[0]);
  const lower = getTextColorForBackground(theme[1]);

  // The open presentation also halts the card behind it, through `moving && !presenting` below.
  function present() {
    haptic("light");
    setPresenting(true);
  }

  // The presentation is mounted only while it is open. Closing it discards its page, so the next
  // opening starts on the first card again. The motto gets a text shadow only when it is white,
  // where a bright patch of the drifting lights could swallow it. Without a picture address the
  // image is left out and the texts close up.
  return (
    <>
      <HouseCard
        colors={theme}
        moving={moving && !presenting}
        action={{ label: `Explorar ${house.name ?? "tu casa"}`, onPress: present }}
      >
        <Ionicons name="bookmark" size={20} color={upper} />
        <Text style={[styles.name, { color: upper }]}>{house.name}</Text>
        <View style={[styles.divider, { backgroundColor: upper }]} />
        <Text style={[styles.title, { color: upper }, upper === "white" && styles.shaded]}>{house.moto}</Text>
        {!!picture && <Image source={picture} contentFit="contain" style={styles.picture} />}
        <Text style={[styles.description, { color: lower }]}>{house.description}</Text>
        <View style={styles.hint}>
          <Text style={[styles.hintText, { color: lower }]}>Toca para explorar</Text>
          <Ionicons name="chevron-forward" size={12} color={lower} />
        </View>
      </HouseCard>
      {presenting && <HouseNewFeature isVisible closeModal={() => setPresenting(false)} />}
    </>
  );
}

/**
 * Passes no `action`, so the card gives way under the finger but does nothing, and the inner
 * button alone opens the picker.
 */
function Invitation({ moving }: { moving: boolean }) {
  const navigate = useNavigate();
  function explore() {
    haptic("light");
    navigate.open("/house-picker");
  }

  return (
    <HouseCard colors={DEFAULT_COLORS} moving={moving}>
      <Ionicons name="home" size={72} color="rgba(255,255,255,0.6)" />
      <Text style={styles.title}>Descubre tu casa</Text>
      <Text style={styles.description}>Aquí aparecerá tu casa cuando realices la encuesta</Text>
      <Pressable role="button" aria-label="Explorar casa" onPress={explore} style={styles.explore}>
        <Animated.View style={[styles.pill, moving && motion.pulse]}>
          <Text style={styles.pillText}>Explorar casa</Text>
        </Animated.View>
      </Pressable>
    </HouseCard>
  );
}

/**
 * Runs from the pill's own style to this one and back, so a full pulse takes 3 seconds. When
 * `moving` turns false the style is dropped and the pill rests at its normal size and glow.
 */
const motion = css.create({
  pulse: {
    ...breathing,
    animationName: { to: { transform: [{ scale: 1.03 }], boxShadow: "0 0 22px rgba(255,255,255,0.9)" } },
    animationDuration: 1500,
  },
});

/**
 * `title` and `description` are dark blue by default, as the invitation uses them. `OwnHouse` puts
 * its computed colour after them in the style array, where the later entry wins.
 */
const styles = StyleSheet.create({
  name: { fontFamily: fonts.bold, fontSize: 12, letterSpacing: 3, textTransform: "uppercase" },
  divider: { width: 32, height: 2, borderRadius: 1, opacity: 0.5 },
  title: { fontFamily: fonts.bold, fontSize: 23, lineHeight: 29, textAlign: "center", color: DEEP_BLUE },
  shaded: { textShadowColor: "rgba(0,0,0,0.45)", textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 6 },
  picture: { width: 140, height: 140 },
  description: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, textAlign: "center", color: DEEP_BLUE },
  hint: { flexDirection: "row", alignItems: "center", gap: 4, opacity: 0.7 },
  hintText: { fontFamily: fonts.medium, fontSize: 12 },
  explore: { marginTop: 14 },
  pill: {
    paddingHorizontal: 30,
    paddingVertical: 14,
    borderRadius: 26,
    backgroundColor: colors.white,
    boxShadow: "0 0 10px rgba(255,255,255,0.45)",
  },
  pillText: { fontFamily: fonts.bold, fontSize: 16, color: DEEP_BLUE },
});
