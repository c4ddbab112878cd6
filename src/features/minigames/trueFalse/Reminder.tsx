/*
 * Shows a Markdown reminder in a card, or nothing at all for an empty text, so the caller can pass
 * the setting on without checking it.
 */
import { StyleSheet, View } from "react-native";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";

export function Reminder({ text }: { text: string }) {
  if (!text) return null;
  return (
    <View style={[gameStyles.card, styles.box]}>
      <MarkdownText style={styles.text}>{text}</MarkdownText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16 },
  text: { fontSize: 15, lineHeight: 22 },
});
