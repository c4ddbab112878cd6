/*
 * Runs the three-step profile wizard inside the profile gate. One step index picks the title, the
 * indicator's position and the form on show. The first two forms receive `handleNext` to move on,
 * while the last receives no such callback.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { ProfileGate } from "@/ui/ProfileGate";
import { textStyles } from "@/ui/theme/text";
import { AcademicForm } from "./AcademicForm";
import { InterestsForm } from "./InterestsForm";
import { KeyboardAvoidingWrapper } from "./KeyboardAvoidingWrapper";
import { PersonalForm } from "./PersonalForm";
import { StepIndicator } from "./StepIndicator";

/**
 * The order must match the step checks in `Steps`, and the length is also the indicator's count.
 */
const TITLES = ["Datos académicos", "Datos personales", "Áreas de interés"];

export function WizardScreen() {
  return (
    <ProfileGate>
      <Steps />
    </ProfileGate>
  );
}

function Steps() {
  const [step, setStep] = useState(0);
  // Adds to the step of the current render, so two calls from the same render at step 0 both lead
  // to step 1 and skip nothing.
  const handleNext = () => setStep(step + 1);

  return (
    <KeyboardAvoidingWrapper>
      <View style={styles.column}>
        <StepIndicator current={step + 1} count={TITLES.length} />
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {TITLES[step]}
        </Text>
        <View style={styles.form}>
          {step === 0 && <AcademicForm handleNext={handleNext} />}
          {step === 1 && <PersonalForm handleNext={handleNext} />}
          {step === 2 && <InterestsForm />}
        </View>
      </View>
    </KeyboardAvoidingWrapper>
  );
}

const styles = StyleSheet.create({
  column: { padding: 24 },
  title: { marginTop: 32, marginBottom: 20, fontSize: 24, textAlign: "center" },
  form: { minHeight: 400 },
});
