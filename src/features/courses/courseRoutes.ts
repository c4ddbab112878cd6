import { router } from "expo-router";
import { safeBack } from "@/navigation/safeBack";
import type { Place } from "./state/course";

export const courseRoute = (id: string, screen?: "lesson" | "quiz" | "certificate") => ({
  pathname: screen ? `/course/[id]/${screen}` : "/course/[id]",
  params: { id },
});

/** Without indexes, the player opens at the current lesson. */
export function pushLesson(id: string, { lessonIndex, moduleIndex }: Partial<Place> = {}): void {
  const params = {
    id,
    ...(lessonIndex !== undefined && { lessonIndex: String(lessonIndex) }),
    ...(moduleIndex !== undefined && { moduleIndex: String(moduleIndex) }),
  };
  router.push({ ...courseRoute(id, "lesson"), params });
}

export function goBackToCourse(id: string): void {
  safeBack(router, courseRoute(id));
}
