/*
 * Turns an answer's text into pieces React can draw, plain strings and tappable numbers, using
 * splitCitations to find the markers.
 */
import type { ReactNode } from "react";
import { StyleSheet, Text } from "react-native";
import type { TalyxReference } from "@/backend/ai/references";
import { aiColors } from "../../look";
import { citationGlyph, splitCitations } from "./citations";

/**
 * The index counts from 0: tapping the number 2 passes 1.
 */
export type OnRefPress = (references: TalyxReference[], index: number) => void;

/** The text with its citation markers as circled numbers that can be tapped. */
export function renderTextWithRefs(text: string, references: TalyxReference[], onRefPress: OnRefPress): ReactNode {
  return splitCitations(text, references.length).map((piece, position) =>
    typeof piece === "string" ? (
      piece
    ) : (
      <Text
        key={position}
        role="link"
        aria-label={`Referencia ${piece}`}
        suppressHighlighting
        onPress={() => onRefPress(references, piece - 1)}
        style={styles.inlineRefToken}
      >
        {citationGlyph(piece)}
      </Text>
    ),
  );
}

/**
 * Weight and font style are set outright because a nested Text inherits them, and a number inside
 * italic text would otherwise slant.
 */
const styles = StyleSheet.create({
  inlineRefToken: { fontSize: 17, lineHeight: 24, fontWeight: "700", fontStyle: "normal", color: aiColors.accent },
});
