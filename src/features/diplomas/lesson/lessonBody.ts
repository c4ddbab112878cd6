import type { Dispatch, SetStateAction } from "react";
import type { DiplomaLesson } from "@/backend/diplomas/programs";
import { updateViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { warnAs } from "@/lib/log";
import type { ClassLesson } from "./lessonRules";

/** What the lesson screen hands to the body of each kind of lesson. */
export interface LessonBodyProps {
  productData: DiplomaLesson;
  userData: ViewedProduct;
  /** When the user's class takes this lesson. */
  classData: ClassLesson | undefined;
  scrollToTop: () => void;
  setUserData: Dispatch<SetStateAction<ViewedProduct>>;
}

type Work = Partial<Pick<ViewedProduct, "status" | "grade" | "files" | "quizResult">>;

/** Marks the lesson finished, with the work that finished it, and tells whether that was stored. */
export async function finishLessons(
  { userData, setUserData }: Pick<LessonBodyProps, "userData" | "setUserData">,
  work: Work = {},
): Promise<boolean> {
  const changes = { ...work, finished: true, percentage: 100 };
  const { data, error } = await updateViewedProductByUser({ id: userData.id, ...changes });
  if (data) setUserData((record) => ({ ...record, ...changes }));
  else warnAs("[Lesson] could not be finished")(error);
  return data !== null;
}
