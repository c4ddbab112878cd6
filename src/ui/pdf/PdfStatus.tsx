/*
 * Two centred panels: one with a spinner and a line of text, the other with an error icon, a
 * heading and an optional message. Both put their children last, so a caller can add a button or a
 * note beneath.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import type { ReactNode } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from "react-native";
import { colors } from "../theme/colors";
import { textStyles } from "../theme/text";

// What stands in a document's place while there is none to show.

export function PdfWaiting({ text, children }: { text: string; children?: ReactNode }) {
  return (
    <View style={styles.centre}>
      <ActivityIndicator size="large" color={colors.mint} aria-label={text} />
      <Text style={[textStyles.strong, styles.centred]}>{text}</Text>
      {children}
    </View>
  );
}

/**
 * Scrolls, so that a long message stays reachable on a small screen. An empty message is left out
 * like a missing one.
 */
export function PdfFailure({ title, message, children }: { title: string; message?: string; children?: ReactNode }) {
  return (
    <ScrollView contentContainerStyle={styles.centre}>
      <MaterialCommunityIcons aria-hidden name="alert-circle-outline" size={52} color={colors.error} />
      <Text role="heading" style={[textStyles.strong, styles.centred, styles.title]}>
        {title}
      </Text>
      {message ? <Text style={[textStyles.body, styles.centred, styles.message]}>{message}</Text> : null}
      {children}
    </ScrollView>
  );
}

/**
 * As scroll content, flexGrow lets the panel fill the screen when it is short, which centres it,
 * and grow past it when it is long.
 */
const styles = StyleSheet.create({
  centre: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 14, padding: 28 },
  centred: { textAlign: "center" },
  title: { fontSize: 17 },
  message: { fontSize: 14, lineHeight: 20, color: colors.textMuted },
});
