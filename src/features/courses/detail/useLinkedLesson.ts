import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";
import { isRecord, parseJson } from "@/lib/json";
import { numberOf, recordOf } from "@/lib/looseValues";
import { requireCompleteProfile } from "@/navigation/requireCompleteProfile";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { lessonRoute } from "../courseRoutes";
import { useCourse } from "../state/CourseProvider";

const positionOf = (record: unknown) => numberOf(Number(recordOf(record).position ?? Number.NaN)) ?? undefined;

/** Opens the lesson of the `lesson` parameter, once. It needs no enrolment, but a user who may play media. */
export function useLinkedLesson(parameter: string | undefined): void {
  const navigate = useNavigate();
  const session = useUser();
  const { course, goToLessonAtIndex } = useCourse();
  const handled = useRef<string>(undefined);
  const focused = useIsFocused();

  const open = useEffectEvent((lesson: unknown) => {
    if (!isRecord(lesson) || !requireCompleteProfile(session, navigate)) return;
    const lessonIndex = positionOf(lesson);
    const modulePosition = positionOf(lesson.module);
    const listed = course.modules.items.findIndex(({ position }) => position === modulePosition);
    const moduleIndex = listed < 0 ? modulePosition : listed;
    goToLessonAtIndex(lessonIndex, moduleIndex);
    navigate.open(lessonRoute(course.id, { lessonIndex, moduleIndex }));
  });
  useEffect(() => {
    if (!focused || handled.current === parameter) return;
    handled.current = parameter;
    open(parseJson(parameter));
  }, [parameter, focused]);
}
