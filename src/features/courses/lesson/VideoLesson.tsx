import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, Text, View } from "react-native";
import { DownloadButton } from "@/features/actions/DownloadButton";
import { OpenCommentButton } from "@/features/actions/OpenCommentButton";
import { PlusButton } from "@/features/actions/PlusButton";
import { OzmiVideo } from "@/features/media/player/OzmiVideo";
import { VideoUnavailable } from "@/features/media/player/VideoUnavailable";
import { References } from "@/features/media/references/References";
import { twoDigits } from "@/lib/time";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { useNavigate } from "@/navigation/useNavigate";
import { portraitUp, unlockScreenOrientation } from "@/platform/orientation";
import { EnterpriseLink } from "@/ui/EnterpriseLink";
import { TapShield } from "@/ui/TapShield";
import { TeachersListinLesson } from "@/ui/teachers/TeachersListinLesson";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CoursePage } from "../CoursePage";
import { goBackToCourse } from "../courseRoutes";
import { chapterLine, lessonWebPath } from "../lessonLabels";
import { OzmiTransparentButton } from "../OzmiTransparentButton";
import { useCourse } from "../state/CourseProvider";
import type { Lesson } from "../state/course";
import { EbookButton } from "./EbookButton";
import { OzmiTabs } from "./OzmiTabs";
import type { LessonNote } from "./useLessonNote";
import type { LessonPlayback } from "./useLessonPlayback";

type Props = { lesson: Lesson; playback: LessonPlayback; note: LessonNote };

export function VideoLesson({ lesson, playback: { lastLesson, ...playback }, note }: Props) {
  const navigate = useNavigate();
  const { course, place } = useCourse();
  const { openComments, openPlaylistMenu } = useModalNavigation();
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) return;
    void unlockScreenOrientation();
    return () => void portraitUp();
  }, [focused]);

  const goOn = () => {
    playback.handleNextLesson();
    if (lastLesson) goBackToCourse(course.id, navigate);
  };

  return (
    <View style={styles.screen}>
      {playback.video ? (
        <OzmiVideo {...playback} watchAgain url={lessonWebPath(course, place)} videoView="video" rotateVideo />
      ) : (
        <VideoUnavailable />
      )}
      {/* Another lesson starts at the top, on the first tab, and without this one's e-book. */}
      <CoursePage key={lesson.id}>
        <View style={styles.head}>
          <View style={styles.titles}>
            <Text role="heading" style={textStyles.heading}>
              {twoDigits(place.lessonIndex + 1)}. {lesson.title}
            </Text>
            <Text style={[textStyles.label, styles.chapter]}>{chapterLine(lesson, place.lessonIndex)}</Text>
          </View>
          <DownloadButton
            product={lesson}
            course={course}
            currentModuleIndex={place.moduleIndex}
            pathDownload="courses/"
          />
          <PlusButton handlePlaylistSnapPress={() => openPlaylistMenu(lesson.id, "Lesson")} />
        </View>
        <Text style={[textStyles.body, styles.description]}>{lesson.description}</Text>
        <EnterpriseLink link={lesson.enterprise_link} />
        <TeachersListinLesson array={lesson.teachers.items} />
        <OzmiTabs note={note} />
        <OpenCommentButton
          number_of_comments={lesson.number_of_comments}
          handleSnapPress={() => openComments(lesson.id, lesson.__typename)}
        />
        {lesson.infographic && <EbookButton storageKey={lesson.infographic.key} />}
        <OzmiTransparentButton isNormal text={lastLesson ? "Terminar curso" : "Siguiente Lección"} onPress={goOn} />
        <References reference={lesson.reference} />
        <TapShield />
      </CoursePage>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  titles: { flex: 1, gap: 4 },
  chapter: { color: colors.textMuted },
  description: { lineHeight: 22 },
});
