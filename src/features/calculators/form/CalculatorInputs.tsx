/*
 * Turns a calculator's input definitions into controls, one for each input that applies to the
 * current age group. Each control reads and writes the form itself; what passes through here is
 * the work between inputs, namely moving the focus from one number box to the next, checking
 * dependent inputs again and turning off exclusive partners. Every control sits in a view handed
 * to the parent by id, so that the parent can scroll to it.
 */
import { useRef } from "react";
import { type Control, useWatch } from "react-hook-form";
import { Keyboard, type TextInput, View } from "react-native";
import type { CalculatorDefinition, CalculatorInput, CalculatorValues } from "../engine/model";
import { BinaryToggle } from "./BinaryToggle";
import { dependentsOf, visibleInputs } from "./formRules";
import { NumericInput } from "./NumericInput";
import { DrugSelector, MultiOptionSelector, ScoreSelector, SexSelector } from "./selectors";

type Props = {
  calculator: CalculatorDefinition;
  control: Control<CalculatorValues>;
  turnOff: (id: string) => void;
  fieldRef: (id: string, view: View | null) => void;
};

export function CalculatorInputs({ calculator, control, turnOff, fieldRef }: Props) {
  // The name must match the id of the input that asks for the age group. A change of that answer
  // redraws the list; changes to other values do not come through here.
  const ageGroup = useWatch({ control, name: "ageGroup", exact: true });
  const textBoxes = useRef(new Map<string, TextInput | null>());
  const inputs = visibleInputs(calculator, ageGroup);
  // Only the number boxes on show, in page order, so that the keyboard's "next" skips toggles and
  // choices.
  const numericOrder = inputs.filter(({ type }) => type === "numeric").map(({ id }) => id);

  // There is no default case: an input type added to the model draws nothing until it gets a case
  // here.
  function renderInput(input: CalculatorInput) {
    switch (input.type) {
      case "numeric": {
        // Past the last box this is undefined. With boxes a and b, a gets index 0 + 1 and leads to
        // b; b gets index 2, which is empty, so its key reads "done" and closes the keyboard.
        const next = numericOrder[numericOrder.indexOf(input.id) + 1];
        return (
          <NumericInput
            ref={(box) => void textBoxes.current.set(input.id, box)}
            control={control}
            input={input}
            dependents={dependentsOf(input, inputs)}
            returnKeyType={next ? "next" : "done"}
            onSubmitEditing={() => (next ? textBoxes.current.get(next)?.focus() : Keyboard.dismiss())}
          />
        );
      }
      case "binary":
        return <BinaryToggle control={control} input={input} onExclusiveToggle={turnOff} />;
      case "score":
        return <ScoreSelector control={control} input={input} />;
      case "select":
        return <MultiOptionSelector control={control} input={input} />;
      case "sex":
        return <SexSelector control={control} input={input} />;
      case "steroid_drug":
        return <DrugSelector control={control} input={input} />;
    }
  }

  // Android may flatten a view that only groups others, and then there would be nothing to measure
  // or scroll to; collapsable={false} keeps it.
  return inputs.map((input) => (
    <View key={input.id} ref={(view) => fieldRef(input.id, view)} collapsable={false}>
      {renderInput(input)}
    </View>
  ));
}
