/*
 * Draws one quiz case between a progress bar and the buttons that follow an answer. The position
 * and the answers belong to the parent, which gets them through `onMove` and `onAnswer`; only the
 * open video is kept here.
 */
import { useState } from "react";
import { safeWebAddress } from "@/lib/safeAddress";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { ProgressBar } from "@/ui/ProgressBar";
import { colors } from "@/ui/theme/colors";
import { CaseVideo } from "./CaseVideo";
import { ClinicCasesView } from "./ClinicCasesView";
import type { ClinicalCase } from "./fetchQuiz";

type Props = {
  cases: readonly ClinicalCase[];
  current: ClinicalCase;
  index: number;
  firstAnswer: number | undefined;
  onAnswer: (option: number) => void;
  onMove: (index: number) => void;
};

/** One case, with the buttons that lead to the others. */
export function CaseStep({ cases, current, index, firstAnswer, onAnswer, onMove }: Props) {
  const { offlineMode } = useUser();
  // Null keeps the video closed. The case's address goes through `safeWebAddress` first, and a
  // null or empty result opens nothing.
  const [video, setVideo] = useState<string | null>(null);
  // With 5 cases, index 4 is the last. Its button still moves to 5, where there is no case, and
  // the parent takes that as the end.
  const last = index === cases.length - 1;
  // Compared with undefined because 0 is a valid answer, the first option.
  const answered = firstAnswer !== undefined;

  return (
    <>
      <ProgressBar
        word="Pregunta"
        currentIndex={index}
        elements={cases}
        disabled={index === 0}
        last={last}
        handlePreviousAnswer={() => onMove(index - 1)}
        handleNextAnswer={() => onMove(index + 1)}
      />
      <ClinicCasesView key={index} case={current} firstAnswer={firstAnswer} handleAnswer={onAnswer} />
      {answered && !offlineMode && (
        <OzmiButton
          text="Ver video del caso"
          border
          letterColor={colors.black}
          onPress={() => setVideo(safeWebAddress(current.url))}
        />
      )}
      {answered && (
        <OzmiButton
          text={last ? "Terminar Quiz" : "Siguiente Pregunta"}
          color={colors.aqua}
          marginVertical={10}
          onPress={() => onMove(index + 1)}
        />
      )}
      {video && <CaseVideo video={video} onClose={() => setVideo(null)} />}
    </>
  );
}
