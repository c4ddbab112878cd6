import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";
import { getStreamUrl } from "@/backend/storage/addresses";
import type { VideoInfo } from "@/features/media/player/OzmiVideo";
import { useCourse } from "../state/CourseProvider";
import { type Lesson, nextPlace, type Place } from "../state/course";
import { entryAt } from "../state/progress";

const FINISHED_PAST = 0.9;

/** What either player needs for the current lesson. The lesson's progress is saved whenever it is left. */
export function useLessonPlayback(lesson: Lesson) {
  const { course, place, userLessons, saveLesson, goToLessonAtIndex } = useCourse();
  const { moduleIndex, lessonIndex } = place;
  const next = nextPlace(course, place);
  const focused = useIsFocused();
  const report = useRef<VideoInfo | null>(null);
  const finishedHere = useRef(false);

  function updateUserCourseData(played: Place, forced = false) {
    const info = report.current;
    const watched = info !== null && info.currentTime > FINISHED_PAST * info.totalTime;
    void saveLesson(played, info ? info.currentTime / 1000 : undefined, forced || watched);
  }

  const leave = useEffectEvent((left: Place) => {
    if (!finishedHere.current) updateUserCourseData(left);
    report.current = null;
    finishedHere.current = false;
  });
  // A screen on top counts as leaving: the interactive player starts over from the saved position on return.
  useEffect(() => {
    if (focused) return () => leave({ moduleIndex, lessonIndex });
  }, [moduleIndex, lessonIndex, focused]);

  function handleNextLesson() {
    if (next) return goToLessonAtIndex(next.lessonIndex, next.moduleIndex);
    finishedHere.current = true;
    updateUserCourseData(place, true);
  }

  const currentLessonVideo = getStreamUrl(lesson.video?.id) || (lesson.url ?? "");
  return {
    video: currentLessonVideo,
    time: entryAt(userLessons, place)?.current_minute,
    lastLesson: next === null,
    handleNextLesson,
    updateVideoInfo(info: VideoInfo) {
      report.current = info;
    },
  };
}

export type LessonPlayback = ReturnType<typeof useLessonPlayback>;
