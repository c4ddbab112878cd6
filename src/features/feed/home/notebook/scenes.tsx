/*
 * Draws three static miniatures of the notebook's tools: a chat that cites a guideline, a
 * flashcard and an infographic. Each passes a colour, a label and a marker to a common frame,
 * which sets the header and the spacing and leaves the rest of the height to the scene. Nothing
 * here reacts to touch or moves; the texts are fixed samples, and the parent handles the fading
 * between scenes.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import type { PropsWithChildren, ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { AMBER, RED, TEAL, VIOLET } from "../../notebookFeatures";

/**
 * Dims the header icons so that the coloured tag opposite them stands out.
 */
const FAINT = "rgba(255,255,255,0.4)";

/**
 * The question hugs the right edge at no more than 82% of the width, as in a chat, and the answer
 * fills what the star leaves on the left. The line limits keep long text from pushing the source
 * tag out of the stage.
 */
export function ChatScene() {
  return (
    <Scene
      color={RED}
      label="CARDIOLOGÍA"
      marker={<MaterialCommunityIcons name="message-text-outline" size={13} color={FAINT} />}
    >
      <View style={[styles.bubble, styles.question]}>
        <Text numberOfLines={1} style={styles.small}>
          ¿Cuándo indicar beta-bloqueadores en IC?
        </Text>
      </View>
      <View style={styles.answerRow}>
        <View style={styles.star}>
          <MaterialCommunityIcons name="star-four-points" size={11} color={TEAL} />
        </View>
        <View style={[styles.bubble, styles.answer]}>
          <Text numberOfLines={2} style={styles.small}>
            En ICFEr estable: carvedilol o bisoprolol en dosis bajas, titular cada 2 semanas.
          </Text>
          <View style={styles.row}>
            <MaterialCommunityIcons name="book-open-variant" size={10} color={TEAL} />
            <Text style={[styles.tagText, { color: TEAL }]}>ESC HF 2021</Text>
          </View>
        </View>
      </View>
    </Scene>
  );
}

/**
 * The card takes all the height below the header and spreads its three parts over it, so the
 * question sits between the tag and the hint at any stage height.
 */
export function FlashcardScene() {
  return (
    <Scene color={VIOLET} label="NEUROLOGÍA" marker={<Text style={styles.counter}>7 / 100</Text>}>
      <View style={styles.card}>
        <Text style={[styles.tagText, { color: VIOLET }]}>PREGUNTA</Text>
        <Text numberOfLines={2} style={[styles.title, styles.centred]}>
          Primer signo clínico del síndrome de Guillain-Barré
        </Text>
        <View style={[styles.row, styles.pill]}>
          <MaterialCommunityIcons name="gesture-tap" size={11} color={colors.textMuted} />
          <Text style={styles.counter}>Tocar para voltear</Text>
        </View>
      </View>
    </Scene>
  );
}

/**
 * The trailing space of a text separates it from the stressed part that follows on the same line.
 * The texts also serve as React keys and must differ.
 */
const STEPS = [
  { color: RED, text: "Reconocer en ", stressed: "< 5 min" },
  { color: AMBER, text: "Antibiótico en ", stressed: "< 1 h" },
  { color: TEAL, text: "Bolo 20 ml/kg SSN", stressed: "" },
];

/**
 * The tallest scene in fixed sizes: a title of 18, three lines of 16 and four gaps of 7 make 94
 * points. At normal text size the stage leaves 122 inside its border and padding, so 28 remain for
 * the header. Another step would take 23 more. The stressed part is nested in the line's text, so
 * both are cut as one line.
 */
export function InfographicScene() {
  return (
    <Scene
      color={AMBER}
      label="PEDIATRÍA"
      marker={<MaterialCommunityIcons name="image-text" size={13} color={FAINT} />}
    >
      <Text style={styles.title}>Sepsis pediátrica</Text>
      {STEPS.map(({ color, text, stressed }) => (
        <View key={text} style={styles.row}>
          <View style={[styles.bullet, { backgroundColor: color }]} />
          <Text numberOfLines={1} style={[styles.small, styles.step]}>
            {text}
            <Text style={styles.stressed}>{stressed}</Text>
          </Text>
        </View>
      ))}
    </Scene>
  );
}

type Tag = { color: string; label: string };

/**
 * The rest pattern gathers colour and label and passes them on to the tag, so a property added to
 * the tag's type reaches it without a change here.
 */
function Scene({ marker, children, ...tag }: PropsWithChildren<Tag & { marker: ReactNode }>) {
  return (
    <View style={styles.scene}>
      <View style={styles.header}>
        <SpecialtyTag {...tag} />
        {marker}
      </View>
      {children}
    </View>
  );
}

/**
 * Appending 22 to the colour adds an alpha of about 13%, which works for six-digit hex colours but
 * not for names or rgba values. The tint comes after the pill style because it has to replace that
 * style's background.
 */
function SpecialtyTag({ color, label }: Tag) {
  return (
    <View style={[styles.row, styles.pill, { backgroundColor: `${color}22` }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[styles.tagText, { color }]}>{label}</Text>
    </View>
  );
}

/**
 * The counter uses digits of equal width. Sizes are small because a whole scene has to fit the
 * stage; text here follows the system text size, and the stage grows along with it.
 */
const styles = StyleSheet.create({
  scene: { flex: 1, gap: 7, padding: 12 },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  row: { flexDirection: "row", alignItems: "center", gap: 5 },
  pill: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 10, backgroundColor: "rgba(255,255,255,0.07)" },
  dot: { width: 4, height: 4, borderRadius: 2 },
  tagText: { fontFamily: fonts.bold, fontSize: 8.5, letterSpacing: 0.8 },
  small: { color: "rgba(255,255,255,0.88)", fontFamily: fonts.light, fontSize: 10.5, lineHeight: 14 },
  bubble: { gap: 4, paddingHorizontal: 9, paddingVertical: 6, borderRadius: 11 },
  question: { alignSelf: "flex-end", maxWidth: "82%", backgroundColor: "rgba(255,255,255,0.1)" },
  answerRow: { flexDirection: "row", gap: 6 },
  star: {
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 7,
    backgroundColor: `${TEAL}22`,
  },
  answer: { flex: 1, backgroundColor: `${TEAL}14` },
  counter: { color: colors.textMuted, fontFamily: fonts.medium, fontSize: 9.5, fontVariant: ["tabular-nums"] },
  card: { flex: 1, alignItems: "center", justifyContent: "space-between" },
  title: { color: colors.white, fontFamily: fonts.bold, fontSize: 14, lineHeight: 18 },
  centred: { textAlign: "center" },
  bullet: { width: 6, height: 6, marginRight: 3, borderRadius: 3 },
  step: { fontSize: 12, lineHeight: 16 },
  stressed: { fontFamily: fonts.bold },
});
