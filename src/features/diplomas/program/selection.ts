import { router } from "expo-router";
import type { ProgramModule } from "@/backend/diplomas/programs";
import { showUnexpectedFailure } from "@/ui/toast/toast";
import { getCurrentLessonData, type LessonRef, lessonIdOf } from "./lessonOrder";
import { type MasterState, standingOf } from "./masterState";

/** The ways into a module's page and into a lesson. */
export function createSelection(read: () => MasterState, change: (changes: Partial<MasterState>) => void) {
  function selectModule(module: ProgramModule | null | undefined) {
    const { currentDiplomado: program } = read();
    if (!program || !module) return;
    change({ currentModule: module });
    router.push({ pathname: "/diploma/[id]/module", params: { id: program.id, moduleId: module.id } });
  }

  /** Only for an enrolled user. The next button stops at the page of a module that it enters. */
  function selectLesson(lesson: LessonRef, fromNextButton = false) {
    const { currentDiplomado: program } = read();
    const lessonId = lessonIdOf(lesson);
    if (!program || !lessonId || !standingOf(read()).userHasAccess) return;

    const { id } = program;
    const { newCurrentModule: module, previousLesson } = getCurrentLessonData(lessonId, program.modules.items);
    // Not `currentModule`: the user may have come by a link, or have gone back since it was set.
    const moduleLeft = getCurrentLessonData(previousLesson, program.modules.items).newCurrentModule;
    change({ currentModule: module });
    try {
      if (!fromNextButton || module?.id === moduleLeft?.id) {
        router.push({ pathname: "/diploma/[id]/lesson", params: { id, lessonId } });
      } else if (module) {
        router.push({ pathname: "/diploma/[id]/module", params: { id, moduleId: module.id, scrollToTop: "true" } });
      }
    } catch {
      showUnexpectedFailure();
    }
  }

  return { selectModule, selectLesson };
}
