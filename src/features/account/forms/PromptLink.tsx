/*
 * Draws a muted question and a highlighted action as one centred button.
 */
import { Pressable, StyleSheet, Text } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

type Props = { question: string; action: string; onPress: () => void };

/** A question and the link that answers it. The whole line takes the press. */
export function PromptLink({ question, action, onPress }: Props) {
  // The label replaces the inner text for screen readers, which announce the action without its
  // question.
  return (
    <Pressable role="button" aria-label={action} onPress={onPress} style={styles.row}>
      <Text style={styles.question}>
        {question} <Text style={styles.action}>{action}</Text>
      </Text>
    </Pressable>
  );
}

/**
 * The nested text inherits size and alignment from the question, so `action` sets only font and
 * colour.
 */
const styles = StyleSheet.create({
  row: { alignSelf: "center", paddingVertical: 10 },
  question: { fontFamily: fonts.light, fontSize: 13, color: colors.textMuted, textAlign: "center" },
  action: { fontFamily: fonts.bold, color: colors.mint },
});
