import { getCourse } from "../generated/operations/courses";
import { queryGraphQLData } from "../graphql/authMode";
import type { RecordOf } from "../graphql/typedDocument";

/** Null on any failure. Modules and their lessons keep the backend's order, by which progress is stored. */
export async function fetchCourse(productId: string): Promise<RecordOf<typeof getCourse> | null> {
  try {
    const course = (await queryGraphQLData(getCourse, { productId })).data.getCourse;
    if (!course) return null;
    const items = [...course.lessons.items].sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
    return { ...course, lessons: { items } };
  } catch {
    return null;
  }
}
