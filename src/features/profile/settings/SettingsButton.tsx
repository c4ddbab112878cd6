/*
 * Gives the shared button the settings' dark look, and offers matching styles for rows that are
 * not buttons.
 */
import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";

const DARK = "rgb(36,37,38)";

/**
 * The caller's props come last and override these defaults; a style passed in replaces the shape
 * instead of adding to it.
 */
export function SettingsButton(props: ComponentProps<typeof OzmiButton>) {
  return <OzmiButton color={DARK} letterColor={colors.white} style={settingsStyles.shape} {...props} />;
}

export const settingsStyles = StyleSheet.create({
  shape: { minHeight: 48, borderRadius: 12 },
  /** For what stands among the buttons without being one. */
  row: { marginTop: 10, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: DARK },
});
