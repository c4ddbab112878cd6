import { useEffect, useEffectEvent, useState } from "react";
import { requireCompleteProfile } from "@/navigation/requireCompleteProfile";
import { useNavigate } from "@/navigation/useNavigate";
import { logEvent } from "@/platform/analytics";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { OzmiBlur } from "@/ui/SignInGate";
import { lessonScreenName } from "../lessonLabels";
import { useCourse } from "../state/CourseProvider";
import type { Lesson } from "../state/course";
import { InteractiveLesson } from "./InteractiveLesson";
import { useLessonNote } from "./useLessonNote";
import { useLessonPlayback } from "./useLessonPlayback";
import { VideoLesson } from "./VideoLesson";

type Props = { lessonIndex?: string; moduleIndex?: string };

export function LessonScreen(props: Props) {
  const navigate = useNavigate();
  const session = useUser();
  const { currentLesson } = useCourse();
  const applied = useRouteIndexes(props);

  // Any link can lead here, past the buttons that ask for a sign-in.
  const askForMissingStep = useEffectEvent(() => void requireCompleteProfile(session, navigate));
  useEffect(() => askForMissingStep(), []);

  if (!session.userIsLogged || !session.userDataCompleted) return <OzmiBlur />;
  if (!applied) return null;
  if (!currentLesson) return <LoadFailure message="Aún no hay lecciones aquí." />;
  return <LessonPlayer lesson={currentLesson} />;
}

/** Makes the route's lesson current, once for each pair of indexes. False until then, so no other is played first. */
function useRouteIndexes({ lessonIndex, moduleIndex }: Props): boolean {
  const { goToLessonAtIndex } = useCourse();
  const [applied, setApplied] = useState(false);
  useEffect(() => {
    if (lessonIndex !== undefined || moduleIndex !== undefined) goToLessonAtIndex(lessonIndex ?? 0, moduleIndex ?? 0);
    setApplied(true);
  }, [lessonIndex, moduleIndex, goToLessonAtIndex]);
  return applied;
}

function LessonPlayer({ lesson }: { lesson: Lesson }) {
  const { course, place } = useCourse();
  const playback = useLessonPlayback(lesson);
  const note = useLessonNote(lesson);
  const screen_name = lessonScreenName(course, place);
  useEffect(() => logEvent("screen_view", { screen_name }), [screen_name]);

  // Without a video the interactive player would never offer the next lesson.
  const Page = course.version === 2 && playback.video ? InteractiveLesson : VideoLesson;
  return <Page lesson={lesson} playback={playback} note={note} />;
}
