/*
 * Draws a round icon in one of the looks listed below, over a faint disc of the same colour. It is
 * hidden from screen readers, so the text around it must carry the meaning.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, View } from "react-native";
import { diplomaColors } from "../look";

const LOOKS = {
  waiting: { glyph: "time", color: diplomaColors.waiting },
  done: { glyph: "checkmark", color: diplomaColors.done },
} as const;

/** A large round mark of how things stand. */
export function Badge({ kind }: { kind: keyof typeof LOOKS }) {
  // The disc appends "26" to the colour as an alpha of 38/255, about 15%. That works only for a
  // colour written as # and six hex digits.
  const { glyph, color } = LOOKS[kind];
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: `${color}26` }]}>
      <Ionicons name={glyph} size={48} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 100,
    height: 100,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    marginVertical: 12,
    borderRadius: 50,
  },
});
