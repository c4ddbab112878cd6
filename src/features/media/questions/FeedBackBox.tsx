import { LinearGradient } from "expo-linear-gradient";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import Animated from "react-native-reanimated";
import type { CaseResult } from "@/backend/progress/answers";
import { attemptOf } from "@/backend/progress/answers";
import { twoDigits } from "@/lib/time";
import { useUser } from "@/session/UserContext";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { fadeIn } from "../interactiveVideo/fadeIn";
import { PillButton } from "../interactiveVideo/PillButton";
import { useVideoContext } from "../interactiveVideo/VideoContext";
import { scoreOf } from "./questionRules";

const PASS_MARK = 70;
const BACKGROUND = ["rgb(34,37,42)", "rgb(10,11,13)"] as const;

type Props = { restartVideo: () => void; onNextLesson: () => void; lastLesson?: boolean };

/** The summary at the end of the video. */
export function FeedBackBox({ restartVideo, onNextLesson, lastLesson }: Props) {
  const { questions, userQuiz, loadingQuestions } = useVideoContext();
  const { user } = useUser();
  if (loadingQuestions || user.loading) return <LoadingComponent size="large" color={colors.white} />;

  const score = scoreOf(userQuiz?.results);
  const title = `¡${score < PASS_MARK ? "Sigue intentado " : "Felicidades "}${user.data.name.value || "Doctor"}!`;
  return (
    <Animated.View role="dialog" aria-label="Resumen" style={[styles.card, fadeIn]}>
      <LinearGradient colors={BACKGROUND} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={StyleSheet.absoluteFill} />
      <View style={[styles.row, styles.top]}>
        <View style={styles.fill}>
          <Text style={[textStyles.label, styles.caption]}>Resumen</Text>
          <Text role="heading" style={textStyles.heading}>
            {title}
          </Text>
        </View>
        <View accessible aria-label={`${score} de 100`} style={styles.pill}>
          <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.title, styles.score]}>
            {score}
          </Text>
          <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.caption, styles.outOf]}>
            /100
          </Text>
        </View>
      </View>
      <ScrollView style={styles.list}>
        {questions.map(({ id, question }, index) => (
          <View key={id} style={[styles.row, styles.result]}>
            <Text style={[textStyles.caption, styles.position]}>{twoDigits(index + 1)}</Text>
            <Text numberOfLines={1} style={[textStyles.body, styles.fill, styles.question]}>
              {question}
            </Text>
            <ResultDot attempt={attemptOf(userQuiz?.results, id)} />
          </View>
        ))}
      </ScrollView>
      <View style={[styles.row, styles.buttons]}>
        <PillButton
          text={lastLesson ? "Terminar curso" : "Siguiente lección"}
          icon={lastLesson ? "checkmark" : "arrow-forward"}
          onPress={onNextLesson}
          style={styles.half}
        />
        <PillButton secondary text="Repetir video" icon="refresh" onPress={restartVideo} style={styles.half} />
      </View>
    </Animated.View>
  );
}

const DOTS = {
  none: { label: "Sin responder", color: "rgba(255,255,255,0.32)" },
  right: { label: "Correcta", color: colors.mint },
  wrong: { label: "Incorrecta", color: colors.error },
};

function ResultDot({ attempt }: { attempt: CaseResult | undefined }) {
  const { label, color } = DOTS[attempt ? (attempt.correct ? "right" : "wrong") : "none"];
  return <View accessible role="img" aria-label={label} style={[styles.dot, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  card: {
    maxHeight: "100%",
    overflow: "hidden",
    padding: 18,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.hairline,
    borderRadius: 22,
  },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  fill: { flex: 1 },
  top: { paddingBottom: 12, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.hairline },
  caption: { marginBottom: 4, fontSize: 11, letterSpacing: 1.5, textTransform: "uppercase", color: colors.mint },
  pill: {
    width: 74,
    height: 74,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: "rgba(0,255,209,0.4)",
    borderRadius: 37,
    backgroundColor: "rgba(0,255,209,0.08)",
  },
  score: { fontSize: 26, lineHeight: 30 },
  outOf: { fontSize: 11 },
  list: { flexGrow: 0, marginVertical: 8 },
  result: { paddingVertical: 8 },
  position: { fontVariant: ["tabular-nums"] },
  question: { fontSize: 14 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  buttons: { flexWrap: "wrap" },
  half: { flex: 1, minWidth: 180 },
});
