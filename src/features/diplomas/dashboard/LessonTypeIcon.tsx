/*
 * Picks the small round icon that stands for a lesson's type. The elements are built once at load
 * and shared by the cards, as they depend on nothing but the type.
 */
import Feather from "@expo/vector-icons/Feather";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { isLessonType, type LessonType } from "../program/lessonKinds";

const GLYPH = { size: 15, color: colors.grey };

const TEXT = <MaterialCommunityIcons name="text" {...GLYPH} />;
const OTHER = <Feather name="upload" {...GLYPH} />;

/**
 * The record type demands an entry for each lesson type, so adding a type without an icon fails to
 * compile.
 */
const ICONS: Record<LessonType, ReactElement> = {
  video: <Feather name="video" {...GLYPH} />,
  qia: OTHER,
  assignment: <MaterialIcons name="assignment" {...GLYPH} />,
  text: TEXT,
  live: OTHER,
  quiz: <Feather name="check-square" {...GLYPH} />,
  foro: OTHER,
  download: <Feather name="download" {...GLYPH} />,
};

function lessonTypeIcon(type: string | null) {
  // "article" is not a key of the table, so it is caught first and given the text icon. Null or an
  // unknown type falls through to the upload icon.
  if (type === "article") return TEXT;
  return isLessonType(type) ? ICONS[type] : OTHER;
}

export function LessonTypeIcon({ type }: { type: string | null }) {
  return (
    <View aria-hidden style={styles.circle}>
      {lessonTypeIcon(type)}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: colors.grey,
    borderRadius: 16,
  },
});
