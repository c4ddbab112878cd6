/*
 * Four ways of drawing a single choice, all built on Choices, which does the storing and the
 * marking. They differ in where the options come from, either the input's definition or a fixed
 * list, and in what is drawn inside each: tiles side by side, or rows with a radio mark. None
 * keeps state; each is told whether its option is chosen.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { StyleSheet, Text, View } from "react-native";
import { withAlpha } from "@/lib/colors";
import { fonts } from "@/ui/theme/fonts";
import { steroidTable } from "../definitions/general/steroidTable";
import type { Option, OptionsField } from "../engine/model";
import { palette } from "../palette";
import { Choices } from "./Choices";
import type { ControlProps } from "./Field";

/**
 * The value goes into the form and the label is what the user reads, so a label can change without
 * touching the stored answer. "as const" keeps the icon names as literals, which the icon
 * component's type asks for.
 */
const SEXES = [
  { value: "male", label: "Masculino", icon: "gender-male", color: palette.accent },
  { value: "female", label: "Femenino", icon: "gender-female", color: "rgb(236,72,153)" },
] as const;

/**
 * Built once from the conversion table. The drug's name is both label and stored value, so names
 * must be unique, and changing one changes what the form hands to the computation.
 */
const DRUGS = steroidTable.map(({ name, equivalent }) => ({ value: name, label: name, equivalent }));

/**
 * Puts the value large above its label, with the tiles sharing the width equally: five options get
 * a fifth each, less the gaps. Labels are cut after two lines, so this suits short lists and short
 * wording.
 */
export function ScoreSelector(props: ControlProps<OptionsField>) {
  return (
    <Choices {...props} choices={props.input.options} sideBySide choiceStyle={styles.tile}>
      {({ value, label }, chosen) => (
        <>
          <Text style={[styles.tileValue, chosen && styles.accent]}>{value}</Text>
          <Text numberOfLines={2} style={[styles.tileLabel, chosen && styles.accent]}>
            {label}
          </Text>
        </>
      )}
    </Choices>
  );
}

/**
 * Gives each option a full row, with room for a description. hideOptionValue only leaves out the
 * number at the end of the row; the stored value is the same.
 */
export function MultiOptionSelector(props: ControlProps<OptionsField>) {
  return (
    <Choices {...props} choices={props.input.options} choiceStyle={styles.listRow}>
      {(option, chosen) => (
        <>
          <MarkedLabel option={option} chosen={chosen} />
          {!props.input.hideOptionValue && <Text style={[styles.value, chosen && styles.accent]}>{option.value}</Text>}
        </>
      )}
    </Choices>
  );
}

/**
 * Takes its options from DRUGS and ignores any details of the input beyond its id, label and rule.
 * The note shows each drug's equivalent dose from the table.
 */
export function DrugSelector(props: ControlProps) {
  return (
    <Choices {...props} choices={DRUGS} choiceStyle={styles.listRow}>
      {(drug, chosen) => (
        <>
          <MarkedLabel option={drug} chosen={chosen} />
          <Text style={styles.note}>({drug.equivalent} mg equiv.)</Text>
        </>
      )}
    </Choices>
  );
}

/**
 * Each option is framed and tinted in its own colour when chosen, in place of the common accent,
 * and its icon and text follow.
 */
export function SexSelector(props: ControlProps) {
  return (
    <Choices
      {...props}
      choices={SEXES}
      sideBySide
      choiceStyle={[styles.listRow, styles.centred]}
      chosenStyle={({ color }) => ({ borderColor: color, backgroundColor: withAlpha(color, 0.12) })}
    >
      {({ icon, label, color }, chosen) => (
        <>
          <MaterialCommunityIcons name={icon} size={20} color={chosen ? color : palette.muted} />
          <Text style={[styles.value, chosen && { color }]}>{label}</Text>
        </>
      )}
    </Choices>
  );
}

/**
 * The radio mark and the text of a row, shared by the two list selectors. The text takes all the
 * free width, which pushes whatever the caller draws after it to the right edge.
 */
function MarkedLabel({ option, chosen }: { option: Option; chosen: boolean }) {
  return (
    <>
      <View style={[styles.mark, chosen && styles.markChosen]}>{chosen && <View style={styles.dot} />}</View>
      <View style={styles.texts}>
        <Text style={[styles.label, chosen && styles.labelChosen]}>{option.label}</Text>
        {option.description && <Text style={styles.note}>{option.description}</Text>}
      </View>
    </>
  );
}

/**
 * The mark is 18 wide with a border of 2, which leaves 14 inside; the dot of 8 then has 3 on
 * either side. A radius of half the width makes each a circle, so change both together.
 */
const styles = StyleSheet.create({
  accent: { color: palette.accent },
  tile: { alignItems: "center", gap: 2, paddingHorizontal: 2, paddingVertical: 10 },
  tileValue: { color: "white", fontFamily: fonts.bold, fontSize: 20 },
  tileLabel: { color: palette.muted, fontSize: 10, textAlign: "center" },
  listRow: { flexDirection: "row", alignItems: "center", gap: 10, padding: 13 },
  centred: { justifyContent: "center" },
  mark: {
    width: 18,
    height: 18,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 9,
    borderColor: "#52525b",
  },
  markChosen: { borderColor: palette.accent },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: palette.accent },
  texts: { flex: 1 },
  label: { color: palette.body, fontFamily: fonts.light, fontSize: 14 },
  labelChosen: { color: "white", fontFamily: fonts.bold },
  value: { color: palette.muted, fontFamily: fonts.bold, fontSize: 14 },
  note: { color: palette.muted, fontSize: 12 },
});
