import { Text, View } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { bodyStyles } from "./bodyStyles";
import type { LessonBodyProps } from "./lessonBody";
import { isDone } from "./lessonRules";
import { ProgressLine } from "./ProgressLine";

/** How much of the video has been seen. The play button is in the lesson's header block. */
export function DiplomadoVideoComponent({ productData, userData }: LessonBodyProps) {
  const seen = Math.min(100, Math.max(0, userData.percentage ?? 0));
  const done = isDone(userData);
  if (!productData.video && !done) return <Text style={bodyStyles.notice}>Este video no está disponible.</Text>;
  return (
    <View style={bodyStyles.card}>
      <ProgressLine label="Avance del video" percentage={seen} />
      <Text style={[textStyles.label, done && bodyStyles.accent]}>{`${done ? 100 : seen}% completado`}</Text>
    </View>
  );
}
