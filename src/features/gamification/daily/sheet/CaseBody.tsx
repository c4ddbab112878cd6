/*
 * Shows one case as a scrolling page: its text, the question, the options and, once answered, the
 * result. A tap runs from an option through `pick` to submitAnswer, and the changed context values
 * then come back and reveal the marks and the result together. The verdict and totals come from
 * the context, while the correct option is worked out from the case itself.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { DailyCase } from "@/backend/ai/dailyChallenge";
import { withAlpha } from "@/lib/colors";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { isRightOption } from "../challengeState";
import { useDailyChallenge } from "../DailyChallengeContext";
import { CaseResult } from "./CaseResult";
import { caseStyles } from "./caseStyles";
import { DailyChallengeAnswerOption } from "./DailyChallengeAnswerOption";

/** Give it the case's id as its key: what was picked belongs to one case. */
export function CaseBody({ dailyCase }: { dailyCase: DailyCase }) {
  const { answered, selectedAnswerIndex, wasCorrect, totalAnswered, totalCorrect, submitAnswer } = useDailyChallenge();
  const { bottom } = useSafeAreaInsets();
  // Set only by a tap in this mounted body. It stays false for a case that was already answered
  // when the sheet opened, so such a case is not scrolled to its end.
  const picked = useRef(false);
  const scroller = useRef<ScrollView>(null);
  // The state stores a position in this list, so the order must stay as given: a
  // selectedAnswerIndex of 2 means the third option.
  const options = dailyCase.answers.items;

  function pick(index: number) {
    // `answered` covers an answer from earlier or from another device, the ref a second tap before
    // the next render, which would otherwise repeat the haptic and the submission.
    if (answered || picked.current) return;
    picked.current = true;
    haptic(isRightOption(dailyCase, index) ? "success" : "error");
    submitAnswer(index);
  }

  // The verdict comes in below the options, which is usually out of sight.
  function revealResult() {
    // The size also changes at the first layout, so without this condition the page would jump to
    // its end on opening.
    if (picked.current) scroller.current?.scrollToEnd();
  }

  // A wrong answer from another device leaves selectedAnswerIndex null. The lookup then uses -1
  // and finds nothing, so no option is marked as selected and the result has no explanation.
  // Totals of 3 right out of 5 become "3/5", and are left out while nothing has been counted.
  return (
    <ScrollView
      ref={scroller}
      showsVerticalScrollIndicator={false}
      onContentSizeChange={revealResult}
      contentContainerStyle={[styles.body, { paddingBottom: bottom + 32 }]}
    >
      {!!dailyCase.specialty && (
        <View style={styles.badge}>
          <Text style={styles.specialty}>{dailyCase.specialty}</Text>
        </View>
      )}
      <View style={caseStyles.card}>
        <Text style={caseStyles.prose}>{dailyCase.case}</Text>
      </View>
      <View style={styles.asking}>
        <Text style={caseStyles.label}>PREGUNTA</Text>
        <Text style={styles.question}>{dailyCase.question}</Text>
      </View>
      <View role="radiogroup" aria-label="Respuestas" style={styles.options}>
        {options.map((option, index) => (
          <DailyChallengeAnswerOption
            key={option.id_a ?? option.id ?? index}
            answer={option}
            index={index}
            isSelected={answered && index === selectedAnswerIndex}
            isCorrect={isRightOption(dailyCase, index)}
            showResult={answered}
            disabled={answered}
            onPress={pick}
          />
        ))}
      </View>
      {answered && (
        <CaseResult
          correct={wasCorrect === true}
          explanation={options[selectedAnswerIndex ?? -1]?.explanation}
          totals={totalAnswered > 0 ? `${totalCorrect}/${totalAnswered}` : undefined}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, padding: 20 },
  badge: {
    alignSelf: "flex-start",
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 14,
    backgroundColor: withAlpha(colors.mint, 0.12),
  },
  specialty: { fontFamily: fonts.bold, fontSize: 12, color: colors.mint },
  asking: { gap: 6 },
  question: { fontFamily: fonts.bold, fontSize: 17, lineHeight: 24, color: colors.white },
  options: { gap: 10 },
});
