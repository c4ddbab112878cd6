/*
 * Ties an input to the form and gives it a common frame. useInputValue registers the input with
 * its rule and hands back its value, a setter and the text of its problem; Field draws the label,
 * the control and that text.
 */
import type { PropsWithChildren } from "react";
import { type Control, useController } from "react-hook-form";
import { StyleSheet, Text, View } from "react-native";
import { useSpokenText } from "@/platform/useSpokenText";
import { fonts } from "@/ui/theme/fonts";
import type { CalculatorInput, CalculatorValues } from "../engine/model";
import { palette } from "../palette";
import { inputProblem } from "./formRules";

export type ControlProps<Input = CalculatorInput> = { control: Control<CalculatorValues>; input: Input };

/** Binds a control to its own value and rule, so that a change redraws that control alone. */
export function useInputValue({ control, input }: ControlProps, dependents?: string[]) {
  // The rule gets all the values, not just its own, because a number may have to stay below
  // another input. The library's default is to check first on submit and from then on at each
  // change, when the inputs in deps are checked again too.
  const { field, fieldState } = useController({
    control,
    name: input.id,
    rules: { validate: (_, values) => inputProblem(input, values), deps: dependents },
  });
  return { value: field.value, setValue: field.onChange, problem: fieldState.error?.message };
}

type Props = PropsWithChildren<{ label: string; problem?: string; role?: "radiogroup" }>;

/**
 * The label names the view only when a role is given. A number box carries its own label, so its
 * field passes none.
 */
export function Field({ label, problem, role, children }: Props) {
  // Without a problem this passes undefined or an empty text; the label is added so that the
  // spoken message tells which input it concerns.
  useSpokenText(problem && `${label}: ${problem}`);
  return (
    <View role={role} aria-label={role && label} style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      {children}
      {problem && (
        <Text aria-live="polite" style={styles.problem}>
          {problem}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8, marginBottom: 8 },
  label: { color: palette.body, fontFamily: fonts.medium, fontSize: 14 },
  problem: { color: palette.invalid, fontSize: 12 },
});
