import { UNDER_REVIEW } from "@/backend/progress/mostAdvanced";
import type { ViewedProduct } from "@/backend/progress/viewedProducts";

/** The class that a user studies with. Its `classLessons` date the program's lessons. */
export type DiplomaClass = NonNullable<ViewedProduct["class"]>;

/** Where the user goes on. In a module without lectures, the sub-module is the module itself. */
export interface ResumePoint {
  id: string;
  position: number | null;
  subModuleId: string | null;
  subModulePosition: number | null;
  moduleId: string | null;
  modulePosition: number | null;
}

/** Reviewers may set statuses of their own once a user is in, so any other status means enrolled. */
export const isEnrolled = (status: string | null) => !!status && !UNDER_REVIEW.includes(status);

export function resumePointOf({ id, position, module }: NonNullable<ViewedProduct["currentLesson"]>): ResumePoint {
  const top = module?.parentModule ?? module;
  return {
    id,
    position,
    subModuleId: module?.id ?? null,
    subModulePosition: module?.position ?? null,
    moduleId: top?.id ?? null,
    modulePosition: top?.position ?? null,
  };
}
