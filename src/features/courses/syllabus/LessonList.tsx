/*
 * Draws a course's syllabus and handles the choice of a lesson. A modular course is handed to
 * `ModulesList`, a plain one is drawn here as rows with thumbnails, and both send the choice
 * through `handleLesson`. That moves the shared course state to the lesson and, on the main course
 * screen, opens the player.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import { requireCompleteProfile } from "@/navigation/requireCompleteProfile";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { lessonRoute } from "../courseRoutes";
import { shortChapterLine } from "../lessonLabels";
import { useCourse } from "../state/CourseProvider";
import { isModular } from "../state/course";
import { LessonListItem } from "./LessonListItem";
import { ModulesList } from "./ModulesList";

type Props = {
  /** A choice also opens the player; inside the player it only changes the lesson. */
  isMainCourseScreen?: boolean;
  /** Compact, for the interactive player's panel. */
  isQIA?: boolean;
};

/** The syllabus. No lesson is locked: choosing one enrols a user who has not joined yet. */
export function LessonList({ isMainCourseScreen = false, isQIA = false }: Props) {
  const navigate = useNavigate();
  const session = useUser();
  const { course, enrollInCourse, goToLessonAtIndex } = useCourse();

  // `moduleIndex` stays undefined for a course without modules; `ModulesList` passes both indexes.
  async function handleLesson(lessonIndex: number, moduleIndex?: number) {
    // The order matters: enrolment is not attempted until the profile check has passed, and a
    // falsy result from either stops here, with the current lesson unchanged.
    if (!requireCompleteProfile(session, navigate) || !(await enrollInCourse())) return;
    goToLessonAtIndex(lessonIndex, moduleIndex);
    if (isMainCourseScreen) navigate.open(lessonRoute(course.id, { lessonIndex, moduleIndex }));
  }

  if (isModular(course)) return <ModulesList handleLesson={handleLesson} isQIA={isQIA} />;
  // In the panel these rows are also `light`, unlike those under modules. A missing thumbnail
  // address becomes null, and the image box still keeps its size and background.
  return (
    <View style={styles.list}>
      {course.lessons.items.map((lesson, lessonIndex) => (
        <LessonListItem
          key={lesson.id}
          title={lesson.title}
          line={shortChapterLine(lesson, lessonIndex)}
          lessonId={lesson.id}
          isQIA={isQIA}
          light={isQIA}
          onPress={() => handleLesson(lessonIndex)}
          leading={
            <Image
              source={getStaticUrlImg(lesson.thumbnail_img?.key) || null}
              transition={150}
              style={[styles.thumbnail, isQIA && styles.smallThumbnail]}
            />
          }
        />
      ))}
    </View>
  );
}

/**
 * `smallThumbnail` comes after `thumbnail` in the style array, so it replaces size and radius but
 * keeps the background.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  thumbnail: { width: 84, height: 52, borderRadius: 8, backgroundColor: colors.raised },
  smallThumbnail: { width: 44, height: 30, borderRadius: 6 },
});
