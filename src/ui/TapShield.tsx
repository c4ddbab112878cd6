import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";

/** Longer than a double tap takes. */
const SHIELDED_MS = 400;

/**
 * Takes every touch on its parent for a moment after it mounts. Without it, the second tap of a double tap on "Siguiente"
 * would answer the next question unread.
 */
export function TapShield() {
  const [up, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), SHIELDED_MS);
    return () => clearTimeout(timer);
  }, []);
  // Left to itself, a phone makes no native view of one that paints nothing.
  return up && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
