/*
 * Collects a score and an optional comment on one AI answer and hands them over as a review. The
 * score starts from tempScore, choose changes it, and send reads it together with the comment.
 * Both the keyboard's send key and the round button lead to send. While no face is chosen, send
 * only shows an error toast; otherwise it passes the review on, closes the sheet, clears its state
 * and says thanks.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from "react-native";
import { KeyboardStickyView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { addReview } from "@/backend/ai/answerReviews";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { FaceIcon, type Mood } from "@/ui/FaceIcon";
import { brandGradient, colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { showSuccessToast, showToast } from "@/ui/toast/toast";
import { overline } from "../look";
import { RoundButton } from "../RoundButton";

/** A face's score is its place, from 1. */
const FACES: [mood: Mood, label: string][] = [
  ["sad_xl", "Mala"],
  ["normal", "Regular"],
  ["happy", "Buena"],
  ["happy_xl", "Excelente"],
];
/**
 * Milliseconds, shared by the error toast and the thanks.
 */
const TOAST_MS = 1000;

export function AIFeedbackModal({
  question,
  answer,
  tempScore,
}: {
  /**
   * Neither the question nor the answer is shown on the sheet; they only travel with the review,
   * so that it can be read in context.
   */
  question: string;
  answer: string;
  tempScore: string;
}) {
  const { close } = useNavigate();
  const { email } = useUser();
  // Used twice below. With an inset of 34 the composer rests 34 + 16 = 50 above the screen's edge.
  // When the keyboard opens, the offset takes the 34 back, which leaves the composer 16 above the
  // keyboard instead of 50.
  const { bottom } = useSafeAreaInsets();
  const [comment, setComment] = useState("");
  // Text that is no number parses to NaN, and the fallback makes that 0, meaning no face is
  // chosen. "3" starts with the third face, "Buena", checked. As an initial state it is read on
  // mount only, so a later tempScore does not overwrite the user's choice.
  const [score, setScore] = useState(Number.parseInt(tempScore, 10) || 0);

  function choose(chosen: number) {
    haptic("light");
    setScore(chosen);
  }

  function send() {
    haptic("medium");
    // The faces give 1 to 4, so 0 is free to mean that none was chosen. Returning here keeps the
    // sheet open and the comment as typed.
    if (score <= 0) {
      showToast("Por favor, selecciona una puntuación.", { background: colors.error, duration: TOAST_MS });
      return;
    }
    // Not awaited, so the sheet closes at once instead of waiting for the backend. A user without
    // an email is sent as an empty string, and question and answer go as one labelled text.
    void addReview(score, comment, email ?? "", `Pregunta: ${question} | Respuesta: ${answer}`);
    close();
    setComment("");
    setScore(0);
    showSuccessToast("¡Muchas gracias por tus comentarios!", { duration: TOAST_MS });
  }

  return (
    <LinearGradient colors={brandGradient} start={[0, 0]} end={[1, 1]} style={styles.sheet}>
      <RoundButton icon="close" label="Cerrar" size={32} color={colors.black} onPress={close} style={styles.close} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.prompt}>
        <Text style={[overline, styles.ink]}>Ayúdanos a mejorar</Text>
        <Text role="heading" style={[textStyles.title, styles.ink, styles.title]}>
          ¿Qué te pareció esta respuesta?
        </Text>
        <View role="radiogroup" style={styles.faces}>
          {FACES.map(([mood, label], index) => (
            <Pressable
              key={mood}
              role="radio"
              aria-label={label}
              aria-checked={score === index + 1}
              hitSlop={10}
              onPress={() => choose(index + 1)}
            >
              <FaceIcon type={mood} size={35} backgroundColor={score === index + 1 ? colors.mint : undefined} />
            </Pressable>
          ))}
        </View>
      </ScrollView>
      <KeyboardStickyView offset={{ opened: bottom }} style={[styles.composer, { marginBottom: bottom + 16 }]}>
        <TextInput
          aria-label="Comentario"
          placeholder="Deja un comentario..."
          placeholderTextColor={colors.grey}
          value={comment}
          onChangeText={setComment}
          enterKeyHint="send"
          onSubmitEditing={send}
          style={[textStyles.body, styles.ink, styles.field]}
        />
        <RoundButton icon="arrow-up" label="Enviar" onPress={send} style={styles.send} />
      </KeyboardStickyView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, paddingHorizontal: 16, paddingTop: 16 },
  close: { alignSelf: "flex-end", backgroundColor: "rgba(0,0,0,0.12)" },
  prompt: { alignItems: "center", gap: 8, paddingBottom: 16 },
  ink: { color: colors.black },
  title: { fontSize: 24, textAlign: "center" },
  // On white, or the chosen face's fill would be lost in the gradient.
  faces: {
    flexDirection: "row",
    gap: 24,
    marginTop: 16,
    paddingHorizontal: 24,
    paddingVertical: 14,
    borderRadius: 32,
    backgroundColor: colors.white,
  },
  composer: {
    flexDirection: "row",
    alignItems: "center",
    paddingRight: 6,
    borderRadius: 24,
    backgroundColor: colors.white,
  },
  field: { flex: 1, minWidth: 0, minHeight: 48, paddingHorizontal: 18, outlineWidth: 0, outlineStyle: "solid" },
  send: { backgroundColor: colors.black },
});
