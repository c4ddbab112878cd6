/*
 * Lays out a scrolling showcase: a hero, three sections with canned demos, a teaser for notebooks
 * and a button that leads to the profile route. The page owns one shared value, the scroll offset,
 * which its scroll handler writes and the hero reads to fade away. The demos take no props and run
 * on their own, so sections can be moved without wiring anything up.
 */
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, useAnimatedScrollHandler, useSharedValue } from "react-native-reanimated";
import { PROFILE } from "@/navigation/routes";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { useNavigate } from "@/navigation/useNavigate";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useTopPadding } from "../hub/useTopPadding";
import { Icon, type IconName } from "../Icon";
import { aiCard, aiColors, overline } from "../look";
import { ChatDemo } from "./ChatDemo";
import { Hero } from "./Hero";
import { PatientDemo } from "./PatientDemo";
import { StudioDemo } from "./StudioDemo";

/**
 * Each emoji is also the key of its tile, so the entries must differ from one another.
 */
const NOTEBOOK_EMOJIS = ["🫀", "🧠", "🦴", "💊"];

/** What a guest sees of the AI tab. It sends nothing and reads nothing. */
export function AIDemo() {
  const navigate = useNavigate();
  const marginTop = useTopPadding();
  // A shared value instead of state, so scrolling drives the hero's animation without rendering
  // the page again for each event.
  const scrollOffset = useSharedValue(0);
  // Runs as a worklet and therefore needs the Animated version of ScrollView; a plain one would
  // not accept this handler.
  const onScroll = useAnimatedScrollHandler((event) => scrollOffset.set(event.contentOffset.y));

  // The throttle of 16 ms asks for about one scroll event per frame at 60 frames a second, which
  // keeps the hero's fade smooth. The top padding is a margin on the scroll view itself, so
  // content is clipped below that strip instead of sliding through it.
  return (
    <Animated.ScrollView
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      style={{ marginTop }}
      contentContainerStyle={styles.page}
    >
      <Hero scrollOffset={scrollOffset} />
      <View style={styles.section}>
        <SectionTag icon="chat-processing-outline" label="CHAT IA" delay={600} />
        <Animated.Text entering={FadeIn.delay(650).duration(400)} style={styles.headline}>
          {"Pregunta lo que sea.\nRecibe respuestas con referencias."}
        </Animated.Text>
        <ChatDemo />
      </View>
      <View style={styles.section}>
        <SectionTag icon="auto-fix" label="STUDIO" />
        <Text style={styles.headline}>{"Convierte tus apuntes en\nmaterial de estudio."}</Text>
        <StudioDemo />
      </View>
      <View style={styles.section}>
        <SectionTag icon="account-heart-outline" label="PACIENTE VIRTUAL" />
        <Text style={styles.headline}>{"Entrena tu razonamiento\nclínico con casos simulados."}</Text>
        <PatientDemo />
      </View>
      <NotebookTeaser />
      <ScalePressable
        aria-label="Comenzar"
        pressedScale={0.98}
        pressedOpacity={0.8}
        onPress={() => navigate.open(PROFILE)}
        style={styles.start}
      >
        <Text style={[textStyles.strong, styles.startText]}>{"Comenzar "}</Text>
        <Icon name="arrow-right" size={18} color={colors.black} />
      </ScalePressable>
    </Animated.ScrollView>
  );
}

/**
 * The delay defaults to 0. The chat section passes 600 so that its tag follows the hero's
 * entrance, with the headline 50 ms behind it.
 */
function SectionTag({ icon, label, delay = 0 }: { icon: IconName; label: string; delay?: number }) {
  return (
    <Animated.View entering={FadeIn.delay(delay).duration(400)} style={styles.row}>
      <Icon name={icon} size={14} />
      <Text style={styles.tag}>{label}</Text>
    </Animated.View>
  );
}

/**
 * The emoji row is decoration and hidden from screen readers, which leaves the heading and the
 * sentence to carry the message.
 */
function NotebookTeaser() {
  // The tiles start 100 ms apart, at 0, 100, 200 and 300, so the last has faded in after 600 ms.
  return (
    <Animated.View entering={FadeIn.duration(500)} style={[styles.section, styles.teaser]}>
      <View aria-hidden style={styles.row}>
        {NOTEBOOK_EMOJIS.map((emoji, index) => (
          <Animated.View key={emoji} entering={FadeIn.delay(index * 100).duration(300)} style={styles.tile}>
            <Text style={styles.emoji}>{emoji}</Text>
          </Animated.View>
        ))}
      </View>
      <Text style={textStyles.heading}>Organiza todo en cuadernos</Text>
      <Text style={[textStyles.body, styles.teaserText]}>
        Un cuaderno por materia. Chat, fuentes, studio y paciente — todo conectado.
      </Text>
    </Animated.View>
  );
}

/**
 * The start style sets no gap: the space between its text and the arrow is the trailing blank in
 * the label. The page's bottom padding includes the tab bar's height, so the button can scroll
 * clear of it.
 */
const styles = StyleSheet.create({
  page: { gap: 40, paddingHorizontal: 20, paddingTop: 40, paddingBottom: TAB_BAR_HEIGHT + 40 },
  section: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  tag: { ...overline, color: aiColors.accent },
  headline: { ...textStyles.heading, fontSize: 18, lineHeight: 25, marginBottom: 4 },
  teaser: { alignItems: "center" },
  tile: { ...aiCard, width: 56, height: 56, alignItems: "center", justifyContent: "center" },
  emoji: { fontSize: 26, color: colors.white },
  teaserText: { fontSize: 14, lineHeight: 21, textAlign: "center", color: colors.textMuted },
  start: {
    height: 52,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 26,
    backgroundColor: aiColors.accent,
  },
  startText: { fontSize: 16, color: colors.black },
});
