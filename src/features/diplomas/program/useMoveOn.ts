import { useEffect, useEffectEvent } from "react";
import { lessonOrder, lessonToTake } from "./lessonOrder";
import { useMaster } from "./MasterContext";

/** Moves the resume point on when the lesson that it stands on is over. */
export function useMoveOn(isOver: (lessonId: string) => boolean): void {
  const { currentDiplomado, continueLearning, updateCurrentUserLessonProgress } = useMaster();
  const order = lessonOrder(currentDiplomado?.modules.items);
  const lessonId = lessonToTake(order, continueLearning, isOver);
  const moveOn = useEffectEvent(updateCurrentUserLessonProgress);
  useEffect(() => {
    if (lessonId !== null && lessonId !== continueLearning) moveOn(lessonId);
  }, [lessonId, continueLearning]);
}
