import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { getStaticUrlImg, getStreamUrl } from "@/backend/storage/addresses";
import { Interactions } from "@/features/actions/Interactions";
import { OzmiVideo } from "@/features/media/player/OzmiVideo";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { EnterpriseLink } from "@/ui/EnterpriseLink";
import { TeachersList } from "@/ui/teachers/TeachersList";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CoursePage } from "../CoursePage";
import { useCourse } from "../state/CourseProvider";
import { getTeachersFromCourse } from "../state/course";
import { LessonList } from "../syllabus/LessonList";
import { CertificateButton } from "./CertificateButton";
import { SubscribeButton } from "./SubscribeButton";
import { useLinkedLesson } from "./useLinkedLesson";

/** `lesson` is the JSON of a lesson to open at once, as a playlist entry passes it. */
export function CourseScreen({ lesson }: { lesson?: string }) {
  const { course } = useCourse();
  const { openPlaylistMenu } = useModalNavigation();
  useLinkedLesson(lesson);
  const cover = getStaticUrlImg(course.img?.key) || null;

  return (
    <View style={styles.screen}>
      {course.trailer ? (
        <OzmiVideo
          video={getStreamUrl(course.trailer.id)}
          // The player draws its own controls under anything laid over it, so the poster brings its play button.
          videoAcive
          thumbnailImg={cover}
          url={`/curso/${course.id}?video=trailer`}
        />
      ) : (
        cover && <Image source={cover} transition={150} style={styles.cover} />
      )}
      <CoursePage>
        {course.level ? <Text style={[textStyles.label, styles.level]}> Nivel: {course.level}</Text> : null}
        <Text role="heading" style={[textStyles.title, styles.centered]}>
          {course.title}
        </Text>
        {course.subtitle ? <Text style={[textStyles.label, styles.subtitle]}>{course.subtitle}</Text> : null}
        <Interactions
          product={course}
          share
          ozmiMenuActive
          handlePlaylistSnapPress={() => openPlaylistMenu(course.id, "Course")}
        />
        <Text style={[textStyles.body, styles.description]}>{course.description}</Text>
        <EnterpriseLink link={course.enterprise_link} centered />
        <SubscribeButton />
        <CertificateButton />
        <View style={styles.syllabus}>
          <Text role="heading" style={textStyles.heading}>
            Temario:
          </Text>
          <LessonList isMainCourseScreen />
        </View>
        <TeachersList teachers={getTeachersFromCourse(course)} />
      </CoursePage>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cover: { width: "100%", height: 210 },
  level: {
    alignSelf: "center",
    paddingVertical: 4,
    paddingLeft: 9,
    paddingRight: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.textMuted,
    fontSize: 12,
  },
  centered: { textAlign: "center" },
  subtitle: { fontSize: 16, textAlign: "center", color: colors.textMuted },
  description: { lineHeight: 22, textAlign: "center" },
  syllabus: {
    gap: 12,
    marginTop: 16,
    paddingVertical: 20,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.hairline,
  },
});
