import Ionicons from "@expo/vector-icons/Ionicons";
import type { PropsWithChildren } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { DiplomaLesson } from "@/backend/diplomas/programs";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { detailRoute } from "../program/diplomaRoutes";
import { lessonKind } from "../program/lessonKinds";
import { getCurrentLessonData } from "../program/lessonOrder";
import { useMaster } from "../program/MasterContext";
import { isProgramOver } from "./isProgramOver";
import { finishLessons, type LessonBodyProps } from "./lessonBody";
import { lessonNumber } from "./lessonRules";

type Props = Pick<LessonBodyProps, "userData" | "setUserData"> & {
  itemId: string;
  data: DiplomaLesson;
  /** It is done, or there is nothing left to do in it. */
  isOver: boolean;
};

export function LessonHeader({ itemId, data, isOver, ...progress }: Props) {
  const navigate = useNavigate();
  const { currentDiplomado, classes, selectLesson, markDiplomadoFinished } = useMaster();
  const { currentLesson, nextLesson } = getCurrentLessonData(data.id, currentDiplomado?.modules.items);
  const { endsByMovingOn } = lessonKind(data.type);
  // A lesson that only the class holds has no place in the program, and so leads nowhere.
  const leadsOn = currentLesson !== null && (endsByMovingOn || isOver);

  function handleNextButton() {
    if (endsByMovingOn) finishLessons(progress);
    selectLesson(navigate, nextLesson, true);
  }

  async function finishIfOver() {
    if (currentDiplomado && (await isProgramOver(currentDiplomado, classes, data.id))) markDiplomadoFinished();
  }

  function handleBackToDashboard() {
    if (endsByMovingOn) finishLessons(progress);
    // It reads every module, which nobody should have to wait for on a weak network.
    void finishIfOver();
    // The lessons that led here lie between this screen and the dashboard.
    navigate.backTo(detailRoute(itemId));
  }

  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        <Pressable
          role="button"
          aria-label="Regresar"
          hitSlop={12}
          onPress={() => navigate.backOr(detailRoute(itemId))}
          style={styles.back}
        >
          <Ionicons name="arrow-back" size={24} color={colors.white} />
        </Pressable>
      </View>
      <Text maxFontSizeMultiplier={MEASURED} style={styles.title}>{`Lección ${lessonNumber(data)}`}</Text>
      <View style={[styles.side, styles.right]}>
        {leadsOn && nextLesson && (
          <Control label="Siguiente lección" onPress={handleNextButton}>
            <Ionicons name="arrow-forward" size={20} color={colors.black} />
          </Control>
        )}
        {leadsOn && !nextLesson && (
          <Control label="Regresar a inicio" onPress={handleBackToDashboard}>
            <Text style={styles.controlText}>Regresar a inicio</Text>
          </Control>
        )}
      </View>
    </View>
  );
}

function Control({ label, onPress, children }: PropsWithChildren<{ label: string; onPress: () => void }>) {
  return (
    <Pressable role="button" aria-label={label} hitSlop={6} onPress={onPress} style={styles.control}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 60, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 12 },
  side: { flex: 1 },
  right: { alignItems: "flex-end" },
  back: { width: 38, height: 38, alignItems: "center", justifyContent: "center" },
  title: { ...textStyles.strong, fontSize: 13, letterSpacing: 0.5, textTransform: "uppercase" },
  control: {
    minWidth: 52,
    minHeight: 36,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 10,
    borderRadius: 18,
    backgroundColor: colors.white,
  },
  controlText: { ...textStyles.strong, fontSize: 11, color: colors.black, textAlign: "center" },
});
