import { useIsFocused } from "expo-router";
import { useState } from "react";
import { fetchModuleAndUserViews } from "@/backend/diplomas/programs";
import { required } from "@/backend/graphql/required";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { classLessonOf, hasNothingLeft } from "../lesson/lessonRules";
import { useMaster } from "../program/MasterContext";
import { useMoveOn } from "../program/useMoveOn";
import { useFocusTime } from "../useFocusTime";
import { type DashboardModule, getInitialIndices, isCompleted, lecturesOf } from "./dashboardRules";

async function fetchModuleData(id: string): Promise<DashboardModule> {
  return required(await fetchModuleAndUserViews(id));
}

/** The module and lecture in view. They follow the resume point, and the module carries the user's progress. */
export function useSelectedModule(modules: readonly DashboardModule[]) {
  const { continueLearning, classes } = useMaster();
  const focused = useIsFocused();
  const now = useFocusTime();
  const start = getInitialIndices(modules, continueLearning);
  // Every choice is counted, so that choosing the same module again reads it again.
  const [choice, setChoice] = useState({ index: start.module, count: 0 });
  const [selectedLectureIndex, setLectureIndex] = useState(start.lecture);

  function handleModuleSelect(index: number, lecture = 0) {
    setChoice(({ count }) => ({ index, count: count + 1 }));
    setLectureIndex(lecture);
  }

  // A program's other changes, such as a like, leave the user where they are.
  const leadsTo = [continueLearning, ...modules.map(({ id }) => id)].join();
  const [followed, setFollowed] = useState(leadsTo);
  if (followed !== leadsTo) {
    setFollowed(leadsTo);
    if (start.module !== choice.index) handleModuleSelect(start.module, start.lecture);
    else setLectureIndex(start.lecture);
  }

  const outline = modules[choice.index];
  const id = outline?.id ?? "";
  // Also read on the way back from a lesson, whose progress has changed, and when the editors have changed the module or
  // another device has gone on. What is shown stays meanwhile.
  const { outcome } = useRequest(() => fetchModuleData(id), `${id} ${choice.count}`, {
    enabled: focused && id !== "",
    refreshKey: JSON.stringify([continueLearning, outline]),
  });
  // When it cannot be read, the dashboard makes do with the program's outline.
  const selectedModule = outcome.status === "loading" ? undefined : (loadedValue(outcome) ?? outline);

  const known = selectedModule ? [selectedModule, ...selectedModule.subModules.items] : [];
  useMoveOn((lessonId) => {
    const lesson = known.flatMap(({ lessons }) => lessons.items).find((entry) => entry.id === lessonId);
    return !!lesson && (isCompleted(lesson) || hasNothingLeft(lesson, classLessonOf(classes, lessonId), now));
  });

  return {
    selectedModuleIndex: choice.index,
    selectedLectureIndex,
    /** Undefined while it loads. */
    selectedModule,
    lectures: outline ? lecturesOf(selectedModule ?? outline) : [],
    handleModuleSelect,
    handleLectureSelect: setLectureIndex,
  };
}
