import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import type { PatientCase } from "@/backend/ai/patient/patientCase";
import { showConfirm } from "@/platform/dialogs";
import { haptic } from "@/platform/haptics";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiCard, aiColors, overline } from "../../look";
import { RoundButton } from "../../RoundButton";
import { UNNAMED_PATIENT } from "../../storage/patientRecords";
import { difficultyOf, signal } from "../caseTables";
import { characteristicsOf, patientLine } from "../caseTexts";
import { patientStyles } from "../look";

function confirmResetCase(onConfirm: () => void) {
  showConfirm("Nuevo caso", "Se perderá el progreso del caso actual. ¿Quieres continuar?", {
    text: "Nuevo caso",
    style: "destructive",
    onPress: onConfirm,
  });
}

export function CaseHeader({ currentCase, resetPatient }: { currentCase: PatientCase; resetPatient: () => void }) {
  const [expanded, setExpanded] = useState(false);
  const { specialty, chiefComplaint } = currentCase;
  const { label, color } = difficultyOf(currentCase.difficulty);
  const identity = patientLine(currentCase);

  return (
    <>
      <View style={styles.header}>
        <Pressable
          role="button"
          aria-expanded={expanded}
          onPress={() => {
            haptic("light");
            setExpanded(!expanded);
          }}
          style={styles.summary}
        >
          <View style={[patientStyles.dot, { backgroundColor: aiColors.accent }]} />
          <View style={styles.texts}>
            <View style={patientStyles.row}>
              <Text numberOfLines={1} style={[textStyles.strong, styles.specialty]}>
                {specialty || UNNAMED_PATIENT}
              </Text>
              <View style={[styles.badge, { backgroundColor: `${color}18` }]}>
                <Text style={[styles.label, { color }]}>{label}</Text>
              </View>
            </View>
            {identity ? <Text style={styles.identity}>{identity}</Text> : null}
            {chiefComplaint ? (
              <Text numberOfLines={expanded ? undefined : 1} style={textStyles.caption}>
                {chiefComplaint}
              </Text>
            ) : null}
          </View>
          <Icon name={expanded ? "chevron-up" : "chevron-down"} size={20} color={aiColors.textFaint} />
        </Pressable>
        <RoundButton
          icon="restart"
          label="Reiniciar caso"
          color={signal.red}
          onPress={() => confirmResetCase(resetPatient)}
        />
      </View>
      {expanded && (
        <Animated.View entering={FadeIn.duration(200)} style={styles.card}>
          <PatientCharacteristics currentCase={currentCase} />
        </Animated.View>
      )}
    </>
  );
}

function PatientCharacteristics({ currentCase }: { currentCase: PatientCase }) {
  const rows = characteristicsOf(currentCase);
  return (
    <ScrollView contentContainerStyle={styles.characteristics}>
      <Text style={[overline, { color: aiColors.accent }]}>Características del paciente</Text>
      {rows.map(([label, value]) => (
        <View key={label}>
          <Text style={styles.label}>{label}</Text>
          <Text selectable style={[patientStyles.hint, { color: aiColors.textSoft }]}>
            {value}
          </Text>
        </View>
      ))}
      {rows.length === 0 && (
        <Text style={patientStyles.hint}>Aún no hay datos visibles del paciente. Interroga para conocer más.</Text>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  header: { ...patientStyles.row, paddingHorizontal: 16, paddingVertical: 8 },
  summary: { ...patientStyles.row, flex: 1, gap: 10 },
  texts: { flex: 1, gap: 2 },
  specialty: { flexShrink: 1 },
  badge: { paddingHorizontal: 7, paddingVertical: 2, borderRadius: 8 },
  label: { ...overline, fontSize: 10, letterSpacing: 0.8 },
  identity: { ...textStyles.label, fontSize: 13, color: aiColors.textSoft },
  // A long history scrolls, so that the tabs stay within reach.
  card: { ...aiCard, maxHeight: "42%", marginHorizontal: 16, overflow: "hidden" },
  characteristics: { gap: 8, padding: 14 },
});
