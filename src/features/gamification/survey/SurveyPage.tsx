/*
 * Gives the survey's screens their common layout and controls: a scrolling page of limited width,
 * a main button and an underlined link for the lesser choice.
 */
import type { PropsWithChildren } from "react";
import { Pressable, ScrollView, StyleSheet, Text } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

export function SurveyPage({ children }: PropsWithChildren) {
  // The inset is added to the fixed space so that the last control stays clear of the system's
  // bottom area: an inset of 34 gives a padding of 66.
  const { bottom } = useSafeAreaInsets();
  // The content style grows to the full height, so a child with flexGrow can centre itself on a
  // tall screen, while longer content scrolls.
  return <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 32 }]}>{children}</ScrollView>;
}

type Action = { text: string; onPress: () => void };

export function SurveyButton(action: Action) {
  return <OzmiButton {...action} color={colors.mint} fontSize={16} style={styles.button} />;
}

export function SurveyLink({ text, onPress }: Action) {
  return (
    <Pressable role="button" aria-label={text} onPress={onPress} style={styles.link}>
      <Text style={styles.linkText}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, width: "100%", maxWidth: 520, alignSelf: "center", paddingHorizontal: 24, paddingTop: 8 },
  button: { minHeight: 52, borderRadius: 26 },
  link: { alignSelf: "center", marginTop: 10, padding: 12 },
  linkText: { ...textStyles.label, fontSize: 15, textDecorationLine: "underline" },
});
