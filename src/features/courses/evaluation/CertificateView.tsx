import { StyleSheet, Text } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CoursePage } from "../CoursePage";
import { CertificateForm } from "../certificate/CertificateForm";
import { goBackToCourse } from "../courseRoutes";
import { OzmiTransparentButton } from "../OzmiTransparentButton";
import { useCourse } from "../state/CourseProvider";
import { isPassingGrade } from "../state/progress";
import type { Result } from "./evaluation";
import { rightAnswersOf } from "./grading";

const ATTEMPT_LIMIT = 2;

const MODULE_TEXTS = {
  fail: "Para obtener el certificado necesitas completar todos los módulos con sus evaluaciones.",
  limit: "Lo sentimos, solo tienes 2 intentos para aprobar la evaluación.",
};

const COURSE_TEXTS = {
  fail: "Necesitas una califación mayor o igual a 80 para obtener el certificado.",
  limit: "Lo sentimos, para obtener el certificado solo tienes 2 intentos.",
};

const LEGAL_NOTICE = [
  "Este curso ha sido diseñado específicamente para profesionales de la salud y asume un grado de conocimiento previo y utiliza lenguaje científico.",
  "OZMI no se hace responsable de las inexactitudes, las consultas, los consejos, los errores tipográficos ni los cambios que periódicamente se hagan a su contenido.",
  "La información que aquí se ofrece es de carácter general y no debe utilizarse para tomar decisiones personales o profesionales sin consultar antes a un profesional competente en la materia.",
  "Todos los derechos sobre la plataforma OZMI y su contenido están protegidos por la legislación mexicana y por los tratados internacionales aplicables, por lo que queda prohibido copiarlos, reproducirlos, adaptarlos, modificarlos, distribuirlos o comercializarlos, en todo o en parte y por cualquier medio, sin autorización previa y por escrito.",
  "Para más información, consulta los términos y condiciones publicados en el sitio web de OZMI.",
].join(" ");

type Props = { result: Result; ofModule: boolean; questionCount: number; onRetry: () => void };

/** The stored result of an evaluation, and what it leads to. */
export function CertificateView({ result: { grade, attempts }, ofModule, questionCount, onRetry }: Props) {
  const navigate = useNavigate();
  const { user } = useUser();
  const { course } = useCourse();
  const passed = isPassingGrade(grade);
  const texts = ofModule ? MODULE_TEXTS : COURSE_TEXTS;
  const message = (text: string) => <Text style={[textStyles.body, styles.message]}>{text}</Text>;

  return (
    <CoursePage>
      <Text role="heading" style={[textStyles.title, styles.centered]}>
        {user.data.name.value},
      </Text>
      <Text style={[textStyles.body, styles.centered]}>este fue tu resultado:</Text>
      <Text style={[textStyles.title, styles.score, { color: passed ? colors.mint : colors.coral }]}>
        {questionCount > 0 ? `${rightAnswersOf(grade, questionCount)} de ${questionCount} (${grade}%)` : `${grade}%`}
      </Text>
      {passed ? (
        ofModule ? (
          message("¡Felicidades, has completado este módulo con éxito!")
        ) : (
          <CertificateForm />
        )
      ) : (
        <>
          {message(texts.fail)}
          {attempts < ATTEMPT_LIMIT ? (
            <OzmiButton text="Intentar de nuevo" color={colors.mint} onPress={onRetry} />
          ) : (
            message(texts.limit)
          )}
        </>
      )}
      <OzmiTransparentButton text="Regresar al curso" isNormal onPress={() => goBackToCourse(course.id, navigate)} />
      <Text style={[textStyles.caption, styles.notice]}>{LEGAL_NOTICE}</Text>
    </CoursePage>
  );
}

const styles = StyleSheet.create({
  centered: { textAlign: "center" },
  score: { marginVertical: 16, fontSize: 36, textAlign: "center" },
  message: { marginBottom: 6, lineHeight: 22, textAlign: "center" },
  notice: { marginTop: 24, fontSize: 10, lineHeight: 15, color: colors.grey },
});
