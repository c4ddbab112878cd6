import { StyleSheet, Text } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { showAlert } from "@/platform/dialogs";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { showCertificate } from "../certificate/showCertificate";
import { courseRoute } from "../courseRoutes";
import { useCourse } from "../state/CourseProvider";
import { isModular } from "../state/course";
import type { Certification } from "../state/enrolments";

export function CertificateButton() {
  const navigate = useNavigate();
  const { course, courseFinished, userCertification } = useCourse();
  const download = useSingleRun(async (certification: Certification) => {
    if (!course.certificate_template?.key) {
      showAlert("Certificado no disponible", "No encontramos la plantilla del certificado para este curso.");
    } else if (!(await showCertificate(course, certification, navigate))) {
      showAlert("No se pudo descargar", "No pudimos preparar tu certificado. Inténtalo de nuevo más tarde.");
    }
  });

  if (!courseFinished) {
    return (
      <>
        <OzmiButton text="CERTIFICADO" color={colors.grey} letterColor={colors.white} disabled style={styles.pill} />
        <Text style={[textStyles.caption, styles.requirement]}>
          {course.needsIdentification === 1
            ? "Para obtener el certificado, necesitas completar el curso, la evaluación y tener cédula profesional"
            : "Para obtener el certificado, necesitas completar el curso y la evaluación."}
        </Text>
      </>
    );
  }

  if (userCertification?.username) {
    const press = () => download.run(userCertification);
    return <OzmiButton text="Descargar Certificado" loading={download.busy} onPress={press} style={styles.pill} />;
  }
  return (
    <OzmiButton
      text={isModular(course) ? "Obtener certificado" : "Tomar Evaluación"}
      onPress={() => navigate.open(courseRoute(course.id, isModular(course) ? "certificate" : "quiz"))}
      style={styles.pill}
    />
  );
}

const styles = StyleSheet.create({
  pill: { marginTop: 4, borderRadius: 22 },
  requirement: { lineHeight: 17, textAlign: "center" },
});
