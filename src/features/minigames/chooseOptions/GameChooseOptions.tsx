/*
 * Runs a question in which the player ticks options and then has them checked. The settings are
 * read and the ticks graded on each render, so `judged` does not trigger the grading: it only
 * decides whether the outcome shows and the rows lock. A press goes through `toggle` into
 * `chosen`, and from there into the grade, the report hook and the result card. Review mode starts
 * with the correct positions ticked and the question already judged.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { HelpRow } from "@/features/interactive-kit/HelpButton";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { useChapterResult } from "@/features/interactive-kit/useChapterResult";
import { fonts } from "@/ui/theme/fonts";
import { gradeChoice } from "./grading";
import { OptionRow } from "./OptionRow";
import { readQuestion } from "./question";
import { ResultCard } from "./ResultCard";

export function GameChooseOptions({ settings, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  const { title, subtitle, backgroundColor, options, correct } = readQuestion(settings);
  // Ticks are kept as positions, so two options with the same text stay separate.
  const [chosen, setChosen] = useState(reviewMode ? correct : []);
  const [judged, setJudged] = useState(reviewMode);
  const [helpOpen, setHelpOpen] = useState(false);

  const result = gradeChoice(correct, chosen);
  const right = result.grade === 100;
  // Without options there is nothing to tick: the hook gets null, the buttons stay hidden and the
  // continue bar shows at once.
  const answerable = options.length > 0;
  useChapterResult(setChapterCustomData, answerable ? result : null);

  // Ticks keep the order in which they were made: with [2] chosen, ticking 0 gives [2, 0], and
  // pressing 2 again leaves [0].
  const toggle = (position: number) =>
    setChosen(chosen.includes(position) ? chosen.filter((other) => other !== position) : [...chosen, position]);

  // Judging does not alter `chosen`, so `right` from this render is already the verdict on the
  // ticks being checked.
  const check = () => {
    setJudged(true);
    playMiniGameHaptic(right ? "correct" : "incorrect");
  };

  // Retrying only clears `judged`, so the earlier ticks remain to be amended; Reset is what
  // empties them.
  return (
    <MiniGameShell backgroundColor={backgroundColor}>
      <ReviewBanner visible={reviewMode} />
      <HelpRow
        side="left"
        text={correct.length > 1 ? "Selecciona las opciones correctas" : "Selecciona la opción correcta"}
        open={helpOpen}
        onToggle={() => setHelpOpen(!helpOpen)}
      />
      <GameTitle title={title} subtitle={subtitle} titleStyle={styles.title} />
      <View style={gameStyles.optionStack}>
        {options.map((text, position) => (
          <OptionRow
            key={position}
            text={text}
            ticked={chosen.includes(position)}
            disabled={judged}
            onPress={() => toggle(position)}
          />
        ))}
      </View>
      {answerable && !judged && (
        <View style={gameStyles.actionRow}>
          <PrimaryButton label="Verificar" disabled={chosen.length === 0} onPress={check} style={styles.check} />
          <PrimaryButton label="Reset" tone="dark" onPress={() => setChosen([])} />
        </View>
      )}
      {judged && !reviewMode && <ResultCard result={result} options={options} onRetry={() => setJudged(false)} />}
      <ContinueBar visible={judged || !answerable} onContinue={() => onNextClick(right)} />
    </MiniGameShell>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: fonts.overlockBold, fontSize: 16, lineHeight: 22 },
  check: { flex: 1 },
});
