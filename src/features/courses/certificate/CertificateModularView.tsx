import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { Redirect } from "@/navigation/Redirect";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CoursePage } from "../CoursePage";
import { courseRoute } from "../courseRoutes";
import { useCourse } from "../state/CourseProvider";
import { moduleApproved, moduleEntryOf } from "../state/progress";
import { CertificateForm } from "./CertificateForm";

/** The checklist of a finished modular course, with the certificate's form once every quiz is passed. */
export function CertificateModularView() {
  const { course, userLessons, courseFinished } = useCourse();
  if (!userLessons?.modules || !courseFinished) return <Redirect href={courseRoute(course.id)} />;

  const rows = course.modules.items.map((module) => ({
    module,
    passed: moduleApproved(module, moduleEntryOf(userLessons, module.id)),
  }));
  const modularCourseApproved = rows.every(({ passed }) => passed);
  return (
    <CoursePage>
      <Text role="heading" style={[textStyles.heading, styles.title]}>
        Requisitos para obtener puntaje de CONAMEGE
      </Text>
      <View style={styles.rows}>
        {rows.map(({ module, passed }, index) => {
          const color = passed ? colors.mint : "rgb(250,27,67)";
          return (
            <View key={module.id} style={styles.row}>
              <Ionicons name={passed ? "checkmark-circle" : "close-circle"} size={30} color={color} aria-hidden />
              <View style={styles.texts}>
                <Text style={[textStyles.strong, { color }]}>Módulo {index + 1}:</Text>
                <Text style={[textStyles.body, { color }]}>{module.title}</Text>
                {!passed && <Text style={textStyles.caption}>Obtén 80 o más en el quiz del curso</Text>}
              </View>
            </View>
          );
        })}
      </View>
      {modularCourseApproved && <CertificateForm />}
    </CoursePage>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: 27, textAlign: "center" },
  rows: { gap: 8, marginVertical: 12 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 14,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: 2 },
});
