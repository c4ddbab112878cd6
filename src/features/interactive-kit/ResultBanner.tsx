/*
 * Shows the verdict on an answer in one of two looks, announced politely to screen readers when it
 * changes.
 */
import { StyleSheet, Text, View } from "react-native";
import { isPresent } from "@/lib/lists";
import { MINI_COLORS, STATE_LOOKS } from "./colors";

const RIGHT = { fill: STATE_LOOKS.correct.backgroundColor, color: MINI_COLORS.green, wording: "Correcto" };
const WRONG = { fill: "#FFF3E0", color: "#B45309", wording: "Revisa tu respuesta" };

/** Draws nothing until there is a result. */
export function ResultBanner({ correct, text }: { correct?: boolean | null; text?: string }) {
  // False is a result and must get past this check; only null or undefined means that there is
  // none yet.
  if (!isPresent(correct)) return null;
  // The wording here is a fallback: an empty `text` gives way to it as well as a missing one.
  const { fill, color, wording } = correct ? RIGHT : WRONG;
  return (
    <View aria-live="polite" style={[styles.banner, { backgroundColor: fill }]}>
      <Text style={[styles.text, { color }]}>{text || wording}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { padding: 14, borderRadius: 14 },
  text: { fontSize: 15, lineHeight: 21, fontWeight: "800" },
});
