/*
 * Shows a form's birth date in a pressable box and opens a date picker on demand. The form owns
 * the date, and only whether the picker is open is held here. A picked date goes to the form,
 * which then runs the age check, and a failed check shows its message below the box.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { type Control, type FieldPathByValue, type FieldValues, useController } from "react-hook-form";
import { Keyboard, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { getFormattedDate } from "@/lib/time";
import { DateTimePicker } from "@/platform/dateTime/DateTimePicker";
import { FieldError } from "@/ui/FieldError";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { BIRTH_DATE_MESSAGES, type BirthDateMessages, birthDateProblem } from "./birthDate";
import { REQUIRED } from "./fieldRules";

const LABEL = "Fecha de nacimiento";

type Props<Values extends FieldValues> = {
  control: Control<Values>;
  /** A field that holds a `Date` from the start. */
  name: FieldPathByValue<Values, Date>;
  /** The form's own `trigger`, so that a date is checked as soon as it is picked. */
  trigger: (name: FieldPathByValue<Values, Date>) => unknown;
  /**
   * Replaces the wording of both problems; the age limits stay those of birthDateProblem.
   */
  messages?: BirthDateMessages;
  textColor?: string;
  /** For the box, which looks like a white `OzmiInput` without it. */
  style?: StyleProp<ViewStyle>;
};

export function BirthDateField<Values extends FieldValues>(props: Props<Values>) {
  const { control, name, trigger, messages = BIRTH_DATE_MESSAGES, textColor = colors.black, style } = props;
  // Today is read at each check, not once per mount. Someone who turns 18 tomorrow gets the
  // tooYoung message now and passes tomorrow, even if the screen stayed open. Returning true is
  // how the form library is told that the value is valid.
  const validate = (birth: Date) => {
    const problem = birthDateProblem(birth, new Date());
    return problem ? messages[problem] : true;
  };
  const { field, fieldState } = useController({ control, name, rules: { required: REQUIRED, validate } });
  const [picking, setPicking] = useState(false);
  const dateText = getFormattedDate(field.value);

  // A text field elsewhere in the form may still have the keyboard up, so it is put away before
  // the picker shows.
  const open = () => {
    Keyboard.dismiss();
    setPicking(true);
  };
  // The order matters: trigger checks the value that the form holds, so calling it before onChange
  // would judge the previous date. Dismissing the picker skips all of this and leaves the date and
  // its error as they were.
  const pick = (date: Date) => {
    setPicking(false);
    field.onChange(date);
    trigger(name);
  };

  return (
    <View style={styles.field}>
      <Pressable role="button" aria-label={LABEL} aria-valuetext={dateText} onPress={open} style={[styles.box, style]}>
        <View style={styles.texts}>
          <Text style={[styles.label, { color: textColor }]}>{LABEL}</Text>
          <Text style={[styles.date, { color: textColor }]}>{dateText}</Text>
        </View>
        <Ionicons name="calendar-outline" size={18} color={colors.grey} />
      </Pressable>
      <FieldError name={name} errors={{ [name]: fieldState.error }} />
      {picking && (
        <DateTimePicker
          mode="date"
          title={LABEL}
          value={field.value}
          onPick={pick}
          onDismiss={() => setPicking(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: "100%", marginVertical: 5 },
  box: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 12,
    paddingVertical: 9,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: 5 },
  label: { fontFamily: fonts.medium, fontSize: 12, opacity: 0.65 },
  date: { fontFamily: fonts.medium, fontSize: 14 },
});
