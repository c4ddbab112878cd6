/*
 * Ties the module carousel to the lessons of the selected module. The selection hook turns the
 * modules into the one in view, its lectures and the selected lecture, and the lessons follow from
 * these on each render. Both a tap on a lesson and the continue button end in `selectLesson`.
 * While no module is selected, a skeleton takes the section's place.
 */
import type { Program } from "@/backend/diplomas/programs";
import { useNavigate } from "@/navigation/useNavigate";
import { useMaster } from "../program/MasterContext";
import { LecturesSection } from "./LecturesSection";
import { LessonsGrid } from "./LessonsGrid";
import { ModuleSkeleton } from "./ModuleBlock";
import { ModuleCarousel } from "./ModuleCarousel";
import { useLateEnd } from "./useLateEnd";
import { useSelectedModule } from "./useSelectedModule";

/** The modules, and the lessons of the one in view. A module holds them itself or in lectures. */
export function ActiveHome({ data }: { data: Program }) {
  const { continueLearning, selectLesson } = useMaster();
  const navigate = useNavigate();
  useLateEnd(data);
  const modules = data.modules.items;
  const view = useSelectedModule(modules);
  const { selectedModuleIndex, selectedModule, lectures, selectedLectureIndex, handleModuleSelect } = view;
  // A selected lecture wins. In a module without lectures the lookup gives undefined, so the
  // module's own lessons are used, and with no module the list is empty.
  const lessons = (lectures[selectedLectureIndex] ?? selectedModule)?.lessons.items ?? [];
  // The lesson to resume may belong to another module or lecture. It is then not found here, and
  // the first lesson in view opens instead.
  const handleContinueLearning = () =>
    selectLesson(navigate, lessons.find(({ id }) => id === continueLearning) ?? lessons[0]);

  return (
    <>
      <ModuleCarousel modules={modules} selectedModuleIndex={selectedModuleIndex} onModuleSelect={handleModuleSelect} />
      {selectedModule ? (
        <LecturesSection
          title={selectedModule.title}
          lectures={lectures}
          selectedLectureIndex={selectedLectureIndex}
          onLectureSelect={view.handleLectureSelect}
          onContinueLearning={handleContinueLearning}
        >
          <LessonsGrid lessons={lessons} onLessonClick={(lesson) => selectLesson(navigate, lesson)} />
        </LecturesSection>
      ) : (
        <ModuleSkeleton withLectures={lectures.length > 0} />
      )}
    </>
  );
}
