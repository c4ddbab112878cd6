import type { Dispatch, SetStateAction } from "react";
import type { DiplomaLesson } from "@/backend/diplomas/programs";
import { keepProgress, updateViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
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

type Lesson = Pick<LessonBodyProps, "userData" | "setUserData">;
type Work = Partial<Pick<ViewedProduct, "status" | "grade" | "files" | "quizResult">>;

const FINISHED = { finished: true, percentage: 100 };

/** Marks the lesson finished, where nothing but the user's presence was asked for. */
export function finishLessons({ userData, setUserData }: Lesson): void {
  keepProgress({ id: userData.id, ...FINISHED });
  setUserData((record) => ({ ...record, ...FINISHED }));
}

/**
 * Finishes the lesson with the user's work. `workFor` is handed the record as it is by now, and gives null where that no
 * longer asks for any. The record is shown and given back as it ends, which may be without the work. Null on failure.
 */
export async function handIn(
  { userData, setUserData }: Lesson,
  workFor: (stored: Pick<ViewedProduct, "finished" | "status" | "quizResult">) => Work | null,
): Promise<Pick<ViewedProduct, "status"> | null> {
  try {
    const record = await updateViewedProductByUser(userData.id, (stored) => {
      const work = workFor(stored);
      return work && { ...work, ...FINISHED };
    });
    setUserData((held) => ({ ...held, ...record }));
    return record;
  } catch (error) {
    warnAs("[Lesson] could not be finished")(error);
    return null;
  }
}
