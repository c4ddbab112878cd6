/*
 * Draws one pressable lesson row for both kinds of syllabus. The caller supplies the texts, the
 * leading element and the press action, while the finished mark comes from the shared course
 * state.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { useCourse } from "../state/CourseProvider";
import { entryOf } from "../state/progress";
import { rowStyles } from "./rowStyles";

type Props = {
  title: string | null;
  line: string;
  lessonId: string;
  leading: ReactNode;
  isQIA: boolean;
  /**
   * Black text on white. Without it the text is light, and in the panel the row sets no background
   * of its own.
   */
  light?: boolean;
  onPress: () => void;
};

export function LessonListItem({ title, line, lessonId, leading, isQIA, light, onPress }: Props) {
  const { userCourseId, userLessons, loadingUserInfo } = useCourse();
  // Looks through the lessons of all modules too, so no module index is needed. Without an entry
  // this is undefined, which shows as unfinished.
  const finished = entryOf(userLessons, lessonId)?.finished;
  const look = rowStyles(isQIA);
  // The spoken label drops a null title and adds "terminada" only when finished. Presses wait
  // until the user's information has loaded.
  return (
    <Pressable
      role="button"
      aria-label={[title, line, finished && "terminada"].filter(Boolean).join(", ")}
      disabled={loadingUserInfo}
      onPress={onPress}
      style={({ pressed }) => [look.row, light ? styles.light : !isQIA && styles.dark, pressed && look.pressed]}
    >
      {leading}
      <View style={look.texts}>
        <Text style={[look.title, light && styles.onLight]}>{title}</Text>
        <Text style={[look.line, light ? styles.onLight : styles.muted]}>{line}</Text>
      </View>
      {userCourseId !== "" && <View style={[styles.dot, finished && styles.finished]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dark: { backgroundColor: colors.surface },
  light: { backgroundColor: colors.white },
  onLight: { color: colors.black },
  muted: { color: colors.textMuted },
  dot: { width: 12, height: 12, marginRight: 4, borderRadius: 6, borderWidth: 1.5, borderColor: "rgb(150,150,150)" },
  finished: { borderWidth: 0, backgroundColor: "rgb(0,251,170)" },
});
