/*
 * Reads the user's enrolments page by page and reduces them to courses with a ready thumbnail. A
 * failure becomes a result with `error: true`, not a rejection.
 */
import { getUserCourses } from "../generated/operations/courses";
import { getClient } from "../graphql/client";
import { type PageToken, readPage } from "../graphql/paging";
import { required } from "../graphql/required";
import { getUserEmail } from "../identity/currentUser";
import { type StoredImage, withImageUrl } from "../storage/addresses";

export interface EnrolledCourse {
  course: { productId: string; title: string | null; subtitle: string | null; square_thumbnail: StoredImage | null };
}

/**
 * `newNextToken` exists only where `error` is null, so check `error` before reading on.
 */
type EnrolledCourses =
  { courses: EnrolledCourse[]; error: null; newNextToken: string | null } | { courses: EnrolledCourse[]; error: true };

/** One page of the user's enrolments. One whose course has been deleted is left out. */
export async function getUserCoursesData(limit = 10, nextToken?: PageToken): Promise<EnrolledCourses> {
  try {
    const page = await readPage(nextToken, async (token) => {
      const variables = { mail: await getUserEmail(), limit, nextToken: token };
      // A missing user record ends in the catch below, and so is not mistaken for a user without
      // courses.
      return required((await getClient().graphql({ query: getUserCourses, variables })).data.getUser).courses;
    });
    // Deleted courses go after the page is read, so a page can hold fewer than `limit` courses
    // while its token still leads on.
    const courses = page.data.flatMap(({ course }) =>
      course ? { course: { ...course, square_thumbnail: withImageUrl(course.square_thumbnail) } } : [],
    );
    return { courses, error: null, newNextToken: page.nextToken };
  } catch {
    return { courses: [], error: true };
  }
}
