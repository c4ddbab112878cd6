/*
 * Shows one survey question with its answers in shuffled order. A tap on an answer only sets the
 * choice; the button that then appears runs advance, which reports the chosen house and asks for
 * the next question. The component stays mounted while item changes, so its state carries over
 * from one question to the next and advance has to clear the choice itself.
 */
import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from "react-native";
import Animated, { FadeInDown, FadeInRight, FadeOutLeft } from "react-native-reanimated";
import { shuffleArray } from "@/lib/random";
import { showAlert } from "@/platform/dialogs";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { encuestaCasas } from "./encuestaCasas";
import { SurveyButton } from "./SurveyPage";

/**
 * Shorter than the exit animation, so the next answers begin to enter while the old ones are still
 * on screen.
 */
const NEXT_QUESTION_DELAY_MS = 150;
/**
 * The fade starts 300 ms after removal and lasts 200 ms, so an answer is gone after 500 ms.
 */
const LEAVE = FadeOutLeft.duration(200).delay(300);

type Props = {
  /**
   * Zero-based index into encuestaCasas; the heading adds 1 to it.
   */
  item: number;
  isLoading: boolean;
  updateHouseCount: (house: string) => void;
  nextQuestion: () => void;
};

export function QuestionSection({ item, isLoading, updateHouseCount, nextQuestion }: Props) {
  // All the questions are shuffled once per mount, so a render caused by a tap does not move the
  // answers. The spread passes a copy, which keeps the shared list in its own order whatever
  // shuffleArray does to its argument.
  const [shuffled] = useState(() => encuestaCasas.map(({ Respuestas }) => shuffleArray([...Respuestas])));
  // Holds the house of the chosen answer, not its text. That is enough to mark one answer, since
  // the five answers to a question belong to five different houses.
  const [choice, setChoice] = useState<string | null>(null);
  /** The question whose answers are animating out. */
  const [left, setLeft] = useState<number | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isLast = item === encuestaCasas.length - 1;

  // Leaving the screen within the delay cancels the pending step, so nextQuestion is not called
  // for a survey that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  function advance() {
    if (!choice) return showAlert("Por favor selecciona una respuesta");
    // This hides the button. If the reveal after the last question fails, an answer has to be
    // picked again before another try.
    setChoice(null);
    // Must come before nextQuestion: the house is stored under the current question, and after the
    // last one nextQuestion starts the count that reads it.
    updateHouseCount(choice);
    // The last question leaves its answers in place, disabled by isLoading, while the house is
    // looked up.
    if (isLast) return nextQuestion();
    // Marking this question as left removes its answers and starts their exit. The next item
    // differs from it, so the new answers appear without a reset.
    setLeft(item);
    timer.current = setTimeout(nextQuestion, NEXT_QUESTION_DELAY_MS);
  }

  // Answers enter 50 ms apart, and the red part of their border rises by 50 with each position,
  // from 0 for the first to 200 for the fifth.
  return (
    <View style={styles.section}>
      <View aria-hidden style={styles.dots}>
        {encuestaCasas.map(({ Pregunta }, index) => (
          <View key={Pregunta} style={[styles.dot, index === item && styles.currentDot]} />
        ))}
      </View>
      <Text role="heading" style={styles.number}>{`Pregunta ${item + 1}`}</Text>
      <Text style={styles.question}>{encuestaCasas[item]?.Pregunta}</Text>
      <View role="radiogroup" aria-label="Respuestas" style={styles.answers}>
        {left !== item &&
          shuffled[item]?.map(({ Respuesta, Casa }, position) => (
            <Animated.View key={Respuesta} entering={FadeInRight.duration(400).delay(50 * position)} exiting={LEAVE}>
              <Pressable
                role="radio"
                aria-label={Respuesta}
                aria-checked={Casa === choice}
                disabled={isLoading}
                onPress={() => setChoice(Casa)}
                style={[
                  styles.answer,
                  { borderColor: `rgb(${50 * position},200,200)` },
                  Casa !== choice && styles.faint,
                ]}
              >
                <Text style={styles.answerText}>{Respuesta}</Text>
              </Pressable>
            </Animated.View>
          ))}
      </View>
      {isLoading && <ActivityIndicator aria-label="Buscando tu casa" color={colors.white} style={styles.busy} />}
      {choice !== null && (
        <Animated.View entering={FadeInDown.duration(400)} exiting={isLast ? undefined : LEAVE}>
          <SurveyButton text={isLast ? "Revelar mi casa" : "Siguiente"} onPress={advance} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 14 },
  dots: { flexDirection: "row", justifyContent: "center", gap: 10, marginBottom: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: "#7D7D7D" },
  currentDot: { backgroundColor: colors.white },
  number: { ...textStyles.title, textAlign: "center" },
  question: { ...textStyles.body, minHeight: 52, fontSize: 18, lineHeight: 26, textAlign: "center" },
  answers: { gap: 12, marginTop: 6 },
  answer: {
    minHeight: 66,
    justifyContent: "center",
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderWidth: 1.5,
    borderRadius: 16,
  },
  faint: { opacity: 0.5 },
  answerText: { ...textStyles.label, fontSize: 15, lineHeight: 21, textAlign: "center" },
  busy: { marginTop: 26 },
});
