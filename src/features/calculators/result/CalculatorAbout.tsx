/*
 * Shows a folding panel with the explanatory texts of a calculator. It starts closed, and a press
 * on the header flips the one piece of state that sets the chevron, the announced expansion and
 * whether the sections are rendered. The sections are rebuilt as title and text pairs on each
 * render, and a pair without text is left out.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { fonts } from "@/ui/theme/fonts";
import type { CalculatorDefinition } from "../engine/model";
import { framed, palette } from "../palette";

const TITLE = "Acerca de esta calculadora";

export function CalculatorAbout({ about }: Pick<CalculatorDefinition, "about">) {
  const [open, setOpen] = useState(false);
  // References are numbered from 1, so ["A", "B"] gives "1. A" and "2. B" on separate lines. An
  // empty list joins to "", which lets the filter drop its heading just as it does for an empty
  // text.
  const sections = [
    { title: "Fórmula", text: about.formula },
    { title: "Uso clínico", text: about.usage },
    { title: "Limitaciones", text: about.limitations },
    { title: "Referencias", text: about.references.map((citation, index) => `${index + 1}. ${citation}`).join("\n") },
  ].filter(({ text }) => text !== "");

  return (
    <View style={framed}>
      <Pressable
        role="button"
        aria-label={TITLE}
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={styles.header}
      >
        <Text style={styles.title}>{TITLE}</Text>
        <Ionicons name={open ? "chevron-up" : "chevron-down"} size={20} color={palette.muted} />
      </Pressable>
      {open &&
        sections.map(({ title, text }) => (
          <View key={title} style={styles.section}>
            <Text style={styles.sectionTitle}>{title}</Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", padding: 14 },
  title: { color: "white", fontFamily: fonts.medium, fontSize: 14 },
  section: { gap: 4, paddingHorizontal: 14, paddingBottom: 14 },
  sectionTitle: {
    color: palette.accent,
    fontFamily: fonts.bold,
    fontSize: 11,
    letterSpacing: 0.6,
    textTransform: "uppercase",
  },
  text: { color: palette.body, fontSize: 13, lineHeight: 19 },
});
