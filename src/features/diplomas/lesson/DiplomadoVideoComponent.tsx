import { Text, View } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { bodyStyles } from "./bodyStyles";
import type { LessonBodyProps } from "./lessonBody";
import { ProgressLine } from "./ProgressLine";

/** How much of the video has been seen. The play button is in the lesson's header block. */
export function DiplomadoVideoComponent({ userData: { percentage, finished } }: LessonBodyProps) {
  const seen = Math.min(100, Math.max(0, percentage ?? 0));
  return (
    <View style={bodyStyles.card}>
      <ProgressLine label="Avance del video" percentage={seen} />
      <Text style={[textStyles.label, finished && bodyStyles.accent]}>{`${finished ? 100 : seen}% completado`}</Text>
    </View>
  );
}
