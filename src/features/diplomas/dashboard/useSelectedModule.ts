import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { fetchModuleAndUserViews } from "@/backend/diplomas/programs";
import { useMaster } from "../program/MasterContext";
import { type DashboardModule, getInitialIndices } from "./dashboardRules";

/** Null when the module cannot be read; the dashboard then makes do with the program's outline. */
const fetchModuleData = (id: string): Promise<DashboardModule | null> =>
  fetchModuleAndUserViews(id).then(
    ({ getModule }) => getModule,
    () => null,
  );

/** The module and lecture in view. They follow the resume point, and the module carries the user's progress. */
export function useSelectedModule(modules: readonly DashboardModule[]) {
  const { continueLearning } = useMaster();
  const focused = useIsFocused();
  const start = getInitialIndices(modules, continueLearning);
  // A new object for every choice, so that choosing the same module again reads it again.
  const [choice, setChoice] = useState({ index: start.module });
  const [selectedLectureIndex, setLectureIndex] = useState(start.lecture);
  const [answer, setAnswer] = useState<{ choice: object; module: DashboardModule | null }>();

  function handleModuleSelect(index: number, lecture = 0) {
    setChoice({ index });
    setLectureIndex(lecture);
  }

  const [followed, setFollowed] = useState({ modules, continueLearning });
  if (followed.modules !== modules || followed.continueLearning !== continueLearning) {
    setFollowed({ modules, continueLearning });
    handleModuleSelect(start.module, start.lecture);
  }

  const outline = modules[choice.index];
  const id = outline?.id;
  // Also read on the way back from a lesson, whose progress has changed. What is shown stays meanwhile.
  useEffect(() => {
    if (!focused || !id) return;
    let wanted = true;
    void fetchModuleData(id).then((module) => {
      if (wanted) setAnswer((held) => (!module && held?.choice === choice ? held : { choice, module }));
    });
    return () => {
      wanted = false;
    };
  }, [focused, id, choice]);

  return {
    selectedModuleIndex: choice.index,
    selectedLectureIndex,
    /** Undefined while it loads. */
    selectedModule: answer?.choice === choice ? (answer.module ?? outline) : undefined,
    handleModuleSelect,
    handleLectureSelect: setLectureIndex,
  };
}
