/*
 * Runs a quiz in which a chip is dragged onto a zone to answer each question. `state` holds the
 * position, the present drop and the score, and is replaced through the helpers from `connect`;
 * `dragging` is kept apart and controls scrolling and the zone's highlight. A drop is first
 * located, then judged in `place`, which updates the state, gives feedback and reports the answer.
 * A right one brings the button to the next question, a wrong one leaves room for another try, and
 * the continue bar appears at the end.
 */
import { useEffect, useState } from "react";
import { type ScrollView, StyleSheet, Text, View } from "react-native";
import { useAnimatedRef } from "react-native-reanimated";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { asText } from "@/features/interactive-kit/content";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { type Point, useDropZones } from "@/features/interactive-kit/drag/useDropZones";
import { useEdgeScroll } from "@/features/interactive-kit/drag/useEdgeScroll";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { HelpButton } from "@/features/interactive-kit/HelpButton";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { ProgressTrack } from "@/features/interactive-kit/ProgressTrack";
import { ResultBanner } from "@/features/interactive-kit/ResultBanner";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { useChapterResult } from "@/features/interactive-kit/useChapterResult";
import { shuffleArray } from "@/lib/random";
import { CompletionBox } from "./CompletionBox";
import { ConnectMiniTutorial } from "./ConnectMiniTutorial";
import { type ConnectOption, movedOn, readConnect, sameAsText, startConnect, withDrop } from "./connect";
import { DraggableConnectOption } from "./DraggableConnectOption";
import { DropZone, useShake } from "./DropZone";

