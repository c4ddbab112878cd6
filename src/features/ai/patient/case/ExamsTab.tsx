/*
 * Lists the exams of the current case and reveals their results one by one. A card's button calls
 * reveal with the exam's key, the context does the work, and the result returns through
 * revealedExams, where it is matched to its card again. The local state only marks which card
 * shows the spinner; whether an exam counts as revealed is decided by the context's list.
 */
import { useState } from "react";
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, FadeInDown } from "react-native-reanimated";
import type { PatientExam } from "@/backend/ai/patient/patientCase";
import { haptic } from "@/platform/haptics";
import { Markdown } from "@/ui/markdown/Markdown";
import { textStyles } from "@/ui/theme/text";
import { EmptyNotice } from "../../EmptyNotice";
import { Icon } from "../../Icon";
import { aiCard, aiColors } from "../../look";
import { signal } from "../caseTables";
import { patientMarkdown, patientStyles, useScrollContent } from "../look";
import { useTalyxPatient } from "../state/TalyxPatientContext";

/**
 * The id, or the name where the id is missing. The same key identifies the card for React, tells
 * revealExam what to reveal and marks the card being revealed, so keys have to differ within a
 * case.
 */
const keyOf = ({ id, name }: PatientExam) => id ?? name ?? "";
/**
 * A match on either id or name is enough, so { id: null, name: "ECG" } is the same exam as { id:
 * "a", name: "ECG" }. The null checks matter: without them, two exams that both lack an id would
 * count as one.
 */
const isSameExam = (one: PatientExam, other: PatientExam) =>
  (one.id !== null && one.id === other.id) || (one.name !== null && one.name === other.name);

export function ExamsTab() {
  const { currentCase, isLoading, revealExam, revealedExams } = useTalyxPatient();
  // Null means that no exam is being revealed. It can't be confused with a key, since keyOf falls
  // back to an empty string and not to null.
  const [revealing, setRevealing] = useState<string | null>(null);
  // Without a case, or without exams in it, this is an empty list, and the notice takes the place
  // of the cards.
  const exams = currentCase?.availableExams ?? [];

  // The key is stored before the wait so that the spinner shows during the request, and is cleared
  // once revealExam resolves. No result is returned here: it reaches the card through the context.
  async function reveal(key: string) {
    haptic("light");
    setRevealing(key);
    await revealExam(key);
    setRevealing(null);
  }

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={useScrollContent()}>
      <Text style={patientStyles.hint}>
        Revela estudios para fundamentar tu diagnóstico. Todos los resultados permanecen visibles.
      </Text>
      {exams.map((exam, position) => (
        <Animated.View key={keyOf(exam)} entering={FadeInDown.delay(30 * position).duration(220)}>
          <ExamCard
            exam={exam}
            revealed={revealedExams.find((entry) => isSameExam(entry, exam))}
            isRevealing={revealing === keyOf(exam)}
            isLoading={isLoading}
            onReveal={() => reveal(keyOf(exam))}
          />
        </Animated.View>
      ))}
      {exams.length === 0 && <EmptyNotice icon="flask-outline" title="No hay estudios disponibles para este caso." />}
    </ScrollView>
  );
}

type CardProps = {
  exam: PatientExam;
  /**
   * The matching entry of revealedExams, which carries the result to show, or undefined while the
   * exam is hidden.
   */
  revealed: PatientExam | undefined;
  /**
   * True for the card whose key is being revealed; it swaps the button's label for the spinner.
   */
  isRevealing: boolean;
  /**
   * The context's own flag, the same for each card, so all the buttons are blocked while it is
   * set.
   */
  isLoading: boolean;
  onReveal: () => void;
};

/**
 * Name and category come from the case's exam, the result from the revealed entry. A revealed exam
 * loses its button even when its result is empty; in that case only the check mark tells that it
 * was revealed.
 */
function ExamCard({ exam, revealed, isRevealing, isLoading, onReveal }: CardProps) {
  const disabled = isRevealing || isLoading;
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Icon
          name={revealed ? "check-circle" : "flask-outline"}
          size={22}
          color={revealed ? signal.green : aiColors.accent}
        />
        <View style={patientStyles.fill}>
          <Text style={textStyles.label}>{exam.name}</Text>
          {exam.category ? <Text style={styles.category}>{exam.category}</Text> : null}
        </View>
        {!revealed && (
          <Pressable
            role="button"
            aria-label={`Revelar ${exam.name ?? "estudio"}`}
            hitSlop={6}
            disabled={disabled}
            onPress={() => onReveal()}
            style={({ pressed }) => [styles.reveal, (pressed || disabled) && styles.dimmed]}
          >
            {isRevealing ? (
              <ActivityIndicator size="small" color={aiColors.accent} />
            ) : (
              <>
                <Icon name="eye-outline" size={16} />
                <Text style={styles.revealText}>Revelar</Text>
              </>
            )}
          </Pressable>
        )}
      </View>
      {revealed?.result ? (
        <Animated.View entering={FadeIn.duration(280)} style={styles.result}>
          <Markdown fromStrangers text={revealed.result} styles={patientMarkdown} />
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...aiCard, gap: 12, padding: 14 },
  top: { ...patientStyles.row, gap: 10 },
  category: { ...textStyles.caption, marginTop: 2, textTransform: "capitalize" },
  reveal: {
    ...patientStyles.row,
    justifyContent: "center",
    gap: 5,
    minWidth: 92,
    minHeight: 34,
    paddingHorizontal: 10,
    borderRadius: 17,
    backgroundColor: aiColors.accentTint,
  },
  revealText: { ...textStyles.label, fontSize: 13, color: aiColors.accent },
  dimmed: { opacity: 0.5 },
  result: { paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: aiColors.line },
});
