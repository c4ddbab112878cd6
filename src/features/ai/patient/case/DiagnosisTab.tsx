/*
 * Takes the student's diagnosis as free text and hands it to the patient context for evaluation.
 * The context's feedback decides which of two views appears: without it the form, with it a notice
 * whose button moves the case to the feedback step. The result itself is not drawn here.
 */
import { useState } from "react";
import { Keyboard, StyleSheet, Text, TextInput, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { haptic } from "@/platform/haptics";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiCard, aiColors } from "../../look";
import { CaseButton } from "../CaseButton";
import { signal } from "../caseTables";
import { patientStyles, useScrollContent } from "../look";
import { useTalyxPatient } from "../state/TalyxPatientContext";

/**
 * With the line height and the padding this fixes the field at 8 × 21 + 28 = 196 points, where 28
 * is the padding of 14 above and below. Change the padding and the 28 has to follow.
 */
const LINES = 8;
const LINE_HEIGHT = 21;
/** Keeps the button in view above the keyboard. */
const ROOM_UNDER_FIELD = 80;

export function DiagnosisTab() {
  const { isLoading, submitDiagnosis, revealedExams, feedback, setStep } = useTalyxPatient();
  // The draft lives in this component alone until it is submitted, so unmounting the tab discards
  // it.
  const [typed, setTyped] = useState("");
  const content = useScrollContent();

  // Feedback replaces the form, so a case that has been evaluated can't be submitted again from
  // here. This return has to stay below the hooks, which React needs to run in the same order on
  // each render.
  if (feedback) {
    return (
      <View style={styles.sent}>
        <Icon name="check-decagram" size={52} color={signal.green} />
        <Text style={textStyles.heading}>Diagnóstico enviado</Text>
        <Text style={[patientStyles.hint, styles.centred]}>Ya evaluaste este caso. Revisa tu retroalimentación.</Text>
        <CaseButton icon="chart-arc" label="Ver resultados" onPress={() => setStep("feedback")} />
      </View>
    );
  }

  return (
    <KeyboardAwareScrollView
      bottomOffset={ROOM_UNDER_FIELD}
      onScrollBeginDrag={Keyboard.dismiss}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={content}
    >
      <Text style={patientStyles.hint}>
        {`Escribe tu hipótesis diagnóstica basándote en el interrogatorio y los estudios revelados (${revealedExams.length}).`}
      </Text>
      <TextInput
        aria-label="Diagnóstico"
        multiline
        value={typed}
        onChangeText={setTyped}
        placeholder="Ej: sepsis de origen urinario secundaria a pielonefritis obstructiva…"
        placeholderTextColor={aiColors.textFaint}
        style={styles.field}
      />
      <CaseButton
        icon="clipboard-check-outline"
        label="Enviar diagnóstico"
        busyLabel={isLoading && "Evaluando…"}
        disabled={!typed.trim()}
        onPress={() => {
          haptic("medium");
          // The text goes out as typed; trimming serves only to disable the button for blank
          // input. The form stays until the context reports feedback.
          void submitDiagnosis(typed);
        }}
      />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  sent: { alignItems: "center", gap: 12, padding: 32 },
  centred: { textAlign: "center" },
  field: {
    ...aiCard,
    ...textStyles.body,
    height: LINES * LINE_HEIGHT + 28,
    padding: 14,
    lineHeight: LINE_HEIGHT,
    textAlignVertical: "top",
  },
});
