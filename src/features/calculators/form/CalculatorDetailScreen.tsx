import { useState } from "react";
import { useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { haptic } from "@/platform/haptics";
import { OzmiButton } from "@/ui/OzmiButton";
import { computeResult } from "../computeResult";
import type { CalculatorDefinition, CalculatorResult, CalculatorValues } from "../engine/model";
import { palette } from "../palette";
import { CalculatorAbout } from "../result/CalculatorAbout";
import { ResultCard } from "../result/ResultCard";
import { CalculatorHeading } from "./CalculatorHeading";
import { CalculatorInputs } from "./CalculatorInputs";
import { initialValues } from "./formRules";

export function CalculatorDetailScreen({ calculator }: { calculator: CalculatorDefinition }) {
  const { control, handleSubmit, reset, setValue } = useForm({
    defaultValues: initialValues(calculator),
    shouldFocusError: false,
  });
  const [result, setResult] = useState<CalculatorResult | null>(null);

  function onSubmit(values: CalculatorValues) {
    haptic("success");
    setResult(computeResult(calculator, values));
  }

  function onReset() {
    reset();
    setResult(null);
  }

  return (
    <KeyboardAwareScrollView
      bottomOffset={32}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={styles.column}
    >
      <CalculatorHeading calculator={calculator} />
      <CalculatorInputs calculator={calculator} control={control} turnOff={(id) => setValue(id, false)} />
      <View style={styles.buttons}>
        <OzmiButton text="Limpiar" color={palette.border} letterColor="white" onPress={onReset} style={styles.reset} />
        <OzmiButton
          text="Calcular"
          color={palette.accent}
          onPress={() => handleSubmit(onSubmit)()}
          style={styles.submit}
        />
      </View>
      {result && <ResultCard result={result} calculator={calculator} />}
      <CalculatorAbout about={calculator.about} />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.background },
  column: { gap: 10, padding: 16, paddingBottom: TAB_BAR_HEIGHT + 26 },
  buttons: { flexDirection: "row", gap: 10, marginBottom: 6 },
  reset: { flex: 1, minHeight: 50, borderRadius: 12 },
  submit: { flex: 2, minHeight: 50, borderRadius: 12 },
});
