import type { Program } from "@/backend/diplomas/programs";
import { useNavigate } from "@/navigation/useNavigate";
import { useMaster } from "../program/MasterContext";
import { LecturesSection } from "./LecturesSection";
import { LessonsGrid } from "./LessonsGrid";
import { ModuleBlock, ModuleSkeleton } from "./ModuleBlock";
import { ModuleCarousel } from "./ModuleCarousel";
import { useSelectedModule } from "./useSelectedModule";

/** For a program whose modules hold lectures, which hold the lessons. */
export function ActiveHome({ data }: { data: Program }) {
  const { selectLesson } = useMaster();
  const navigate = useNavigate();
  const modules = data.modules.items;
  const { selectedModule, selectedModuleIndex, selectedLectureIndex, handleModuleSelect, handleLectureSelect } =
    useSelectedModule(modules);
  const lessons = selectedModule?.subModules.items[selectedLectureIndex]?.lessons.items ?? [];
  const handleContinueLearning = () => selectLesson(navigate, lessons[0]);

  return (
    <>
      <ModuleCarousel modules={modules} selectedModuleIndex={selectedModuleIndex} onModuleSelect={handleModuleSelect} />
      {selectedModule ? (
        <LecturesSection
          selectedModule={selectedModule}
          selectedLectureIndex={selectedLectureIndex}
          onLectureSelect={handleLectureSelect}
          onContinueLearning={handleContinueLearning}
        >
          <LessonsGrid
            lessons={lessons}
            selectedModuleIndex={selectedModuleIndex}
            selectedLectureIndex={selectedLectureIndex}
            onLessonClick={(lesson) => selectLesson(navigate, lesson)}
          />
        </LecturesSection>
      ) : (
        <ModuleSkeleton withLectures />
      )}
    </>
  );
}

/** For a program whose modules hold their lessons themselves. */
export function ActiveHomeSimple({ data }: { data: Program }) {
  const { selectLesson } = useMaster();
  const navigate = useNavigate();
  const modules = data.modules.items;
  const { selectedModule, selectedModuleIndex, handleModuleSelect } = useSelectedModule(modules);
  const lessons = selectedModule?.lessons.items ?? [];
  const handleContinueLearning = () => selectLesson(navigate, lessons[0]);

  return (
    <>
      <ModuleCarousel
        isSimpleStructure
        modules={modules}
        selectedModuleIndex={selectedModuleIndex}
        onModuleSelect={handleModuleSelect}
      />
      {selectedModule ? (
        <ModuleBlock title={selectedModule.title} onContinueLearning={handleContinueLearning}>
          <LessonsGrid
            lessons={lessons}
            selectedModuleIndex={selectedModuleIndex}
            onLessonClick={(lesson) => selectLesson(navigate, lesson)}
          />
        </ModuleBlock>
      ) : (
        <ModuleSkeleton />
      )}
    </>
  );
}
