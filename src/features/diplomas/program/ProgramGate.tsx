import type { ReactNode } from "react";
import { ScrollView } from "react-native";
import type { Program } from "@/backend/diplomas/programs";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { colors } from "@/ui/theme/colors";
import { SkeletonCardMaster } from "../header/SkeletonCardMaster";
import { useProgram } from "./useProgram";

/** Draws its children once the context holds the program and the user's record of it. */
export function ProgramGate({ children }: { children: (program: Program) => ReactNode }) {
  const { outcome, reload } = useProgram();
  if (outcome.status === "ready") return children(outcome.program);
  if (outcome.status === "failed") return <ProgramFailure message={outcome.message} onRetry={reload} />;
  return <ProgramSkeleton />;
}

export function ProgramFailure(props: { message: string; onRetry: () => void }) {
  return <LoadFailure {...props} retryText="Volver a cargar" retryColor={colors.white} />;
}

export function ProgramSkeleton() {
  return (
    <ScrollView role="progressbar" aria-label="Cargando el diplomado" showsVerticalScrollIndicator={false}>
      <SkeletonCardMaster />
      <SkeletonCardMaster />
    </ScrollView>
  );
}
