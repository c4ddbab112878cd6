import { highestBy } from "@/lib/lists";
import {
  CreateUserCourse,
  getEnrolment,
  updateCourseProgress,
  userCourseByUserAndCourse,
} from "../generated/operations/courses";
import type { CreateUserCourseInput, StoredEnrolmentFragment, UpdateUserCourseInput } from "../generated/types";
import { getClient } from "../graphql/client";
import { isConditionFailure } from "../graphql/failures";
import { createOnce } from "../graphql/repeatableWrites";
import { required } from "../graphql/required";

/** The backend accepts several enrolments of one user in one course, and some users have them. */
function workIn({ certification, lessons, modules }: StoredEnrolmentFragment): number[] {
  const entries = modules?.flatMap((module) => module.lessons ?? []) ?? lessons ?? [];
  return [
    Number(certification !== null),
    entries.filter(({ finished }) => finished).length,
    Number(entries.some(({ current_minute }) => Number(current_minute) > 0)),
  ];
}

/** Null when the user is not enrolled. A failed read rejects: it must not lead to a second enrolment. */
export async function getUserCourseInfo(email: string, courseId: string): Promise<StoredEnrolmentFragment | null> {
  const variables = { userCourseUserId: email, userCourseCourseId: { eq: courseId } };
  const { data } = await getClient().graphql({ query: userCourseByUserAndCourse, variables });
  return highestBy(data.userCourseByUserAndCourse.items, workIn);
}

/** The record as it is now, which an index may not show yet. Null when it has been deleted. */
export async function readEnrolmentById(id: string): Promise<StoredEnrolmentFragment | null> {
  return (await getClient().graphql({ query: getEnrolment, variables: { id } })).data.getUserCourse;
}

/** Gives the new record's id. */
export async function storeEnrolment(input: CreateUserCourseInput): Promise<string> {
  const { id, data } = await createOnce(CreateUserCourse, { input });
  if (data) required(data.createUserCourse);
  return id;
}

/** With `updatedAt` it is refused when the record has been written since. */
export async function updateEnrolment(input: UpdateUserCourseInput, updatedAt?: string): Promise<void> {
  const condition = updatedAt ? { updatedAt: { eq: updatedAt } } : undefined;
  const expected = updatedAt ? isConditionFailure : undefined;
  await getClient().graphql({ query: updateCourseProgress, variables: { input, condition }, expected });
}
