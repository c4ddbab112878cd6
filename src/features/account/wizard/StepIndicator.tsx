/*
 * Draws the wizard's progress as a row of numbered circles joined by lines. The colours and sizes
 * follow from comparing each step's number with `current`, so the component holds no state. Screen
 * readers get the whole row as one element with a single label.
 */
import { Fragment } from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

const UNFINISHED = "#aaaaaa";

/** Numbered circles on a line. `current` counts from 1. */
export function StepIndicator({ current, count }: { current: number; count: number }) {
  // Numbers the steps from 1, so a count of 3 gives [1, 2, 3].
  const steps = Array.from({ length: count }, (_, index) => index + 1);
  return (
    <View accessible role="progressbar" aria-label={`Paso ${current} de ${count}`} style={styles.row}>
      {steps.map((step) => {
        // The line before a circle shares its colour. With `current` 2 of 3, circle 1 is filled
        // mint with a black number, circle 2 is larger with a mint ring, and circle 3 and the line
        // leading to it are grey.
        const color = step <= current ? colors.mint : UNFINISHED;
        const finished = step < current;
        return (
          <Fragment key={step}>
            {step > 1 && <View style={[styles.line, { backgroundColor: color }]} />}
            <View
              style={[
                styles.circle,
                { borderColor: color },
                step === current && styles.current,
                finished && styles.finished,
              ]}
            >
              <Text style={[styles.number, { color: finished ? colors.black : color }]}>{step}</Text>
            </View>
          </Fragment>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 30, flexDirection: "row", alignItems: "center", paddingHorizontal: 24 },
  line: { flex: 1, height: 2 },
  circle: { width: 25, height: 25, alignItems: "center", justifyContent: "center", borderWidth: 2, borderRadius: 15 },
  current: { width: 30, height: 30, borderWidth: 3 },
  finished: { backgroundColor: colors.mint },
  number: { fontFamily: fonts.bold, fontSize: 13 },
});
