import type { Dispatch, SetStateAction } from "react";
import type { DiplomaLesson } from "@/backend/diplomas/programs";
import type { UpdateViewedProductInput } from "@/backend/generated/types";
import { updateViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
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
  const input: UpdateViewedProductInput = { id: userData.id, ...changes };
  const { data } = await updateViewedProductByUser(input);
  if (data) setUserData((record) => ({ ...record, ...changes }));
  return data !== null;
}
