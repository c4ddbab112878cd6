/*
 * Shows the evaluation of a diagnosis: the score on top, then a collapsible card for each part
 * that has content, then the ways onward. The feedback comes in as a prop, while the context
 * supplies only the actions: going back to the interview or the exams, or starting a new case.
 * Empty texts and lists leave no card behind, so a sparse evaluation still reads well.
 */
import { ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { FadeInDown } from "react-native-reanimated";
import type { DiagnosisFeedback } from "@/backend/ai/patient/diagnosisFeedback";
import { Markdown } from "@/ui/markdown/Markdown";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "../../Icon";
import { aiCard, aiColors } from "../../look";
import { CaseButton } from "../CaseButton";
import { scoreBand, signal } from "../caseTables";
import { patientMarkdown, patientStyles, useScrollContent } from "../look";
import { useTalyxPatient } from "../state/TalyxPatientContext";
import { CollapsibleCard } from "./CollapsibleCard";

export function FeedbackStep({ feedback }: { feedback: DiagnosisFeedback }) {
  const { resetPatient, setStep } = useTalyxPatient();
  const { correctDiagnosis, strengths, improvements } = feedback;
  // An empty feedback text gives way to the explanation, which is why this is || and not ??. When
  // both are empty, the last card is left out. It is the one card that starts closed.
  const fullText = feedback.feedback || feedback.explanation;

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={useScrollContent()}>
      <Score score={feedback.score} />
      {feedback.fallback && <FallbackNotice />}
      {correctDiagnosis !== "" && (
        <CollapsibleCard icon="check-circle" iconColor={signal.green} title="Diagnóstico correcto">
          <Text selectable style={styles.text}>
            {correctDiagnosis}
          </Text>
        </CollapsibleCard>
      )}
      {strengths.length > 0 && (
        <CollapsibleCard icon="thumb-up-outline" iconColor={signal.green} title="Fortalezas">
          <Points points={strengths} icon="check" color={signal.green} />
        </CollapsibleCard>
      )}
      {improvements.length > 0 && (
        <CollapsibleCard icon="lightbulb-outline" iconColor={signal.amber} title="Áreas de mejora">
          <Points points={improvements} icon="alert-circle-outline" color={signal.amber} />
        </CollapsibleCard>
      )}
      {fullText !== "" && (
        <CollapsibleCard
          icon="text-box-outline"
          iconColor={aiColors.glow}
          title="Retroalimentación completa"
          startOpen={false}
        >
          <Markdown fromStrangers text={fullText} styles={patientMarkdown} />
        </CollapsibleCard>
      )}
      <View style={patientStyles.row}>
        <CaseButton
          secondary
          icon="chat-processing-outline"
          label="Consulta"
          onPress={() => setStep("chat")}
          style={patientStyles.fill}
        />
        <CaseButton
          secondary
          icon="flask-outline"
          label="Estudios"
          onPress={() => setStep("exams")}
          style={patientStyles.fill}
        />
      </View>
      <CaseButton icon="restart" label="Nuevo caso" onPress={resetPatient} />
    </ScrollView>
  );
}

/**
 * The circle is exposed to screen readers as one image, read as "85 de 100", so that the figure
 * and "/100" aren't read apart. Both texts have their font scaling capped, because the circle has
 * a fixed size that they must fit.
 */
function Score({ score }: { score: number }) {
  // Border, figure and label all take the colour of the same band: a score of 85 shows "Excelente"
  // in green.
  const { label, color } = scoreBand(score);
  return (
    <Animated.View entering={FadeInDown.duration(350)} style={styles.score}>
      <View accessible role="img" aria-label={`${score} de 100`} style={[styles.circle, { borderColor: color }]}>
        <Text maxFontSizeMultiplier={MEASURED} style={[styles.figure, { color }]}>
          {score}
        </Text>
        <Text maxFontSizeMultiplier={MEASURED} style={textStyles.caption}>
          /100
        </Text>
      </View>
      <Text style={[textStyles.heading, { color }]}>{label}</Text>
    </Animated.View>
  );
}

/**
 * Appears only when the feedback is flagged as a fallback. Its delay of 80 ms lets the score start
 * to enter first.
 */
function FallbackNotice() {
  return (
    <Animated.View entering={FadeInDown.delay(80).duration(250)} style={[styles.point, styles.notice]}>
      <Icon name="information-outline" size={19} color={signal.amber} />
      <View style={patientStyles.fill}>
        <Text style={textStyles.strong}>Evaluación de respaldo</Text>
        <Text style={patientStyles.hint}>OzmiIA generó esta retroalimentación usando la rúbrica oculta del caso.</Text>
      </View>
    </Animated.View>
  );
}

/**
 * Returns bare rows without a wrapper, so the gap of the surrounding card's content spaces them.
 */
function Points({ points, icon, color }: { points: string[]; icon: IconName; color: string }) {
  // The text of a point is its React key, so repeats have to go first. The set keeps the first of
  // each in order: "a", "b", "a" gives "a", "b".
  return [...new Set(points)].map((point) => (
    <View key={point} style={styles.point}>
      <Icon name={icon} size={18} color={color} />
      <Text style={[styles.text, patientStyles.fill]}>{point}</Text>
    </View>
  ));
}

/**
 * The circle's radius of 58 is half its side of 116; change them together. The notice's border is
 * the amber with the alpha 30 in hex, about 19% opaque.
 */
const styles = StyleSheet.create({
  score: { alignItems: "center", gap: 10, paddingVertical: 8 },
  circle: { width: 116, height: 116, alignItems: "center", justifyContent: "center", borderRadius: 58, borderWidth: 4 },
  figure: { ...textStyles.title, fontSize: 40, lineHeight: 46 },
  notice: { ...aiCard, padding: 14, borderColor: `${signal.amber}30` },
  point: { flexDirection: "row", gap: 8 },
  text: { ...patientStyles.hint, color: aiColors.textSoft },
});
