import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { Flashcards } from "@/features/media/flashcards/Flashcards";
import { colors } from "@/ui/theme/colors";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { LessonList } from "../syllabus/LessonList";
import type { LessonNote } from "./useLessonNote";

/** The tabs of a lesson's page. "Notas" opens the editor over the page and leaves the shown tab as it is. */
export function OzmiTabs({ note }: { note: LessonNote }) {
  const [shown, setShown] = useState<"Lecciones" | "Flashcards">("Lecciones");
  const titles = [
    "Lecciones",
    "Notas",
    ...(note.cards.flashCards.length > 0 ? (["Flashcards"] as const) : []),
  ] as const;

  return (
    <View style={styles.block}>
      <View role="tablist" style={styles.tabs}>
        {titles.map((title, index) => (
          <Pressable
            key={title}
            role="tab"
            aria-selected={title === shown}
            onPress={() => (title === "Notas" ? note.openEditor() : setShown(title))}
            style={[styles.tab, index > 0 && styles.divided, title === shown && styles.shown]}
          >
            <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.label, title !== shown && styles.idle]}>
              {title}
            </Text>
          </Pressable>
        ))}
      </View>
      {shown === "Lecciones" ? <LessonList /> : <Flashcards {...note.cards} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  tabs: { flexDirection: "row", overflow: "hidden", borderRadius: 12, borderWidth: 1, borderColor: colors.hairline },
  tab: { flex: 1, height: 44, alignItems: "center", justifyContent: "center" },
  divided: { borderLeftWidth: 1, borderLeftColor: colors.hairline },
  shown: { backgroundColor: colors.hairline },
  idle: { color: colors.textMuted },
});
