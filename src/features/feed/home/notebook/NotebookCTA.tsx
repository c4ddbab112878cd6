/*
 * Invites the user to the study notebooks with a card that has two faces. Visitors without a
 * profile see a pitch with the animated hero and the feature demos, and its button leads to
 * sign-in; everyone else sees a short reminder whose button opens the notebooks tab. The session
 * decides the face, a table supplies the wording and the route, and the parts enter one after
 * another unless low power mode is on.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, FadeInDown } from "react-native-reanimated";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { NOTEBOOK_FEATURES, TEAL } from "../../notebookFeatures";
import { AnimatedHero } from "./AnimatedHero";
import { FeatureChip } from "./FeatureChip";

/**
 * Both entries carry the same keys, so the card can read either without checks. The title joins
 * its first two parts on one line, the second in the accent colour, and puts the third on a new
 * line: "Un tutor IA", then "por cuaderno".
 */
const STATES = {
  guest: {
    eyebrow: "NUEVO EN OZMI",
    titleA: "Un tutor ",
    titleB: "IA",
    titleC: "por cuaderno",
    subtitle:
      "Chat que cita guías, flashcards automáticas e infografías — todo dentro de un cuaderno por cada área que estudies.",
    cta: "Crear cuenta gratis",
    route: SIGN_IN,
  },
  owner: {
    eyebrow: "TUS CUADERNOS",
    titleA: "Continúa ",
    titleB: "donde",
    titleC: "lo dejaste",
    subtitle: "Retoma tus chats, flashcards e infografías al instante.",
    cta: "Abrir mis cuadernos",
    route: "/(tabs)/ai" as const,
  },
};

export function NotebookCTA({ lowPowerMode = false }: { lowPowerMode?: boolean }) {
  const navigate = useNavigate();
  // Exactly one status marks a guest. Any other value, also one added later, gets the owner's
  // wording and route.
  const guest = useUser().profileStatus === "none";
  const state = guest ? STATES.guest : STATES.owner;
  // Dark text for the guest's solid teal button, white for the owner's translucent one. It has to
  // change together with the button styles below.
  const ink = guest ? colors.ink : colors.white;
  // Builds an entrance from a delay and a duration in milliseconds. Undefined means no entrance,
  // so in low power mode the views appear at once.
  const enter = (preset: typeof FadeIn | typeof FadeInDown, delay: number, duration: number) =>
    lowPowerMode ? undefined : preset.delay(delay).duration(duration);

  // The delays set the order: heading, hero at 120, subtitle at 200, chips from 320 in steps of
  // 55, button at 380. The third chip thus starts at 430, after the button. Entrances play on
  // mounting, so if the status changes while the card is visible, the shared parts swap their
  // texts without replaying them.
  return (
    <LinearGradient
      colors={["rgba(255,255,255,0.09)", "rgba(255,255,255,0.02)"]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.card}
    >
      <View style={styles.highlight} />
      <Animated.View entering={enter(FadeIn, 0, 360)}>
        <Text style={styles.eyebrow}>{state.eyebrow}</Text>
        <Text role="heading" style={styles.title}>
          {state.titleA}
          <Text style={styles.accent}>{state.titleB}</Text>
          {`\n${state.titleC}`}
        </Text>
      </Animated.View>
      {guest && (
        <Animated.View entering={enter(FadeInDown, 120, 460)}>
          <AnimatedHero lowPowerMode={lowPowerMode} />
        </Animated.View>
      )}
      <Animated.View entering={enter(FadeIn, 200, 400)}>
        <Text style={styles.subtitle}>{state.subtitle}</Text>
      </Animated.View>
      {guest && (
        <View>
          <Text style={styles.hint}>Toca cualquiera para ver cómo funciona</Text>
          <View style={styles.chips}>
            {NOTEBOOK_FEATURES.map((feature, index) => (
              <Animated.View key={feature.label} entering={enter(FadeIn, 320 + 55 * index, 300)} style={styles.chip}>
                <FeatureChip feature={feature} />
              </Animated.View>
            ))}
          </View>
        </View>
      )}
      <Animated.View entering={enter(FadeInDown, 380, 360)}>
        <ScalePressable
          aria-label={state.cta}
          pressedScale={0.985}
          pressedOpacity={0.9}
          onPress={() => navigate.open(state.route)}
          style={[styles.button, guest ? styles.solid : styles.quiet]}
        >
          <Text style={[styles.buttonText, { color: ink }]}>{state.cta}</Text>
          <Ionicons name="arrow-forward" size={18} color={ink} />
        </ScalePressable>
      </Animated.View>
    </LinearGradient>
  );
}

/**
 * The negative margin of the chip row takes back 10 of the card's 20 points of padding on both
 * sides, which leaves more width for the labels. The card clips its overflow, so the margin must
 * not exceed that padding.
 */
const styles = StyleSheet.create({
  card: {
    gap: 16,
    overflow: "hidden",
    marginHorizontal: 20,
    marginVertical: 14,
    padding: 20,
    borderWidth: 1,
    borderRadius: 26,
    borderColor: colors.hairline,
  },
  highlight: { position: "absolute", top: 0, left: 26, right: 26, height: 1, backgroundColor: "rgba(255,255,255,0.2)" },
  eyebrow: { marginBottom: 8, color: TEAL, fontFamily: fonts.bold, fontSize: 10.5, letterSpacing: 2 },
  title: { color: colors.white, fontFamily: fonts.bold, fontSize: 26, lineHeight: 30, letterSpacing: -0.6 },
  accent: { color: TEAL },
  subtitle: { color: "rgba(255,255,255,0.68)", fontFamily: fonts.light, fontSize: 13.5, lineHeight: 19 },
  hint: {
    marginBottom: 12,
    color: "rgba(255,255,255,0.45)",
    fontFamily: fonts.medium,
    fontSize: 9,
    letterSpacing: 0.8,
    textTransform: "uppercase",
  },
  chips: { flexDirection: "row", marginHorizontal: -10 },
  chip: { flex: 1 },
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 6,
  },
  solid: { minHeight: 52, borderRadius: 16, backgroundColor: TEAL, boxShadow: `0 8px 24px ${TEAL}40` },
  quiet: {
    minHeight: 46,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: "rgba(255,255,255,0.07)",
  },
  buttonText: { flexShrink: 1, fontFamily: fonts.bold, fontSize: 15 },
});
