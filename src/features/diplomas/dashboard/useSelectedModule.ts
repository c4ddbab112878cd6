import { useIsFocused } from "expo-router";
import { useState } from "react";
import { fetchModuleAndUserViews } from "@/backend/diplomas/programs";
import { required } from "@/backend/graphql/required";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { useMaster } from "../program/MasterContext";
import { type DashboardModule, getInitialIndices } from "./dashboardRules";

async function fetchModuleData(id: string): Promise<DashboardModule> {
  return required(await fetchModuleAndUserViews(id));
}

/** The module and lecture in view. They follow the resume point, and the module carries the user's progress. */
export function useSelectedModule(modules: readonly DashboardModule[]) {
  const { continueLearning } = useMaster();
  const focused = useIsFocused();
  const start = getInitialIndices(modules, continueLearning);
  // Every choice is counted, so that choosing the same module again reads it again.
  const [choice, setChoice] = useState({ index: start.module, count: 0 });
  const [selectedLectureIndex, setLectureIndex] = useState(start.lecture);

  function handleModuleSelect(index: number, lecture = 0) {
    setChoice(({ count }) => ({ index, count: count + 1 }));
    setLectureIndex(lecture);
  }

  const [followed, setFollowed] = useState({ modules, continueLearning });
  if (followed.modules !== modules || followed.continueLearning !== continueLearning) {
    setFollowed({ modules, continueLearning });
    handleModuleSelect(start.module, start.lecture);
  }

  const outline = modules[choice.index];
  const id = outline?.id ?? "";
  // Also read on the way back from a lesson, whose progress has changed. What is shown stays meanwhile.
  const { outcome } = useRequest(() => fetchModuleData(id), `${id} ${choice.count}`, { enabled: focused && id !== "" });

  return {
    selectedModuleIndex: choice.index,
    selectedLectureIndex,
    /** Undefined while it loads. When it cannot be read, the dashboard makes do with the program's outline. */
    selectedModule: outcome.status === "loading" ? undefined : (loadedValue(outcome) ?? outline),
    handleModuleSelect,
    handleLectureSelect: setLectureIndex,
  };
}
