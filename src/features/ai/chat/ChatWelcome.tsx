/*
 * Greets the user in an empty chat with a short promise and a list of suggested questions. Each
 * suggestion is a pair of text and icon. Tapping one passes its text to onAsk, so a suggestion is
 * asked in the very words it shows.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import Animated, { FadeInDown, FadeInUp } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiCard, aiColors } from "../look";
import type { Question } from "./suggestedQuestions";

/**
 * TalyxChatScreen passes the same handler here as to the composer, so a tapped suggestion is sent
 * just like a typed question.
 */
type Ask = (question: string) => void;

/** What an empty chat offers. */
export function ChatWelcome({ questions, onAsk }: { questions: Question[]; onAsk: Ask }) {
  // The question's text is also its React key, so the texts in one list must differ; two equal
  // ones would clash.
  return (
    <>
      <Animated.View entering={FadeInDown.delay(140).duration(320)} style={styles.hero}>
        <View style={styles.emblem}>
          <Icon name="brain" size={26} />
        </View>
        <Text role="heading" style={textStyles.heading}>
          Pregunta lo que necesites
        </Text>
        <Text style={[textStyles.body, styles.promise]}>
          Respuestas basadas en +40 millones de artículos, guías y libros médicos. Sube tus apuntes para respuestas
          personalizadas.
        </Text>
      </Animated.View>
      <View role="group" aria-label="Preguntas sugeridas" style={styles.questions}>
        {questions.map((question, index) => (
          <SuggestedQuestion key={question[0]} question={question} index={index} onPress={onAsk} />
        ))}
      </View>
    </>
  );
}

/**
 * Shows one suggestion, its text cut after two lines on screen but given in full to screen readers
 * and to onPress.
 */
function SuggestedQuestion({
  question: [text, icon],
  index,
  onPress,
}: {
  question: Question;
  index: number;
  onPress: Ask;
}) {
  // The cards follow the hero, which starts at 140 ms. The first card starts at 220, the second at
  // 290, the third at 360, and each takes 320 ms to appear.
  return (
    <Animated.View entering={FadeInUp.delay(220 + 70 * index).duration(320)}>
      <Pressable
        role="button"
        aria-label={text}
        onPress={() => onPress(text)}
        style={({ pressed }) => [styles.question, pressed && styles.pressed]}
      >
        <Icon name={icon} size={20} />
        <Text numberOfLines={2} style={[textStyles.label, styles.questionText]}>
          {text}
        </Text>
        <Icon name="arrow-top-right" size={16} color={aiColors.textFaint} />
      </Pressable>
    </Animated.View>
  );
}

/**
 * Two lines of 19 plus 16 of padding make 54, within the minimum height of 56, so at the default
 * text size cards with one line and with two stand equally tall. The text's flex keeps the arrow
 * at the right edge.
 */
const styles = StyleSheet.create({
  hero: { alignItems: "center", gap: 8, paddingHorizontal: 8, paddingVertical: 22 },
  emblem: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 24,
    backgroundColor: aiColors.accentTint,
  },
  promise: { fontSize: 14, lineHeight: 20, textAlign: "center", color: colors.textMuted },
  questions: { gap: 8 },
  question: {
    ...aiCard,
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: aiColors.pressed },
  questionText: { flex: 1, lineHeight: 19, color: aiColors.textSoft },
});
