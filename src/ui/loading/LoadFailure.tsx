/*
 * Centres an icon, a message and an optional button, with the caller's children below them. It
 * does no loading and keeps no state: a press on the button calls `onRetry`, and the caller
 * decides when this view goes away.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { PropsWithChildren } from "react";
import { StyleSheet, Text, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

type Props = {
  message: string;
  /**
   * Without it no button is drawn, and `retryText` and `retryColor` have no effect.
   */
  onRetry?: () => void;
  retryText?: string;
  retryColor?: string;
  darkMode?: boolean;
  /**
   * Leaves the background unpainted, so that the list's own shows through. `darkMode` still picks
   * the colour of the message, so a list on a light ground has to pass false for it.
   */
  inList?: boolean;
};

/** Fills a screen whose content could not be read, or a list on its own ground. The way back is the screen's header. */
export function LoadFailure({
  message,
  onRetry,
  retryText = "Reintentar",
  retryColor = colors.mint,
  darkMode = true,
  inList = false,
  children,
}: PropsWithChildren<Props>) {
  return (
    <View style={[styles.screen, !inList && { backgroundColor: darkMode ? colors.black : colors.white }]}>
      <Ionicons name="alert-circle-outline" size={44} color={colors.grey} aria-hidden />
      <Text role="alert" style={[textStyles.label, styles.message, !darkMode && styles.onLight]}>
        {message}
      </Text>
      {onRetry && <OzmiButton text={retryText} color={retryColor} isCourse onPress={onRetry} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", gap: 12, padding: 32 },
  message: { fontSize: 16, lineHeight: 22, textAlign: "center" },
  onLight: { color: colors.black },
});
