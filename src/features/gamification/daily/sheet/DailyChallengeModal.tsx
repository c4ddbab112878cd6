/*
 * Fills the challenge sheet with the case, a loading indicator, or a page with a retry button when
 * loading has ended without a case. On opening it asks the context to keep the day's case, and
 * once a case is there it stores the day as shown, which the automatic offer over the home tab
 * reads. Both happen in the sheet itself, so they hold for every way of opening it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { useEffect, useEffectEvent } from "react";
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { warnAs } from "@/lib/log";
import { useNavigate } from "@/navigation/useNavigate";
import { CloseButton } from "@/ui/CloseButton";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { getDateString, useClock } from "../../clock";
import { storeShownDay } from "../caseCache";
import { useDailyChallenge } from "../DailyChallengeContext";
import { CaseBody } from "./CaseBody";

/**
 * Both the case view and the page without a case spread this into their close button, so a change
 * reaches both.
 */
const CROSS = {
  label: "Cerrar el reto",
  color: colors.white,
  background: colors.hairline,
  hitSlop: 12,
};
/**
 * Uses the device's time zone, while the shown day is stored in UTC. At 19:00 on the 4th in Mexico
 * City this gives the 4th, though the UTC day is already the 5th, so the text must not be compared
 * with a stored day.
 */
const localDate = (now: Date) => now.toLocaleDateString("es-MX", { day: "numeric", month: "long", year: "numeric" });

export function DailyChallengeModal() {
  const { close } = useNavigate();
  const { loading, dailyCaseData, refreshDailyCase, keepToday } = useDailyChallenge();
  const date = useClock(localDate);
  // UTC midnight is 18:00 in Mexico City, and must not take the case away from someone who is answering it.
  const keepCase = useEffectEvent(keepToday);
  // Runs once for each mount. Whatever keepToday returns becomes the effect's cleanup, so a
  // function returned there is called when the sheet closes. Keep the short arrow form, since
  // braces without a return would lose it.
  useEffect(() => keepCase(), []);

  // Whoever opened the sheet, the case is not offered by itself after that.
  const shownCase = dailyCaseData?.id;
  // Depends on the id and not on the object, so the same case in a new object is not stored again,
  // while another case is. A failed write is logged and leaves the sheet usable.
  useEffect(() => {
    if (shownCase)
      storeShownDay(getDateString(new Date())).catch(warnAs("[DailyChallenge] the shown day could not be stored"));
  }, [shownCase]);

  // A missing case counts as a failure only after loading has ended. The reverse also occurs:
  // while user data loads, a case may already be held, and the indicator is shown in its place.
  // Further down, the id as key remounts the body for a new case, which clears its memory of a
  // tap; otherwise a tap on the old case would block the new one.
  if (!loading && !dailyCaseData) return <NoCase onRetry={refreshDailyCase} />;
  return (
    <View style={styles.sheet}>
      <View style={[styles.header, styles.ruled]}>
        <MaterialCommunityIcons name="head-question" size={30} color={colors.mint} />
        <View style={styles.titles}>
          <Text role="heading" style={styles.title}>
            Caso Clínico del Día
          </Text>
          <Text style={textStyles.caption}>{date}</Text>
        </View>
        <CloseButton {...CROSS} onPress={close} />
      </View>
      {dailyCaseData && !loading ? (
        <CaseBody key={dailyCaseData.id} dailyCase={dailyCaseData} />
      ) : (
        <View style={styles.middle}>
          <ActivityIndicator size="large" color={colors.mint} />
          <Text style={styles.message}>Cargando reto del día...</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Replaces the whole sheet, header included, so it needs a close button of its own. A retry leaves
 * the sheet open, and a case that arrives then takes this page's place.
 */
function NoCase({ onRetry }: { onRetry: () => void }) {
  const { close } = useNavigate();
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <CloseButton {...CROSS} onPress={close} />
      </View>
      <View style={styles.middle}>
        <Ionicons name="cloud-offline-outline" size={52} color={colors.textMuted} />
        <View>
          <Text style={styles.message}>No pudimos cargar el caso de hoy.</Text>
          <Text style={styles.message}>Revisa tu conexión e intenta de nuevo.</Text>
        </View>
        <View style={styles.buttons}>
          <OzmiButton text="Reintentar" color={colors.mint} isCourse onPress={onRetry} style={styles.button} />
          <OzmiButton
            text="Cerrar"
            color={colors.raised}
            letterColor={colors.white}
            isCourse
            onPress={close}
            style={styles.button}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.black },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: 12, padding: 20 },
  ruled: { paddingBottom: 14, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.hairline },
  titles: { flex: 1, gap: 2 },
  title: { ...textStyles.heading, fontSize: 18 },
  middle: { flex: 1, alignItems: "center", justifyContent: "center", gap: 16, padding: 24, paddingBottom: 96 },
  message: { ...textStyles.body, lineHeight: 22, textAlign: "center", color: colors.textMuted },
  buttons: { flexDirection: "row", gap: 12 },
  button: { minWidth: 124, borderRadius: 22 },
});
