/*
 * Plays a scripted exchange in which a question, a typed answer and its reference appear one after
 * another. A single step number from useReveals decides how much is mounted, and each part
 * animates as it enters. All the text is fixed, so the timing can be tuned to its length.
 */
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, FadeInUp } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiColors } from "../look";
import { TypedText } from "./TypedText";
import { useReveals } from "./useReveals";

const QUESTION = "¿Cuál es el tratamiento de primera línea para la fibrilación auricular?";
/**
 * Its length is tied to the last entry of REVEALS_MS: a longer text would still be typing when the
 * reference appears.
 */
const ANSWER =
  "El manejo depende de la estabilidad hemodinámica del paciente. En pacientes estables, el control de frecuencia con betabloqueadores o bloqueadores de canales de calcio es primera línea...";
const REFERENCE = "📖 Tratado de cardiología clínica, 12.ª ed., cap. 66";

/** The last one comes just after the answer has been typed. */
const REVEALS_MS = [800, 1600, 5200];

export function ChatDemo() {
  // The delays live outside the component, so the hook gets the same array on every render. Their
  // three entries match the three thresholds below, and a fourth part would need both. The
  // answer's bubble mounts at 1600 and waits 200 more, so typing has from 1800 to 5200 to finish.
  const step = useReveals(REVEALS_MS);
  return (
    <View style={styles.chat}>
      {step >= 1 && (
        <Animated.View entering={FadeInUp.duration(350)} style={[styles.bubble, styles.question]}>
          <Text style={[textStyles.label, styles.questionText]}>{QUESTION}</Text>
        </Animated.View>
      )}
      {step >= 2 && (
        <Animated.View entering={FadeIn.duration(300)} style={styles.answerRow}>
          <View style={styles.avatar}>
            <Icon name="brain" size={14} />
          </View>
          <View style={[styles.bubble, styles.answer]}>
            <TypedText text={ANSWER} delay={200} style={[textStyles.body, styles.answerText]} />
          </View>
        </Animated.View>
      )}
      {step >= 3 && (
        <Animated.View entering={FadeIn.duration(400)} style={styles.reference}>
          <Text style={textStyles.caption}>{REFERENCE}</Text>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * Together with the gap this also indents the reference: 26 + 8 = 34 puts it under the answer's
 * bubble, not under the avatar. Both constants must stand above the style sheet, which reads them
 * as the module loads.
 */
const AVATAR = 26;
const GAP = 8;

const styles = StyleSheet.create({
  // Room for the whole exchange, so that the page does not move while it plays.
  chat: { minHeight: 250, gap: 10 },
  bubble: { paddingHorizontal: 14, paddingVertical: 10, borderRadius: 18 },
  question: { alignSelf: "flex-end", maxWidth: "82%", borderBottomRightRadius: 6, backgroundColor: aiColors.accent },
  questionText: { lineHeight: 20, color: colors.black },
  answerRow: { maxWidth: "92%", flexDirection: "row", gap: GAP },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: AVATAR / 2,
    backgroundColor: aiColors.accentTint,
  },
  answer: { flexShrink: 1, borderTopLeftRadius: 6, backgroundColor: aiColors.pressed },
  answerText: { fontSize: 14, lineHeight: 20 },
  reference: {
    alignSelf: "flex-start",
    marginLeft: AVATAR + GAP,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: aiColors.accentLine,
  },
});
