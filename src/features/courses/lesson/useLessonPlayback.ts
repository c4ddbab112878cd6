import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";
import { getStreamUrl } from "@/backend/storage/addresses";
import type { VideoInfo } from "@/features/media/player/OzmiVideo";
import { onBackground } from "@/platform/appState";
import { useCourse } from "../state/CourseProvider";
import { type Lesson, nextPlace } from "../state/course";
import { entryOf } from "../state/progress";

const FINISHED_PAST = 0.9;
const LOOKS_EVERY_MS = 5000;

/** What either player needs for the current lesson. The lesson's progress is saved whenever it is left. */
export function useLessonPlayback(lesson: Lesson) {
  const { course, place, enrolment, userLessons, saveLesson, goToLessonAtIndex } = useCourse();
  const next = nextPlace(course, place);
  const focused = useIsFocused();
  const report = useRef<VideoInfo | null>(null);
  /**
   * The lesson saved last or, where none is known, the one that was opened. Until it plays on, it has no more to say, and
   * another device may have gone on from it.
   */
  const savedId = useRef(enrolment?.currentLessonId ?? lesson.id);
  const currentLessonVideo = getStreamUrl(lesson.video?.id) || (lesson.url ?? "");

  function updateUserCourseData(lessonId: string, forced = false) {
    const info = report.current;
    if (!info && !forced && lessonId === savedId.current) return;
    report.current = null;
    savedId.current = lessonId;
    const watched = info !== null && info.currentTime > FINISHED_PAST * info.totalTime;
    void saveLesson(lessonId, info ? info.currentTime / 1000 : undefined, forced || watched);
  }

  const leave = useEffectEvent((lessonId: string) => updateUserCourseData(lessonId));
  // A screen on top counts as leaving: the interactive player starts over from the saved position on return.
  useEffect(() => {
    if (focused) return () => leave(lesson.id);
  }, [lesson.id, focused]);
  // The phone may end the app from here on, without a word. Before the student enrols there is nowhere to save it yet.
  const putAway = useEffectEvent(() => focused && enrolment !== null && updateUserCourseData(lesson.id));
  useEffect(() => onBackground(() => putAway()), []);
  // The user may pause here, leave the page open and go on elsewhere.
  const lastReport = useRef<VideoInfo | null>(null);
  const look = useEffectEvent(() => {
    if (enrolment && report.current === lastReport.current) updateUserCourseData(lesson.id);
    lastReport.current = report.current;
  });
  useEffect(() => {
    const timer = setInterval(() => look(), LOOKS_EVERY_MS);
    return () => clearInterval(timer);
  }, []);

  function handleNextLesson() {
    // Without a video, there is no more to a lesson than to go on from it.
    if (!next || !currentLessonVideo) updateUserCourseData(lesson.id, true);
    if (next) goToLessonAtIndex(next.lessonIndex, next.moduleIndex);
  }

  return {
    video: currentLessonVideo,
    time: entryOf(userLessons, lesson.id)?.current_minute,
    lastLesson: next === null,
    handleNextLesson,
    updateVideoInfo(info: VideoInfo) {
      report.current = info;
    },
  };
}

export type LessonPlayback = ReturnType<typeof useLessonPlayback>;
