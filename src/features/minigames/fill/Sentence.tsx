/*
 * Draws a sentence with its gaps as chips that show a blank or the picked text, coloured by
 * verdict. Texts are split into words that wrap as separate views, and a screen reader gets the
 * whole sentence as one label instead.
 */
import { Fragment } from "react";
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { FillOption, Gap, Picks } from "./fill";

type Props = { gaps: Gap[]; current?: Gap; picks: Picks; color: string };

/** Laid out word by word, since a rounded chip cannot flow inside a text. */
export function Sentence({ gaps, current, picks, color }: Props) {
  // Spaces are dropped here and replaced by the row's gap. An empty or blank text has no match and
  // draws nothing.
  const words = (text: string) =>
    text.match(/\S+/g)?.map((word, index) => (
      <Text key={index} style={[styles.word, { color }]}>
        {word}
      </Text>
    ));
  const spoken = gaps.flatMap(({ key, beforeText, afterText }) => [
    beforeText,
    picks.get(key)?.text ?? "___",
    afterText,
  ]);

  return (
    <View accessible aria-label={spoken.join(" ").replace(/\s+/g, " ").trim()} style={styles.sentence}>
      {gaps.map((gap) => {
        // Punctuation directly after the gap shares an unbroken row with the chip, so it can't
        // wrap onto the next line alone. An afterText of "), then" splits into ")," and " then";
        // one that starts with a space gives an empty string.
        const punctuation = /^[.,;:!?)]*/.exec(gap.afterText)?.[0] ?? "";
        return (
          <Fragment key={gap.key}>
            {words(gap.beforeText)}
            <View style={styles.unbroken}>
              <Blank picked={picks.get(gap.key)} current={gap.key === current?.key} />
              {words(punctuation)}
            </View>
            {words(gap.afterText.slice(punctuation.length))}
          </Fragment>
        );
      })}
    </View>
  );
}

/**
 * The pick is checked first, so an answered gap shows its verdict even while it is still the
 * current one.
 */
function lookOf(picked: FillOption | undefined, current: boolean) {
  if (picked) return { chip: picked.right ? styles.right : styles.wrong, color: "#FFFFFF" };
  return current ? { chip: styles.current, color: MINI_COLORS.ink } : { chip: null, color: "#6B7280" };
}

function Blank({ picked, current }: { picked?: FillOption; current: boolean }) {
  const { chip, color } = lookOf(picked, current);
  return (
    <View style={[styles.blank, chip]}>
      <Text style={[styles.blankText, { color }]}>{picked?.text ?? "___"}</Text>
    </View>
  );
}

/**
 * Each chip has a transparent border of full width, so colouring it for the current gap doesn't
 * shift the words around it. Chips may shrink, which lets a long pick wrap inside the row.
 */
const styles = StyleSheet.create({
  sentence: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "center", gap: 5 },
  word: { fontSize: 17, lineHeight: 26, fontWeight: "700" },
  unbroken: { maxWidth: "100%", flexDirection: "row", alignItems: "center", gap: 1 },
  blank: {
    minWidth: 64,
    flexShrink: 1,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: "transparent",
    backgroundColor: "rgba(255,255,255,0.45)",
  },
  blankText: { fontSize: 16, lineHeight: 22, fontWeight: "800", textAlign: "center" },
  current: { borderColor: "#DBEAFE", backgroundColor: "#FFFFFF" },
  right: { backgroundColor: "#4ADE80" },
  wrong: { backgroundColor: "#F87171" },
});
