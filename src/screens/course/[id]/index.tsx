/*
 * Passes on the route's `lesson` alone; the course's `id` is not handed over as a prop.
 */
import { CourseScreen } from "@/features/courses/detail/CourseScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Course() {
  return <CourseScreen lesson={useRouteParams<"/course/[id]">().lesson} />;
}
