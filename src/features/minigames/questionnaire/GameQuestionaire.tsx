/*
 * Runs the quiz from the first question to the score card. A pick is stored by question id,
 * reported to the chapter with the grade so far, and met with a haptic; moving on shows the next
 * question or, after the last, the score. Review mode opens straight on the score card.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { percentRight } from "../percentRight";
import { QuestionPage } from "./QuestionPage";
import { type Answers, countRight, type Option, readQuestionnaire } from "./questionnaire";
import { ScoreCard } from "./ScoreCard";

const BACKGROUND = "#F8FAFC";

export function GameQuestionaire({ settings, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  const questions = readQuestionnaire(settings);
  const total = questions.length;
  const [index, setIndex] = useState(0);
  const [answers, setAnswers] = useState<Answers>(new Map());
  const [finished, setFinished] = useState(reviewMode);

  if (finished) {
    // In review no answers are held in state, so a full score is shown.
    const right = reviewMode ? total : countRight(questions, answers);
    return (
      <MiniGameShell key="score" backgroundColor={BACKGROUND} contentStyle={styles.centred}>
        <ReviewBanner visible={reviewMode} />
        <ScoreCard right={right} total={total} onContinue={() => onNextClick(right === total)} />
      </MiniGameShell>
    );
  }

  const question = questions[index];

  const pick = ({ value, right }: Option) => {
    if (!question) return;
    // A new map, because state must not be changed in place. The sums below use it too, as answers
    // still holds the old map during this render.
    const given = new Map(answers).set(question.id, { selectedValue: value, isCorrect: right });
    setAnswers(given);
    // The grade is taken over all the questions, so one right answer out of four reports 25 at
    // first.
    setChapterCustomData({
      answers: Object.fromEntries(given),
      grade: percentRight(countRight(questions, given), total),
    });
    playMiniGameHaptic(right ? "correct" : "incorrect");
  };

  const next = () => {
    // With no questions the total is 0, so the first step already finishes the quiz.
    const isLast = index + 1 >= total;
    if (isLast) setFinished(true);
    else setIndex(index + 1);
    playMiniGameHaptic(isLast ? "complete" : "next");
  };

  return (
    // A page of its own for each question starts at its top, and takes its timer with it when it goes.
    <MiniGameShell key={index} backgroundColor={BACKGROUND}>
      <QuestionPage
        question={question}
        counter={`${Math.min(index + 1, total)} de ${total}`}
        answer={question && answers.get(question.id)}
        onPick={pick}
        onNext={next}
      />
    </MiniGameShell>
  );
}

const styles = StyleSheet.create({
  centred: { justifyContent: "center" },
});
