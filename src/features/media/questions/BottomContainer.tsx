import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { useEffect } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { secondsToMinutesString, twoDigits } from "@/lib/time";
import { ProgressRing } from "@/ui/ProgressRing";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { useVideoContext } from "../interactiveVideo/VideoContext";
import { QIAAnswers } from "./QIAAnswers";
import { ALERT_SECONDS } from "./questionRules";

const OUT_OF_VIEW = 1000;
const RING_TRACK = "rgba(255,255,255,0.3)";
const SHADE = ["transparent", "rgba(0,0,0,0.78)", "black"] as const;

/** The announcement of a question, and the sheet that asks it. */
export function BottomContainer({ setShowMediaControls }: { setShowMediaControls: (shown: boolean) => void }) {
  const { bottomRightSidebar: open, currentQuestion, currentAlertTime } = useVideoContext();
  const insets = useSafeAreaInsets();
  const offset = useSharedValue(OUT_OF_VIEW);

  useEffect(() => {
    if (open) setShowMediaControls(false);
    offset.set(withTiming(open ? 0 : OUT_OF_VIEW, { duration: 200 }));
  }, [open, offset, setShowMediaControls]);
  const slide = useAnimatedStyle(() => ({
    // Once gone it takes no room, or a browser could scroll the whole player down to it.
    display: offset.get() < OUT_OF_VIEW ? "flex" : "none",
    transform: [{ translateY: offset.get() }],
  }));

  const margins = { paddingLeft: insets.left + 24, paddingRight: insets.right + 24, paddingBottom: insets.bottom + 8 };
  return (
    <>
      {currentAlertTime !== null && <Announcement seconds={currentAlertTime} />}
      <Animated.View role="dialog" aria-label="Pregunta" aria-hidden={!open} style={[styles.sheet, slide]}>
        <LinearGradient colors={SHADE} locations={[0, 0.25, 1]} style={StyleSheet.absoluteFill} />
        {/* A new question is read from its top, with its own ring. */}
        <ScrollView key={currentQuestion?.id} bounces={false} contentContainerStyle={[styles.content, margins]}>
          <Header />
          <Text role="heading" style={[textStyles.heading, styles.question]}>
            {currentQuestion?.question}
          </Text>
          <QIAAnswers />
        </ScrollView>
      </Animated.View>
    </>
  );
}

function Announcement({ seconds }: { seconds: number }) {
  return (
    <View style={styles.announcement}>
      <ProgressRing
        label="Próxima pregunta"
        size={40}
        strokeWidth={5}
        progress={1 - seconds / ALERT_SECONDS}
        trackColor={RING_TRACK}
      >
        <Text maxFontSizeMultiplier={MEASURED} style={textStyles.strong}>
          {twoDigits(seconds)}
        </Text>
      </ProgressRing>
    </View>
  );
}

function Header() {
  const { currentQuestion, currentQuestionIndex, questions, secondsLeft, streak } = useVideoContext();
  return (
    <View style={styles.header}>
      <Text
        style={[textStyles.label, styles.side]}
      >{`Pregunta ${currentQuestionIndex + 1} / ${questions.length}`}</Text>
      <View style={styles.group}>
        <ProgressRing
          label="Tiempo para responder"
          size={20}
          progress={currentQuestion ? 1 - secondsLeft / currentQuestion.duration : 0}
          trackColor={RING_TRACK}
        />
        <Text style={[textStyles.label, styles.clock]}>{secondsToMinutesString(secondsLeft)}</Text>
      </View>
      <View style={[styles.group, styles.side, styles.end]}>
        <Ionicons name="star" size={13} color="#ffd60a" aria-hidden />
        <Text style={textStyles.label}>{`Racha: ${streak} ${streak === 1 ? "acierto" : "aciertos"}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  announcement: {
    position: "absolute",
    bottom: 30,
    left: "50%",
    marginLeft: -20,
    borderRadius: 20,
    backgroundColor: "rgba(0,0,0,0.55)",
    pointerEvents: "none",
  },
  sheet: { position: "absolute", left: 0, right: 0, bottom: 0, maxHeight: "100%" },
  content: { gap: 14, paddingTop: 56 },
  header: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  group: { flexDirection: "row", alignItems: "center", gap: 6 },
  side: { flexGrow: 1 },
  end: { justifyContent: "flex-end" },
  clock: { fontVariant: ["tabular-nums"] },
  question: { textAlign: "center" },
});
