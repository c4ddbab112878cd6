import { getDiplomadoLesson } from "@/backend/diplomas/programs";
import { initViewedProductByUser } from "@/backend/progress/viewedProducts";
import { useRetryOnReturn } from "@/navigation/useOnReturn";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { OzmiLoadingView } from "@/ui/loading/OzmiLoadingView";
import { useRequest } from "@/ui/useRequest";
import { isLessonBlocked } from "../dashboard/dashboardRules";
import { lessonKind } from "../program/lessonKinds";
import { lessonOrder } from "../program/lessonOrder";
import { useMaster } from "../program/MasterContext";
import { ProgramFailure } from "../program/ProgramGate";
import { LessonGate } from "./LessonGate";
import { LessonPage } from "./LessonPage";
import { isDone } from "./lessonRules";

export function LessonIndexScreen({ itemId, lessonId }: { itemId: string; lessonId?: string }) {
  if (!lessonId) return <LoadFailure message="No se pudo cargar esta lección." />;
  return (
    <LessonGate itemId={itemId} lessonId={lessonId}>
      <LessonLoader itemId={itemId} lessonId={lessonId} />
    </LessonGate>
  );
}

function LessonLoader({ itemId, lessonId }: { itemId: string; lessonId: string }) {
  const { currentDiplomado, continueLearning, updateCurrentUserLessonProgress } = useMaster();

  async function fetchData() {
    const [record, data] = await Promise.all([
      initViewedProductByUser(lessonId, "Lesson"),
      getDiplomadoLesson(lessonId),
    ]);
    if (!record || !data) throw new Error("The lesson or its progress record is missing");
    // One on the class's dates is no sign of how far the user has got, nor is a look at one that is still locked.
    const isAhead = isLessonBlocked(data, lessonOrder(currentDiplomado?.modules.items), continueLearning);
    if (!isDone(record) && !isAhead && !lessonKind(data.type).onClassDates) updateCurrentUserLessonProgress(lessonId);
    return { data, record };
  }

  const { outcome, retry } = useRequest(fetchData, lessonId);
  useRetryOnReturn(outcome.status === "failed", retry);
  if (outcome.status === "loading") return <OzmiLoadingView />;
  if (outcome.status === "failed") {
    return <ProgramFailure message="Failed to load lesson data. Please try again." onRetry={retry} />;
  }
  return <LessonPage itemId={itemId} {...outcome.value} />;
}
