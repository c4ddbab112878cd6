/*
 * Runs one calculator from entry to result. The form holds every value; a press on "Calcular"
 * checks them and goes either to the computation, whose result is drawn as a card under the
 * buttons, or to the first input with a problem. The result lives outside the form as separate
 * state and is dropped as soon as a form value changes. Scrolling works on views collected through
 * refs, so it can only reach what has already been drawn.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type FieldErrors, useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { haptic } from "@/platform/haptics";
import { OzmiButton } from "@/ui/OzmiButton";
import { useBringIntoView } from "@/ui/useBringIntoView";
import { computeResult } from "../computeResult";
import type { CalculatorDefinition, CalculatorResult, CalculatorValues } from "../engine/model";
import { palette } from "../palette";
import { CalculatorAbout } from "../result/CalculatorAbout";
import { ResultCard } from "../result/ResultCard";
import { CalculatorHeading } from "./CalculatorHeading";
import { CalculatorInputs } from "./CalculatorInputs";
import { initialValues } from "./formRules";

export function CalculatorDetailScreen({ calculator }: { calculator: CalculatorDefinition }) {
  // The start values are also what reset() goes back to. The library would focus a field in error
  // after a refused submit; that is off because onRefused does the moving, and it also reaches
  // inputs that have no text box.
  const { control, handleSubmit, reset, setValue, subscribe } = useForm({
    defaultValues: initialValues(calculator),
    shouldFocusError: false,
  });
  // Null means no card: nothing computed yet, or the entries have changed since.
  const [result, setResult] = useState<CalculatorResult | null>(null);
  const { page, column, bringIntoView } = useBringIntoView();
  const card = useRef<View>(null);
  // The view of each input by id, filled by the ref callbacks in CalculatorInputs. React passes
  // null when a view goes away, so an entry can be null for an input that is no longer shown.
  const fields = useRef(new Map<string, View | null>());

  // A result is drawn under the buttons, where the tab bar or the keyboard would cover it.
  const showResult = useEffectEvent(() => bringIntoView(card.current));
  // The effect runs after the card is drawn, which is when card.current is filled; scrolling
  // straight from onSubmit would come too early. Clearing the result also runs it, but then
  // nothing moves.
  useEffect(() => {
    if (result) void showResult();
  }, [result]);

  // Beside changed entries, an earlier result would pass for theirs.
  useEffect(() => subscribe({ formState: { values: true }, callback: () => setResult(null) }), [subscribe]);

  // Reached only when every rule has passed, so required inputs on show are filled and numbers lie
  // within their bounds. Numeric values are still text here.
  function onSubmit(values: CalculatorValues) {
    haptic("success");
    setResult(computeResult(calculator, values));
  }

  // The problems are keyed by input id and say nothing about position. Going through
  // calculator.inputs gives the topmost one: if the second and the fourth input fail, the page
  // moves to the second.
  function onRefused(problems: FieldErrors<CalculatorValues>) {
    const first = calculator.inputs.find(({ id }) => problems[id]);
    if (first) void bringIntoView(fields.current.get(first.id));
  }

  return (
    <KeyboardAwareScrollView
      ref={page}
      bottomOffset={32}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.screen}
    >
      <View ref={column} style={styles.column}>
        <CalculatorHeading calculator={calculator} />
        <CalculatorInputs
          calculator={calculator}
          control={control}
          turnOff={(id) => setValue(id, false)}
          fieldRef={(id, view) => void fields.current.set(id, view)}
        />
        <View style={styles.buttons}>
          <OzmiButton
            text="Limpiar"
            color={palette.border}
            letterColor="white"
            onPress={() => reset()}
            style={styles.reset}
          />
          <OzmiButton
            text="Calcular"
            color={palette.accent}
            onPress={() => handleSubmit(onSubmit, onRefused)()}
            style={styles.submit}
          />
        </View>
        {result && <ResultCard ref={card} result={result} calculator={calculator} />}
        <CalculatorAbout about={calculator.about} />
      </View>
    </KeyboardAwareScrollView>
  );
}

/**
 * The bottom padding includes the tab bar's height, so that the last of the text can be scrolled
 * clear of it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.background },
  column: { gap: 10, padding: 16, paddingBottom: TAB_BAR_HEIGHT + 26 },
  buttons: { flexDirection: "row", gap: 10, marginBottom: 6 },
  reset: { flex: 1, minHeight: 50, borderRadius: 12 },
  submit: { flex: 2, minHeight: 50, borderRadius: 12 },
});
