/*
 * Shows a titled panel of questions that unfold to their answers. The list only lays out the rows
 * and tells the last one apart, while each row keeps its own open state, so opening one leaves the
 * others as they are. Answers are markdown and go through the shared Markdown component with
 * smaller text.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { Collapsible } from "@/ui/accordion/Collapsible";
import { Markdown } from "@/ui/markdown/Markdown";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { Faq } from "./faqs";

/**
 * Rows are keyed by position, so if `items` changes, an open row stays open at its place and shows
 * whichever question is now there.
 */
export function FAQQuestions({ title, items }: { title: string; items: Faq[] }) {
  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.panel}>
        {items.map((faq, index) => (
          <FAQItem key={index} faq={faq} isLast={index === items.length - 1} />
        ))}
      </View>
    </View>
  );
}

function FAQItem({ faq, isLast }: { faq: Faq; isLast: boolean }) {
  // Each answer starts folded.
  const [isExpanded, setExpanded] = useState(false);
  // The line between rows belongs to the upper one, so the last has none. The answer lies outside
  // the Pressable, and touching it does not fold the row.
  return (
    <View style={!isLast && styles.separated}>
      <Pressable
        role="button"
        aria-label={faq.question}
        aria-expanded={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Text style={styles.question}>{faq.question}</Text>
        <Ionicons name={isExpanded ? "chevron-up" : "chevron-down"} size={20} color={colors.grey} />
      </Pressable>
      <Collapsible open={isExpanded}>
        <Markdown text={faq.answer} styles={answerLook} style={styles.answer} />
      </Collapsible>
    </View>
  );
}

/**
 * Passed as overrides to Markdown, where `styles.answer` is for the container. Tables keep a width
 * of 600 whatever the screen.
 */
const answerLook = StyleSheet.create({
  body: { fontSize: 12, lineHeight: 18 },
  table: { width: 600 },
});

/**
 * `flex: 1` on the question makes long text wrap and keeps the chevron at the right edge.
 */
const styles = StyleSheet.create({
  block: { width: "90%", alignSelf: "center", gap: 14, marginTop: 30 },
  title: { ...textStyles.heading, color: "#d3d3d3" },
  panel: { paddingHorizontal: 16, borderRadius: 16, backgroundColor: colors.surface },
  separated: { borderBottomWidth: 1, borderColor: colors.hairline },
  row: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 16 },
  pressed: { opacity: 0.7 },
  question: { ...textStyles.label, flex: 1, lineHeight: 20 },
  answer: { paddingBottom: 16 },
});
