import type { ProgramModule } from "@/backend/diplomas/programs";
import type { Navigate } from "@/navigation/useNavigate";
import { getCurrentLessonData, type LessonRef, lessonIdOf } from "./lessonOrder";
import { type MasterState, standingOf } from "./masterState";

/** Opens a module's page or a lesson. */
export function createSelection(read: () => MasterState, change: (changes: Partial<MasterState>) => void) {
  function selectModule(navigate: Navigate, module: ProgramModule | null | undefined) {
    const { currentDiplomado: program } = read();
    if (!program || !module) return;
    const opened = navigate.open({ pathname: "/diploma/[id]/module", params: { id: program.id, moduleId: module.id } });
    if (opened) change({ currentModule: module });
  }

  /** Only for an enrolled user. The next button stops at the page of a module that it enters. */
  function selectLesson(navigate: Navigate, lesson: LessonRef, fromNextButton = false) {
    const { currentDiplomado: program } = read();
    const lessonId = lessonIdOf(lesson);
    if (!program || !lessonId || !standingOf(read()).userHasAccess) return;

    const { id } = program;
    const { newCurrentModule: module, previousLesson } = getCurrentLessonData(lessonId, program.modules.items);
    // Not `currentModule`: the user may have come by a link, or have gone back since it was set.
    const moduleLeft = getCurrentLessonData(previousLesson, program.modules.items).newCurrentModule;
    const opened =
      !fromNextButton || module?.id === moduleLeft?.id
        ? navigate.open({ pathname: "/diploma/[id]/lesson", params: { id, lessonId } })
        : module &&
          navigate.open({ pathname: "/diploma/[id]/module", params: { id, moduleId: module.id, scrollToTop: "true" } });
    if (opened) change({ currentModule: module });
  }

  return { selectModule, selectLesson };
}
