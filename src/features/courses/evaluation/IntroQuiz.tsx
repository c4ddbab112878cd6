import certificate from "@assets/images/courses/certificate.png";
import { Image } from "expo-image";
import { StyleSheet, Text } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CoursePage } from "../CoursePage";
import { goBackToCourse } from "../courseRoutes";
import { OzmiTransparentButton } from "../OzmiTransparentButton";
import { useCourse } from "../state/CourseProvider";
import type { Evaluation } from "./evaluation";

export function IntroQuiz({ evaluation, onStart }: { evaluation: Evaluation; onStart: () => void }) {
  const navigate = useNavigate();
  const { user } = useUser();
  const { course } = useCourse();
  const ofModule = evaluation.moduleId !== null;
  return (
    <CoursePage>
      <Image source={certificate} style={styles.picture} />
      <Text role="heading" style={[textStyles.title, styles.centered]}>
        ¡Felicidades, {user.data.name.value}!
      </Text>
      <Text style={[textStyles.body, styles.centered]}>Has completado el {ofModule ? "módulo" : "curso"}</Text>
      <Text style={[textStyles.heading, styles.centered, styles.title]}>{evaluation.title}</Text>
      {!ofModule && course.subtitle ? <Text style={[textStyles.label, styles.centered]}>{course.subtitle}</Text> : null}
      <Text style={[textStyles.body, styles.centered, styles.notice]}>
        Tienes 2 oportunidades para obtener 80% o más en la evaluación. Si la apruebas, podrás recibir el certificado.
      </Text>
      <OzmiButton text="Comenzar Evaluación" color={colors.mint} isCourse onPress={onStart} style={styles.start} />
      <OzmiTransparentButton text="Regresar a Cursos" isNormal onPress={() => goBackToCourse(course.id, navigate)} />
    </CoursePage>
  );
}

const styles = StyleSheet.create({
  picture: { width: 150, height: 150, alignSelf: "center", marginVertical: 20 },
  start: { alignSelf: "center", paddingHorizontal: 24 },
  centered: { textAlign: "center" },
  title: { marginTop: 8, color: colors.mint },
  notice: { marginVertical: 16, padding: 16, borderRadius: 14, lineHeight: 22, backgroundColor: colors.surface },
});
