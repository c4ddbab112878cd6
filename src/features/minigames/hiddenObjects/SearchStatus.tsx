/*
 * Floats the counter, the instructions and the button onward over the picture. Progress is passed
 * in from outside, and the one thing remembered here is whether the instructions are still open.
 * Instructions and button share the same place at the bottom. They stay apart because completion
 * hides the first, and the parent passes onContinue only after completion.
 */
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { ScalePressable } from "@/ui/press/ScalePressable";

type Props = {
  found: number;
  total: number;
  /**
   * Given by the parent rather than worked out from the counts, since 0 of 0 is not a completed
   * search there.
   */
  complete: boolean;
  /** Starts with the instructions showing. */
  instructed: boolean;
  /**
   * Leaving it out hides the button, so the parent controls when the player may go on.
   */
  onContinue?: () => void;
};

/** What floats over the picture. Only its buttons take touches: an object may lie under the rest. */
export function SearchStatus({ found, total, complete, instructed, onContinue }: Props) {
  // Reads instructed at mount alone. Once dismissed, the instructions stay away until the
  // component is mounted anew.
  const [instructing, setInstructing] = useState(instructed);
  return (
    <>
      <View style={styles.corner}>
        <View style={styles.tag}>
          <Text style={styles.count}>{`${found}/${total}`}</Text>
        </View>
        {complete && (
          <View style={[styles.tag, styles.badge]}>
            <Text style={[styles.light, styles.badgeText]}>Completo</Text>
          </View>
        )}
      </View>
      {instructing && !complete && (
        <View style={[styles.floating, styles.instructions]}>
          <View style={styles.passive}>
            <Text style={styles.light}>{`Encuentra los ${total} objetos ocultos`}</Text>
          </View>
          <Pressable
            role="button"
            aria-label="Ocultar instrucciones"
            hitSlop={10}
            onPress={() => setInstructing(false)}
          >
            <Text style={[styles.light, styles.cross]}>×</Text>
          </Pressable>
        </View>
      )}
      {onContinue && (
        <ScalePressable pressedScale={0.96} onPress={() => onContinue()} style={[styles.floating, styles.wayOn]}>
          <Text style={[styles.light, styles.wayOnText]}>Continuar</Text>
        </ScalePressable>
      )}
    </>
  );
}

/**
 * The corner ignores touches altogether. The instructions use "box-none" with a passive text
 * inside, so that the cross can be pressed while a touch beside it falls through to an object
 * below. Setting either to the default would block objects under the bar.
 */
const styles = StyleSheet.create({
  corner: { position: "absolute", top: 12, right: 12, alignItems: "flex-end", gap: 6, pointerEvents: "none" },
  tag: {
    paddingHorizontal: 11,
    paddingVertical: 7,
    borderRadius: 12,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 2px 8px rgba(11,16,32,0.18)",
  },
  count: { fontSize: 14, lineHeight: 18, fontWeight: "900", color: MINI_COLORS.ink },
  badge: { paddingVertical: 5, backgroundColor: MINI_COLORS.amber },
  badgeText: { fontSize: 12, fontWeight: "900" },
  light: { fontSize: 14, fontWeight: "700", color: "#FFFFFF" },
  floating: { position: "absolute", bottom: 14, alignSelf: "center", maxWidth: "94%", borderRadius: 26 },
  instructions: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: "rgba(11,16,32,0.82)",
    pointerEvents: "box-none",
  },
  passive: { flexShrink: 1, pointerEvents: "none" },
  cross: { fontSize: 20, lineHeight: 24 },
  wayOn: {
    minHeight: 50,
    justifyContent: "center",
    paddingHorizontal: 32,
    backgroundColor: "#00C896",
    boxShadow: "0 6px 16px rgba(0,60,45,0.35)",
  },
  wayOnText: { fontSize: 17, fontWeight: "900" },
});
