import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";
import { isRecord, parseJson } from "@/lib/json";
import { numberOf, recordOf } from "@/lib/looseValues";
import { requireCompleteProfile } from "@/navigation/requireCompleteProfile";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { lessonRoute } from "../courseRoutes";
import { useCourse } from "../state/CourseProvider";
import { type Course, type Place, placeOf } from "../state/course";

const positionOf = (record: unknown) => numberOf(Number(recordOf(record).position ?? Number.NaN)) ?? undefined;

/** Null for a lesson that has left the course. One without an id goes by its positions. */
function linkedPlace(course: Course, lesson: Record<string, unknown>): Partial<Place> | null {
  if (typeof lesson.id === "string") return placeOf(course, lesson.id);
  const modulePosition = positionOf(lesson.module);
  const listed = course.modules.items.findIndex(({ position }) => position === modulePosition);
  return { lessonIndex: positionOf(lesson), moduleIndex: listed < 0 ? modulePosition : listed };
}

/** Opens the lesson of the `lesson` parameter, once. It needs no enrolment, but a user who may play media. */
export function useLinkedLesson(parameter: string | undefined): void {
  const navigate = useNavigate();
  const session = useUser();
  const { course, goToLessonAtIndex } = useCourse();
  const handled = useRef<string>(undefined);
  const focused = useIsFocused();

  const open = useEffectEvent((lesson: unknown) => {
    if (!isRecord(lesson) || !requireCompleteProfile(session, navigate)) return;
    const place = linkedPlace(course, lesson);
    if (!place) return;
    goToLessonAtIndex(place.lessonIndex, place.moduleIndex);
    navigate.open(lessonRoute(course.id, place));
  });
  useEffect(() => {
    if (!focused || handled.current === parameter) return;
    handled.current = parameter;
    open(parseJson(parameter));
  }, [parameter, focused]);
}
