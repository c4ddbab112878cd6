/*
 * Shows one entry of a module: a lesson that the module holds itself becomes a single row, a
 * lecture becomes a folding card with a row for each of its lessons. Both kinds share the same
 * row, which opens its lesson through the program's context, or shows a lock when the user has no
 * access.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { ProgramLesson, ProgramModule } from "@/backend/diplomas/programs";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { FoldingCard, OutlineRow } from "../FoldingCard";
import { useMaster } from "../program/MasterContext";

type Props = {
  /**
   * Counts from 0 over all entries of the module. A lone lesson takes a place without showing it,
   * so after two of them the first lecture is number 3.
   */
  parentIndex: number;
  /** A lecture, or a lesson that the module holds itself. */
  item: ProgramModule["subModules"]["items"][number] | ProgramLesson;
  /**
   * Matters to a lecture alone, as a lone lesson has nothing to fold.
   */
  isOpen: boolean;
};

export function LessonCard({ parentIndex, item, isOpen }: Props) {
  // The `lessons` key tells a lecture from a lesson, and narrows the type for both branches.
  if (!("lessons" in item)) {
    return (
      <View style={styles.alone}>
        <LessonRow lesson={item} />
      </View>
    );
  }
  const lessons = item.lessons.items;
  return (
    <FoldingCard number={parentIndex + 1} title={item.title} isOpen={isOpen}>
      {lessons.length === 0 && <Text style={[textStyles.body, styles.passive]}>Aún no tiene lecciones.</Text>}
      {lessons.map((lesson) => (
        <LessonRow key={lesson.id} lesson={lesson} />
      ))}
    </FoldingCard>
  );
}

function LessonRow({ lesson }: { lesson: ProgramLesson }) {
  const navigate = useNavigate();
  const { userHasAccess, selectLesson } = useMaster();
  return (
    <Pressable
      role="button"
      aria-label={lesson.title ?? "Lección"}
      disabled={!userHasAccess}
      onPress={() => selectLesson(navigate, lesson)}
      style={({ pressed }) => [pressed && styles.pressed, !userHasAccess && styles.passive]}
    >
      <OutlineRow title={lesson.title}>
        <MaterialCommunityIcons name={userHasAccess ? "play" : "lock"} size={20} color={colors.white} />
      </OutlineRow>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  alone: { width: "90%", alignSelf: "center", marginTop: 10 },
  pressed: { opacity: 0.7 },
  // A press goes through to the card, and folds it.
  passive: { pointerEvents: "none" },
});
