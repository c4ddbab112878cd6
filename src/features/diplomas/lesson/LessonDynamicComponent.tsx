import type { ComponentType } from "react";
import { Text } from "react-native";
import { DiplomadoAssignmentComponent } from "./assignment/DiplomadoAssignmentComponent";
import { bodyStyles } from "./bodyStyles";
import { DiplomadoDownloadComponent } from "./DiplomadoDownloadComponent";
import { DiplomadoLiveSessionComponent } from "./DiplomadoLiveSessionComponent";
import { DiplomadoTextComponent } from "./DiplomadoTextComponent";
import { DiplomadoVideoComponent } from "./DiplomadoVideoComponent";
import { DiplomadoForoComponent } from "./forum/DiplomadoForoComponent";
import type { LessonBodyProps } from "./lessonBody";
import { DiplomadoQuizComponent } from "./quiz/DiplomadoQuizComponent";

const BODIES = new Map<string | null, ComponentType<LessonBodyProps>>([
  ["video", DiplomadoVideoComponent],
  ["qia", DiplomadoVideoComponent],
  ["assignment", DiplomadoAssignmentComponent],
  ["text", DiplomadoTextComponent],
  ["live", DiplomadoLiveSessionComponent],
  ["quiz", DiplomadoQuizComponent],
  ["foro", DiplomadoForoComponent],
  ["download", DiplomadoDownloadComponent],
]);

export function LessonDynamicComponent(props: LessonBodyProps) {
  const Body = BODIES.get(props.productData.type);
  return Body ? <Body {...props} /> : <Text style={bodyStyles.notice}>Sin datos</Text>;
}
