/*
 * Draws a case and its options as accordion sections, where opening an option is also how it is
 * answered. `describeOptions` works out the letter, mark and choice of each option from the case
 * and the first answer. Until that answer comes back through the props, no option shows whether it
 * is right. `CaseStep` keys this view by the case's index, so moving to another case remounts it
 * and no open section carries over.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { AccordionSection } from "@/ui/accordion/AccordionSection";
import { useAccordion } from "@/ui/accordion/useAccordion";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import type { ClinicalCase } from "./fetchQuiz";
import { describeOptions } from "./quizRules";

type Props = {
  case: ClinicalCase;
  /** The option that the case was answered with. The results show once there is one. */
  firstAnswer: number | undefined;
  /**
   * Called at each opening, also after the case has been answered. The receiver must keep the
   * first answer and ignore the later ones.
   */
  handleAnswer: (option: number) => void;
};

/**
 * `case` is a reserved word, so the prop has to be renamed before it can be used as a variable.
 */
export function ClinicCasesView({ case: shown, firstAnswer, handleAnswer }: Props) {
  const section = useAccordion();
  // Option 0 is an answer too, hence the comparison with undefined.
  const showAnswers = firstAnswer !== undefined;

  return (
    <View style={styles.block}>
      <Text style={styles.text}>{shown.case}</Text>
      <Text style={[styles.text, styles.question]}>{shown.question}</Text>
      {describeOptions(shown, firstAnswer).map(({ answer, explanation, letter, right, chosen }, index) => {
        // Sections and keys go by place, since two options may have the same text.
        const { open, onToggle } = section(index);
        // False before the answer, and then dropped from the spoken label. Afterwards a chosen
        // right option "sí" is read as "sí, correcta, tu respuesta".
        const verdict = showAnswers && (right ? "correcta" : "incorrecta");
        return (
          <AccordionSection
            key={index}
            open={open}
            onToggle={() => {
              // `open` is still the state before the tap, so only a tap that opens the section
              // answers. Closing it reports nothing.
              if (!open) handleAnswer(index);
              onToggle();
            }}
            label={[answer, verdict, chosen && "tu respuesta"].filter(Boolean).join(", ")}
            style={styles.option}
            headerStyle={[styles.header, chosen && styles.chosen]}
            header={
              <>
                <View style={styles.box}>
                  <Text style={[styles.text, styles.bold]}>{letter}</Text>
                </View>
                <Text style={[styles.text, styles.answer]}>{answer}</Text>
                {showAnswers && (
                  <View style={[styles.box, { backgroundColor: right ? colors.aqua : colors.coral }]}>
                    <Ionicons name={right ? "checkmark" : "close"} size={22} color={right ? "black" : "white"} />
                  </View>
                )}
              </>
            }
          >
            <Text style={[styles.text, styles.explanation]}>
              <Text style={styles.bold}>Explicación: </Text>
              {explanation}
            </Text>
          </AccordionSection>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10, paddingVertical: 16 },
  text: { fontFamily: fonts.light, fontSize: 15, lineHeight: 22, color: colors.black },
  bold: { fontFamily: fonts.bold },
  question: { marginVertical: 6, fontFamily: fonts.bold, fontSize: 16 },
  option: { overflow: "hidden", borderRadius: 10, backgroundColor: "rgb(245,249,250)" },
  header: { minHeight: 48, flexDirection: "row", backgroundColor: "rgb(224,241,242)" },
  chosen: { backgroundColor: "#6ba2fc" },
  box: { width: 44, alignItems: "center", justifyContent: "center" },
  answer: { flex: 1, alignSelf: "center", paddingVertical: 10, paddingRight: 10, fontFamily: fonts.medium },
  explanation: { padding: 14, fontSize: 14, lineHeight: 20 },
});
