import { Pressable, StyleSheet, Text, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { TapShield } from "@/ui/TapShield";
import { MEASURED } from "@/ui/theme/text";
import type { Statement } from "../statements";
import { CardsBehind } from "./CardsBehind";
import { deckStyles } from "./deckStyles";
import { useSwipe } from "./useSwipe";

const DEGREES_PER_POINT = 14 / 220;
const PINK = "#EC4899";
const ANSWERS = [
  { answer: false, label: "FALSO", backgroundColor: PINK },
  { answer: true, label: "VERDADERO", backgroundColor: "#3B82F6" },
];

type Props = {
  level: number;
  statement: Statement;
  choice: boolean | undefined;
  cardsBehind: number;
  onAnswer: (choice: boolean) => void;
  onNext: () => void;
};

/** One statement: its card until it has been answered, and then its feedback. */
export function SwipeRound({ level, statement, choice, cardsBehind, onAnswer, onNext }: Props) {
  const { x, y, pan, handleButtonAnswer } = useSwipe(onAnswer);
  const following = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { rotate: `${x.get() * DEGREES_PER_POINT}deg` }],
  }));

  return (
    <>
      <View style={[deckStyles.deck, styles.onTop]}>
        <CardsBehind count={cardsBehind} drag={x} />
        {choice === undefined ? (
          <GestureDetector gesture={pan} touchAction="pan-y">
            <Animated.View style={[deckStyles.card, following]}>
              <Text style={styles.level}>Nivel {level}</Text>
              <GameImage asset={statement.image} contentFit="contain" style={styles.picture} />
              <MarkdownText style={deckStyles.text}>{statement.text}</MarkdownText>
            </Animated.View>
          </GestureDetector>
        ) : (
          <FeedbackCard right={choice === statement.truth} text={statement.feedback} />
        )}
      </View>
      {/* The next button comes up where the last one was pressed. */}
      <View key={String(choice)}>
        {choice === undefined ? (
          <AnswerBar onAnswer={handleButtonAnswer} />
        ) : (
          <PrimaryButton label="SIGUIENTE" onPress={onNext} style={styles.bar} />
        )}
        <TapShield />
      </View>
    </>
  );
}

function FeedbackCard({ right, text }: { right: boolean; text: string }) {
  return (
    <View aria-live="polite" style={deckStyles.card}>
      <Text style={[styles.verdict, { color: right ? "#2563EB" : PINK }]}>
        {right ? "Correcto" : "Revisa tu respuesta"}
      </Text>
      <MarkdownText style={styles.feedback}>{text}</MarkdownText>
    </View>
  );
}

function AnswerBar({ onAnswer }: { onAnswer: (answer: boolean) => void }) {
  return (
    <View style={[styles.bar, styles.split]}>
      {ANSWERS.map(({ answer, label, backgroundColor }) => (
        <Pressable
          key={label}
          role="button"
          onPress={() => onAnswer(answer)}
          style={({ pressed }) => [styles.half, { backgroundColor }, pressed && styles.pressed]}
        >
          <Text numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={MEASURED} style={styles.label}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  onTop: { zIndex: 1 },
  level: { fontSize: 14, fontWeight: "800", letterSpacing: 0.6, color: MINI_COLORS.muted },
  picture: { width: "100%", height: 140 },
  verdict: { fontSize: 26, fontWeight: "900", textAlign: "center" },
  feedback: { fontSize: 17, lineHeight: 25, textAlign: "center" },
  bar: { minHeight: 58, borderRadius: 29 },
  split: { flexDirection: "row", overflow: "hidden" },
  half: { flex: 1, justifyContent: "center", paddingHorizontal: 10 },
  pressed: { opacity: 0.82 },
  label: { fontSize: 16, fontWeight: "900", letterSpacing: 0.4, textAlign: "center", color: "#FFFFFF" },
});
