/*
 * Lays out a dark screen with a header row above the children it is given, and offers a wide
 * button for use in such content. Both kinds of button take the same PdfAction shape, and in both
 * a busy action swaps the icon for a spinner and blocks presses. The close button goes back
 * through useNavigate, so a caller supplies only the action on the other side.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import type { ReactNode } from "react";
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "../theme/colors";
import { fonts } from "../theme/fonts";
import { textStyles } from "../theme/text";

export type PdfAction = {
  icon: keyof typeof MaterialCommunityIcons.glyphMap;
  /**
   * The round button shows only its icon, so there this text reaches the user through aria-label
   * alone; the pill prints it too.
   */
  label: string;
  onPress: () => void;
  /**
   * On the round button this blocks presses and lowers the opacity to 0.35.
   */
  disabled?: boolean;
  /**
   * Set it while the action runs, so that a second press cannot start it again. Unlike disabled,
   * it does not fade the round button.
   */
  busy?: boolean;
};

/** The frame of a screen that shows one document: close, the title and one action, over the content. */
export function PdfSheet({ title, action, children }: { title: string; action: PdfAction; children: ReactNode }) {
  const navigate = useNavigate();
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <PdfActionButton icon="close" label="Cerrar" onPress={navigate.back} />
        <Text role="heading" numberOfLines={1} style={[textStyles.strong, styles.title]}>
          {title}
        </Text>
        <PdfActionButton {...action} />
      </View>
      {children}
    </View>
  );
}

/**
 * The circle is 40 across, and a hitSlop of 6 on each side widens the touch area to 52 by 52.
 */
function PdfActionButton({ icon, label, onPress, disabled, busy }: PdfAction) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled || busy}
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [styles.round, pressed && styles.pressed, disabled && styles.disabled]}
    >
      {busy ? (
        <ActivityIndicator color={colors.white} />
      ) : (
        <MaterialCommunityIcons name={icon} size={22} color={colors.white} />
      )}
    </Pressable>
  );
}

/** The main button of such a screen. */
export function PdfPillButton({ icon, label, onPress, busy }: PdfAction) {
  // A busy pill stays at the pressed opacity of 0.75 and keeps its label beside the spinner.
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [styles.pill, (pressed || busy) && styles.pressed]}
    >
      {busy ? (
        <ActivityIndicator color={colors.black} />
      ) : (
        <MaterialCommunityIcons name={icon} size={20} color={colors.black} />
      )}
      <Text style={styles.pillLabel}>{label}</Text>
    </Pressable>
  );
}

/**
 * The title fills the room between two round buttons of equal width, which keeps it centred on the
 * screen. Each radius is half its button's height, 20 of 40 and 25 of 50, so change them together.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.black },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    paddingTop: 16,
    paddingBottom: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.hairline,
  },
  title: { flex: 1, fontSize: 16, textAlign: "center" },
  round: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.raised,
  },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    height: 50,
    paddingHorizontal: 26,
    borderRadius: 25,
    backgroundColor: colors.mint,
  },
  pillLabel: { fontFamily: fonts.bold, fontSize: 15, color: colors.black },
  pressed: { opacity: 0.75 },
  disabled: { opacity: 0.35 },
});
