/*
 * Draws a labelled group of options of which one can be chosen, and keeps the chosen value in the
 * form. It handles the press, the frame and the accessibility roles, while the caller passes the
 * options and a function that draws the inside of each.
 */
import type { ReactNode } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { haptic } from "@/platform/haptics";
import type { Option } from "../engine/model";
import { chosenFrame, framed } from "../palette";
import { type ControlProps, Field, useInputValue } from "./Field";

/**
 * A chosenStyle takes the place of the usual chosen frame; it is not added to it.
 */
type Props<Choice> = ControlProps & {
  choices: readonly Choice[];
  sideBySide?: boolean;
  choiceStyle: StyleProp<ViewStyle>;
  chosenStyle?: (choice: Choice) => ViewStyle;
  children: (choice: Choice, chosen: boolean) => ReactNode;
};

/** One choice out of several. The caller draws what is inside each. */
export function Choices<Choice extends Option>({
  control,
  input,
  choices,
  sideBySide,
  choiceStyle,
  chosenStyle,
  children,
}: Props<Choice>) {
  const { value, setValue, problem } = useInputValue({ control, input });
  return (
    <Field role="radiogroup" label={input.label} problem={problem}>
      <View style={[styles.choices, sideBySide && styles.row]}>
        {choices.map((choice) => {
          // Strict comparison: a stored "1" would not mark an option whose value is 1, and null
          // marks none. Values must be unique within a group, since they are also the keys; two
          // equal ones would both show as chosen.
          const chosen = choice.value === value;
          return (
            <Pressable
              key={choice.value}
              role="radio"
              aria-label={choice.label}
              aria-checked={chosen}
              onPress={() => {
                haptic("light");
                // Pressing the chosen option again does not clear it. The form is not written to
                // either, so nothing counts as a change of entries.
                if (!chosen) setValue(choice.value);
              }}
              style={[
                framed,
                sideBySide && styles.share,
                choiceStyle,
                chosen && (chosenStyle?.(choice) ?? chosenFrame),
              ]}
            >
              {children(choice, chosen)}
            </Pressable>
          );
        })}
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  choices: { gap: 6 },
  row: { flexDirection: "row" },
  share: { flex: 1 },
});
