import type { ComponentType } from "react";
import { Text } from "react-native";
import { isLessonType, type LessonType } from "../program/lessonKinds";
import { DiplomadoAssignmentComponent } from "./assignment/DiplomadoAssignmentComponent";
import { bodyStyles } from "./bodyStyles";
import { DiplomadoDownloadComponent } from "./DiplomadoDownloadComponent";
import { DiplomadoLiveSessionComponent } from "./DiplomadoLiveSessionComponent";
import { DiplomadoTextComponent } from "./DiplomadoTextComponent";
import { DiplomadoVideoComponent } from "./DiplomadoVideoComponent";
import { DiplomadoForoComponent } from "./forum/DiplomadoForoComponent";
import type { LessonBodyProps } from "./lessonBody";
import { DiplomadoQuizComponent } from "./quiz/DiplomadoQuizComponent";

const BODIES: Record<LessonType, ComponentType<LessonBodyProps>> = {
  video: DiplomadoVideoComponent,
  qia: DiplomadoVideoComponent,
  assignment: DiplomadoAssignmentComponent,
  text: DiplomadoTextComponent,
  live: DiplomadoLiveSessionComponent,
  quiz: DiplomadoQuizComponent,
  foro: DiplomadoForoComponent,
  download: DiplomadoDownloadComponent,
};

export function LessonDynamicComponent(props: LessonBodyProps) {
  const { type } = props.productData;
  if (!isLessonType(type)) return <Text style={bodyStyles.notice}>Sin datos</Text>;
  const Body = BODIES[type];
  return <Body {...props} />;
}
