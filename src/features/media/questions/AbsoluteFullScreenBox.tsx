import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { VideoControls } from "../interactiveVideo/useVideoPlayer";
import { useVideoContext } from "../interactiveVideo/VideoContext";
import { AnimatedIconBox } from "./AnimatedIconBox";
import { FeedBackBox } from "./FeedBackBox";
import { VERDICT_MS } from "./questionEngine";

const SUMMARY_FROM = 99;

type Props = Pick<VideoControls, "handleVideoTime" | "togglePlay"> & {
  progress: number;
  onNextLesson: () => void;
  lastLesson?: boolean;
};

/** What stands over the middle of the video: the verdict on an answer, and the summary at the end. */
export function AbsoluteFullScreenBox({ progress, handleVideoTime, togglePlay, onNextLesson, lastLesson }: Props) {
  const { answered, rightAnswer, createNewUserQuiz, showButtons } = useVideoContext();
  const [dismissedAt, setDismissedAt] = useState<number | null>(null);
  if (dismissedAt !== null && dismissedAt !== progress) setDismissedAt(null);

  const restartVideo = () => {
    handleVideoTime(0);
    togglePlay(true);
    createNewUserQuiz();
  };
  const goOn = () => {
    setDismissedAt(progress);
    onNextLesson();
  };

  return (
    <View style={styles.area}>
      {progress >= SUMMARY_FROM && dismissedAt === null && showButtons && (
        <View style={styles.middle}>
          <FeedBackBox restartVideo={restartVideo} onNextLesson={goOn} lastLesson={lastLesson} />
        </View>
      )}
      {answered && <Badge isCorrect={rightAnswer} />}
    </View>
  );
}

function Badge({ isCorrect }: { isCorrect: boolean }) {
  const [shown, setShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setShown(false), VERDICT_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.badge}>{shown && <AnimatedIconBox isCorrect={isCorrect} />}</View>;
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: "center", pointerEvents: "box-none" },
  middle: {
    flex: 1,
    width: "70%",
    // Where the screen would not turn, 70 % of it cannot hold the summary.
    minWidth: 360,
    justifyContent: "center",
    padding: 15,
    pointerEvents: "box-none",
  },
  badge: { position: "absolute", top: "20%", left: 0, right: 0, alignItems: "center", pointerEvents: "none" },
});
