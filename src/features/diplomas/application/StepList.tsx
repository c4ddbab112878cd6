/*
 * Lists the application's steps, each with a coloured dot and a title. `lookOf` picks the look by
 * comparing a step's place with `current`, so the list keeps no state. The colour is also put into
 * words, since a screen reader cannot tell the dots apart.
 */
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { diplomaColors } from "../look";
import { applicationSteps } from "./applicationSteps";

/**
 * `spoken` follows the title in the row's label, as in "En revisión: en curso".
 */
const DONE = { dot: diplomaColors.done, text: colors.white, spoken: "completado" };
const UNDER_WAY = { dot: diplomaColors.waiting, text: colors.white, spoken: "en curso" };
const TO_COME = { dot: "#444", text: diplomaColors.dimText, spoken: "pendiente" };

/**
 * With `current` at 3, steps 1 and 2 are done, 3 is under way, and 4 and 5 are to come.
 */
function lookOf(step: number, current: number) {
  if (step === current) return UNDER_WAY;
  return step < current ? DONE : TO_COME;
}

/** The steps of an application. `current` counts from 1. */
export function StepList({ current }: { current: number }) {
  return (
    <View role="list" style={styles.list}>
      {applicationSteps.map(({ title }, index) => {
        // The index starts at 0 and steps at 1. The title serves as the key below, so no two steps
        // may share one.
        const { dot, text, spoken } = lookOf(index + 1, current);
        return (
          <View key={title} accessible role="listitem" aria-label={`${title}: ${spoken}`} style={styles.step}>
            <View style={[styles.dot, { backgroundColor: dot }]} />
            <Text style={[styles.title, { color: text }]}>{title}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: "stretch", gap: 16, padding: 20, borderRadius: 12, backgroundColor: "rgba(255,255,255,0.06)" },
  step: { flexDirection: "row", alignItems: "center", gap: 14 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  title: { ...textStyles.label, flex: 1, fontSize: 15 },
});
