import type { Route } from "@/navigation/routes";
import type { Navigate } from "@/navigation/useNavigate";
import type { Place } from "./state/course";

export const courseRoute = (id: string, screen?: "lesson" | "quiz" | "certificate"): Route => ({
  pathname: screen ? `/course/[id]/${screen}` : "/course/[id]",
  params: { id },
});

/** Without indexes, the player opens at the current lesson. */
export function lessonRoute(id: string, { lessonIndex, moduleIndex }: Partial<Place> = {}): Route {
  const params = {
    id,
    ...(lessonIndex !== undefined && { lessonIndex: String(lessonIndex) }),
    ...(moduleIndex !== undefined && { moduleIndex: String(moduleIndex) }),
  };
  return { pathname: "/course/[id]/lesson", params };
}

export function goBackToCourse(id: string, navigate: Navigate): void {
  navigate.backOr(courseRoute(id));
}
