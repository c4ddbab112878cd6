/*
 * Shows one gap's options as pills and, once one is picked, the verdict, with feedback if the pick
 * was wrong. It holds no state: a tap leaves through onPick and returns as picked, which then
 * disables the pills.
 */
import { StyleSheet, Text, View } from "react-native";
import { ChoicePill } from "@/features/interactive-kit/ChoicePill";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { ResultBanner } from "@/features/interactive-kit/ResultBanner";
import { TapShield } from "@/ui/TapShield";
import type { FillOption, Gap } from "./fill";

/**
 * picked stays undefined until the gap is answered; disabled locks the pills even without a pick.
 */
type Props = { gap: Gap; picked?: FillOption; disabled: boolean; onPick: (option: FillOption) => void };

/** Mounted afresh for each gap. */
export function GapOptions({ gap, picked, disabled, onPick }: Props) {
  // Options are compared by position, so two with the same text stay distinct. If 0 is right and 2
  // is picked, pill 0 is marked correct, pill 2 selected and incorrect, and the others neither.
  return (
    <>
      {gap.label ? (
        <View style={styles.label}>
          <Text style={styles.labelText}>{gap.label}</Text>
        </View>
      ) : null}
      <View style={gameStyles.optionStack}>
        {gap.options.map((option) => (
          <ChoicePill
            key={option.position}
            selected={option.position === picked?.position}
            correct={picked && option.right}
            incorrect={option.position === picked?.position}
            disabled={disabled || !!picked}
            onPress={() => onPick(option)}
          >
            {option.text}
          </ChoicePill>
        ))}
        <TapShield />
      </View>
      <ResultBanner correct={picked?.right} />
      {picked?.feedback && !picked.right ? (
        <View style={gameStyles.feedbackBox}>
          <MarkdownText style={styles.feedback}>{picked.feedback}</MarkdownText>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  label: {
    alignSelf: "center",
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: "rgba(255,255,255,0.85)",
  },
  labelText: { fontSize: 12, fontWeight: "800", color: MINI_COLORS.ink },
  feedback: { fontSize: 14, lineHeight: 20 },
});
