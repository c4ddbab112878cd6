import { UNDER_REVIEW } from "@/backend/progress/mostAdvanced";
import type { ViewedProduct } from "@/backend/progress/viewedProducts";

/** The class that a user studies with. Its `classLessons` date the program's lessons. */
export type DiplomaClass = NonNullable<ViewedProduct["class"]>;

/** Reviewers may set statuses of their own once a user is in, so any other status means enrolled. */
export const isEnrolled = (status: string | null) => !!status && !UNDER_REVIEW.includes(status);
