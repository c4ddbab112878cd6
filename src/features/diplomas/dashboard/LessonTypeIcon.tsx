import Feather from "@expo/vector-icons/Feather";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { StyleSheet, View } from "react-native";
import { colors } from "@/ui/theme/colors";

const GLYPH = { size: 15, color: colors.grey };

function lessonTypeIcon(type: string | null) {
  switch (type) {
    case "video":
    case "download":
      return <Feather name={type} {...GLYPH} />;
    case "quiz":
      return <Feather name="check-square" {...GLYPH} />;
    case "text":
    case "article":
      return <MaterialCommunityIcons name="text" {...GLYPH} />;
    case "assignment":
      return <MaterialIcons name="assignment" {...GLYPH} />;
    default:
      return <Feather name="upload" {...GLYPH} />;
  }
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
