/*
 * Runs one multiple choice question, from raw settings to a reported answer. The settings are read
 * into options on each render, and the position of the pressed option is the state from which the
 * selection, the feedback and the cheer follow. The first press reports the answer and locks the
 * choices, and the continue bar then hands control back. In review mode the choices are locked
 * from the start and the stored answer is shown as selected.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { RichMarkdown } from "@/features/interactive-kit/markdown/RichMarkdown";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { fonts } from "@/ui/theme/fonts";
import { ZoomablePicture } from "../ZoomablePicture";
import { Cheer } from "./Cheer";
import { QuizChoice } from "./QuizChoice";
import { type QuizOption, readQuiz } from "./quiz";

/**
 * Keeps the fraction: 2500 ms gives 2.5.
 */
const secondsSince = (start: number) => (Date.now() - start) / 1000;

export function GameQuiz({ settings, reviewMode, onAnswer, onNextClick, setChapterCustomData }: MiniGameProps) {
  const { options, correctAnswer, ...quiz } = readQuiz(settings);
  // Date.now is passed, not called, so React reads the clock at the first render only.
  const [startedAt, setStartedAt] = useState(Date.now);
  const [picked, setPicked] = useState<number | null>(null);
  const answered = reviewMode || picked !== null;
  // A position, not a value. In review, findIndex gives -1 if no option has the stored value, and
  // since no position is -1 nothing looks picked.
  const selected = reviewMode ? options.findIndex(({ value }) => value === correctAnswer) : picked;

  // The position goes into state because values may repeat or be of any type. The callbacks get
  // the option's own value, with a grade of 100 or 0 and nothing between.
  const pick = ({ value, right }: QuizOption, position: number) => {
    setPicked(position);
    playMiniGameHaptic(right ? "correct" : "incorrect");
    onAnswer(value, right, secondsSince(startedAt));
    setChapterCustomData({ selectedAnswer: value, isCorrect: right, correctAnswer, grade: right ? 100 : 0 });
  };

  // Clearing the pick and restarting the clock lets the same mounted quiz be played again, with
  // its time counted from here.
  const leave = () => {
    onNextClick();
    setPicked(null);
    setStartedAt(Date.now);
  };

  // The cheer depends on picked and not on selected, so a review shows the right answer without
  // celebrating it. With no options there is nothing to press, so the continue bar shows at once.
  return (
    <View style={styles.page}>
      <MiniGameShell backgroundColor={quiz.backgroundColor}>
        <ReviewBanner visible={reviewMode} />
        <RichMarkdown text={quiz.context} align="center" style={styles.context} />
        <GameTitle subtitle={quiz.subtitle} subtitleStyle={styles.centred} />
        <ZoomablePicture asset={quiz.illustration} />
        <RichMarkdown text={quiz.question} align="center" color={MINI_COLORS.ink} style={styles.question} />
        <View role="radiogroup" style={gameStyles.optionStack}>
          {options.map((option, position) => (
            <QuizChoice
              key={position}
              option={option}
              answered={answered}
              picked={position === selected}
              onPress={() => pick(option, position)}
            />
          ))}
        </View>
        <ContinueBar visible={answered || options.length === 0} onContinue={leave} />
      </MiniGameShell>
      {picked !== null && options[picked]?.right && <Cheer />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  context: { fontFamily: fonts.overlockBold },
  centred: { textAlign: "center" },
  question: { fontFamily: fonts.overlockBlack, lineHeight: 26 },
});
