/*
 * Shows the house survey one stage at a time: the invitation, the questions, and at last the
 * house. useHousePicker holds all the progress, and HousePicker only chooses a view from it and
 * passes the actions down. HousePicker is a component of its own, so its hook does not run until
 * ProfileGate renders its children.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { LayoutAnimationConfig } from "react-native-reanimated";
import { ProfileGate } from "@/ui/ProfileGate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { HouseResult } from "./HouseResult";
import { QuestionSection } from "./QuestionSection";
import { SurveyButton, SurveyLink, SurveyPage } from "./SurveyPage";
import { useHousePicker } from "./useHousePicker";

export function HousePickerScreen() {
  return (
    <ProfileGate>
      <HousePicker />
    </ProfileGate>
  );
}

function HousePicker() {
  const { question, result, revealing, skipping, skip, start, updateHouseCount, nextQuestion } = useHousePicker();

  // The result is tested first because the question is not cleared when a house is found: it stays
  // null after skipping and stays on the last one after the survey.
  if (result) return <HouseResult house={result} />;
  // Skipping leaves the question null, so this must come before the landing test. If no house
  // comes back, the landing shows again once skipping ends.
  if (skipping) return <ActivityIndicator aria-label="Asignando tu casa" color={colors.white} style={styles.busy} />;
  // Compared with null and not tested for truth, because the first question is number 0.
  if (question === null) return <Landing onStart={start} onSkip={skip} />;
  // skipExiting applies when this whole block goes away, so the result replaces the last question
  // without waiting for exit animations. Answers that leave between two questions still animate.
  return (
    <LayoutAnimationConfig skipExiting>
      <SurveyPage>
        <QuestionSection
          item={question}
          isLoading={revealing}
          updateHouseCount={updateHouseCount}
          nextQuestion={nextQuestion}
        />
      </SurveyPage>
    </LayoutAnimationConfig>
  );
}

function Landing({ onStart, onSkip }: { onStart: () => void; onSkip: () => void }) {
  return (
    <SurveyPage>
      <View style={styles.invitation}>
        <Ionicons name="shield-half" size={88} color={colors.mint} />
        <Text role="heading" style={[textStyles.title, styles.centred]}>
          Pertenece a una casa
        </Text>
        <Text style={[styles.lead, styles.centred]}>
          Responde las siguientes preguntas para encontrar tu casa ideal
        </Text>
      </View>
      <SurveyButton text="Comenzar encuesta" onPress={onStart} />
      <SurveyLink text="Omitir" onPress={onSkip} />
      <Text style={[textStyles.caption, styles.centred]}>* Se asignará una casa aleatoria</Text>
    </SurveyPage>
  );
}

const styles = StyleSheet.create({
  busy: { flex: 1 },
  invitation: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 16, paddingVertical: 24 },
  lead: { ...textStyles.body, fontSize: 17, lineHeight: 25, color: colors.textMuted },
  centred: { textAlign: "center" },
});
