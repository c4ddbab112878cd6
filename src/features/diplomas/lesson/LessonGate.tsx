import type { ReactNode } from "react";
import { OzmiLoadingView } from "@/ui/loading/OzmiLoadingView";
import { AdmittedOnly } from "../program/AdmittedOnly";
import { getCurrentLessonData } from "../program/lessonOrder";
import { useMaster } from "../program/MasterContext";
import { ProgramFailure } from "../program/ProgramGate";
import { useProgram } from "../program/useProgram";
import { classLessonOf } from "./lessonRules";

type Props = { itemId: string; lessonId: string; children: ReactNode };

/** Mounts the screen of a lesson only for a user enrolled in a program that teaches it. */
export function LessonGate({ itemId, lessonId, children }: Props) {
  const { outcome, reload } = useProgram();
  const { userHasAccess, classes } = useMaster();
  if (outcome.status === "loading") return <OzmiLoadingView />;
  if (outcome.status === "failed") return <ProgramFailure message={outcome.message} onRetry={reload} />;

  const taught =
    getCurrentLessonData(lessonId, outcome.program.modules.items).currentLesson ?? classLessonOf(classes, lessonId);
  return (
    <AdmittedOnly itemId={itemId} admitted={userHasAccess && !!taught}>
      {children}
    </AdmittedOnly>
  );
}
