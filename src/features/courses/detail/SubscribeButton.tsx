import { StyleSheet } from "react-native";
import { requireCompleteProfile } from "@/navigation/requireCompleteProfile";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { lessonRoute } from "../courseRoutes";
import { useCourse } from "../state/CourseProvider";

export function SubscribeButton() {
  const navigate = useNavigate();
  const session = useUser();
  const { course, userCourseId, loadingUserInfo, enrollInCourse, goToCurrentLesson } = useCourse();

  async function press() {
    haptic("medium");
    if (!requireCompleteProfile(session, navigate)) return;
    if (!userCourseId && !(await enrollInCourse())) return;
    // Another device may have gone on since this page was opened.
    goToCurrentLesson();
    navigate.open(lessonRoute(course.id));
  }

  return (
    <OzmiButton
      text={userCourseId ? "Continuar Lección" : "Iniciar curso gratis"}
      color="rgb(241, 67, 98)"
      letterColor={colors.white}
      loading={loadingUserInfo}
      onPress={press}
      style={styles.pill}
    />
  );
}

const styles = StyleSheet.create({ pill: { borderRadius: 22 } });