export function GameConnect({ settings, reviewMode, onAnswer, onNextClick, setChapterCustomData }: MiniGameProps) {
  const { title, feedback, backgroundColor, questions, options } = readConnect(settings);
  const total = questions.length;
  // Shuffled once, in the state's initialiser, so the chips keep their places through renders and
  // questions. The spread hands over a copy and leaves the list that was read untouched.
  const [chips] = useState(() => shuffleArray([...options]));
  const [state, setState] = useState(() => startConnect(total, reviewMode));
  const [dragging, setDragging] = useState(false);
  const [tutorialOpen, setTutorialOpen] = useState(false);
  const { zoneRef, zoneAt } = useDropZones();
  const { offset, shake } = useShake();
  const page = useAnimatedRef<ScrollView>();
  // While a chip is held the shell's own scrolling is off, and this gets the same page and flag.
  const edgeScroll = useEdgeScroll(page, dragging);

  const { position, drop, rightCount, finished, answerStats } = state;
  useChapterResult(setChapterCustomData, { answerStats });

  const question = questions[position];
  // Capped at `total`, so a position past the end still reads "5 de 5". With no questions it is 0.
  const number = Math.min(position + 1, total);
  // Matches by value, not by shown text. Undefined when no chip carries the answer.
  const rightChip = chips.find(({ value }) => sameAsText(value, question?.answer));
  // Three states: true in review or after a right drop, false after a wrong one, undefined while
  // nothing has been dropped.
  const verdict = reviewMode || drop?.right;
  // A wrong answer does not lock, so another chip can be dropped straight onto it without pressing
  // retry first.
  const locked = finished || verdict === true || !question;
  // A question that no chip answers can be passed, uncounted.
  const canMoveOn = !!question && !finished && (verdict || !rightChip);
  // In review the zone shows the expected answer; if no chip matches or the chip has no text, the
  // answer's value is shown instead.
  const shownInZone = reviewMode ? { text: rightChip?.text, value: question?.answer } : drop?.option;

  // On a small screen the button that a right answer brings lies below the fold.
  const answeredRight = drop?.right === true;
  // Depends on a boolean, so it scrolls once when the answer turns right and not at each later
  // render.
  useEffect(() => {
    if (answeredRight) page.current?.scrollToEnd();
  }, [answeredRight, page]);

  // Reached from a drop on the zone and directly through `onPlace`. Each accepted attempt is
  // reported by `onAnswer`, wrong ones included.
  const place = (option: ConnectOption) => {
    if (locked) return;
    const right = sameAsText(option.value, question.answer);
    // `locked` belongs to the render this function was made in, so the latest state is checked
    // here again: a right answer already recorded is not overwritten by a second drop that was
    // still being located.
    setState((current) => (current.drop?.right ? current : withDrop(current, option, right)));
    if (!right) shake();
    playMiniGameHaptic(right ? "correct" : "incorrect");
    onAnswer(option.value, right);
  };

  // Locating the release is asynchronous, and a null zone means the chip was let go elsewhere.
  // That costs no attempt: it gives a warning tap and leaves the state alone.
  const dropAt = async (option: ConnectOption, release: Point) => {
    if ((await zoneAt(release)) !== null) place(option);
    else if (!locked) playMiniGameHaptic("warning");
  };

  const retry = () => {
    // Only the drop is cleared; position, score and statistics stay. The chip just tried was
    // disabled for matching the drop, and can be used again.
    setState({ ...state, drop: null });
    playMiniGameHaptic("warning");
  };

  const moveOn = () => {
    setState(movedOn(state, total));
    // `number` still belongs to the question being left. After the last one there is nothing to
    // scroll back to, so the page stays at the bottom with the completion box.
    if (number === total) return;
    playMiniGameHaptic("next");
    // Undoes the scroll to the end that the right answer caused, so the next question is in view.
    page.current?.scrollTo({ y: 0 });
  };

  const toggleTutorial = () => {
    setTutorialOpen(!tutorialOpen);
    playMiniGameHaptic("tap");
  };

  return (
    <MiniGameShell backgroundColor={backgroundColor} scrollEnabled={!dragging} scrollRef={page}>
      <ReviewBanner visible={reviewMode} />
      <View style={styles.topRow}>
        <ProgressTrack done={number} total={total} style={styles.track} />
        <HelpButton open={tutorialOpen} onPress={toggleTutorial} />
      </View>
      <GameTitle title={title} titleStyle={styles.title} />
      {tutorialOpen && <ConnectMiniTutorial onClose={() => setTutorialOpen(false)} />}
      <View style={[gameStyles.card, styles.questionCard]}>
        <MarkdownText style={styles.question}>{question?.text ?? ""}</MarkdownText>
        <DropZone
          ref={zoneRef(0)}
          text={shownInZone && (shownInZone.text || asText(shownInZone.value))}
          verdict={verdict}
          inviting={dragging}
          offset={offset}
        />
      </View>
      <View style={[gameStyles.optionWrap, styles.chips]}>
        {chips.map((option, index) => (
          <DraggableConnectOption
            key={index}
            option={option}
            disabled={locked || sameAsText(option.value, drop?.option.value)}
            onHeld={setDragging}
            onDrop={(release) => void dropAt(option, release)}
            onPlace={() => place(option)}
            edgeScroll={edgeScroll}
          />
        ))}
      </View>
      <ResultBanner correct={verdict} />
      {feedback && (reviewMode || verdict === false) ? (
        <View style={gameStyles.feedbackBox}>
          <MarkdownText style={styles.feedback}>{feedback}</MarkdownText>
        </View>
      ) : null}
      {verdict === false && !finished && <PrimaryButton label="Intentar de nuevo" tone="red" onPress={retry} />}
      {canMoveOn && <PrimaryButton label={number < total ? "Siguiente pregunta" : "Finalizar"} onPress={moveOn} />}
      {finished && <CompletionBox right={rightCount} total={total} />}
      <Text style={styles.counter}>{`Pregunta ${number} de ${total}`}</Text>
      <ContinueBar visible={finished || !question} onContinue={() => onNextClick(rightCount === total)} />
    </MiniGameShell>
  );
}

/**
 * The chips' `zIndex` lifts their row above its siblings, so that a chip dragged up to the
 * question card passes over it.
 */
const styles = StyleSheet.create({
  topRow: { flexDirection: "row", alignItems: "center", gap: 14 },
  track: { flex: 1 },
  title: { fontSize: 18, fontWeight: "600", textAlign: "center" },
  questionCard: { alignItems: "center", gap: 14, padding: 18 },
  question: { fontSize: 14, lineHeight: 22, textAlign: "center" },
  // Wider than the page's margins allow, so that three chips share a row on a narrow phone too.
  chips: { zIndex: 2, marginHorizontal: -12 },
  feedback: { fontSize: 14, lineHeight: 20 },
  counter: { fontSize: 13, fontWeight: "700", textAlign: "center", color: MINI_COLORS.muted },
});
