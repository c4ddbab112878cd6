import { useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { textStyles } from "@/ui/theme/text";
import { aiColors, overline } from "../../look";
import { CaseButton } from "../CaseButton";
import { CountBadge } from "../CountBadge";
import { PATIENT_DIFFICULTIES, PATIENT_SPECIALTIES } from "../caseTables";
import { patientStyles, useScrollContent } from "../look";
import { useTalyxPatient } from "../state/TalyxPatientContext";
import { ChoiceChip } from "./ChoiceChip";
import { SavedCaseRow } from "./SavedCaseRow";

type Props = { onStart: (specialty: string, difficulty: string) => void; isLoading: boolean };

export function SetupStep({ onStart, isLoading }: Props) {
  const [specialty, setSpecialty] = useState("");
  const [difficulty, setDifficulty] = useState("medium");

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={useScrollContent()}>
      <Animated.View entering={FadeIn.duration(300)} style={styles.intro}>
        <Text role="heading" style={[textStyles.heading, styles.title]}>
          Paciente Virtual
        </Text>
        <Text style={patientStyles.hint}>
          Elige especialidad y dificultad. Interroga, pide estudios y llega al diagnóstico.
        </Text>
      </Animated.View>

      <Text style={styles.heading}>Especialidad</Text>
      <View role="radiogroup" aria-label="Especialidad" style={styles.chips}>
        {PATIENT_SPECIALTIES.map(({ label, icon }) => (
          <ChoiceChip
            key={label}
            label={label}
            icon={icon}
            color={aiColors.accent}
            chosen={label === specialty}
            onChoose={() => setSpecialty(label)}
          />
        ))}
      </View>

      <Text style={styles.heading}>Dificultad</Text>
      <View role="radiogroup" aria-label="Dificultad" style={patientStyles.row}>
        {PATIENT_DIFFICULTIES.map(({ key, ...look }) => (
          <ChoiceChip
            key={key}
            {...look}
            chosen={key === difficulty}
            onChoose={() => setDifficulty(key)}
            style={patientStyles.fill}
          />
        ))}
      </View>

      <CaseButton
        icon="play"
        label="Iniciar consulta"
        busyLabel={isLoading && "Generando caso…"}
        disabled={!specialty}
        onPress={() => onStart(specialty, difficulty)}
        style={styles.start}
      />
      <SavedCases />
    </ScrollView>
  );
}

function SavedCases() {
  const { savedCases, viewSavedCase, deleteSavedCase } = useTalyxPatient();
  if (savedCases.length === 0) return null;
  return (
    <Animated.View entering={FadeIn.delay(200).duration(300)} style={styles.saved}>
      <View style={patientStyles.row}>
        <Text style={overline}>Casos guardados</Text>
        <CountBadge count={savedCases.length} />
      </View>
      {savedCases.map((item) => (
        <SavedCaseRow key={item.id} item={item} onView={viewSavedCase} onDelete={deleteSavedCase} />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 4 },
  title: { fontSize: 24 },
  heading: { ...overline, marginTop: 8 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  start: { marginTop: 10 },
  saved: { gap: 8, marginTop: 14 },
});
