/*
 * Draws a square that is filled and checked when ticked and faint when disabled, without handling
 * any press.
 */
import { StyleSheet, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { Icon } from "../Icon";
import { aiColors } from "../look";

/** Only the drawing: the row around it takes the touch. */
export function TickBox({ isTicked, isEnabled = true }: { isTicked: boolean; isEnabled?: boolean }) {
  // Later styles win, so a box both ticked and disabled keeps its accent fill but takes the faint
  // border.
  return (
    <View style={[styles.box, isTicked && styles.ticked, !isEnabled && styles.disabled]}>
      {isTicked && <Icon name="check-bold" size={14} color={colors.black} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: colors.textMuted,
  },
  ticked: { borderColor: aiColors.accent, backgroundColor: aiColors.accent },
  disabled: { borderColor: colors.hairline },
});
