import { useEffect, useState } from "react";
import { errorMessage } from "@/lib/errors";
import { fetchLessonPdf, type LessonPdfResult } from "./fetchLessonPdf";
import type { LessonPdfSource } from "./lessonPdfRules";

type State = LessonPdfResult | { status: "downloading"; percent: number };

const STARTING: State = { status: "downloading", percent: 0 };
const UNEXPLAINED = "No pudimos descargar el PDF. Revisa tu conexión e intenta de nuevo.";

export function useLessonPdf({ s3Keys, s3Key, url }: LessonPdfSource): { state: State; retry: () => void } {
  const [state, setState] = useState<State>(STARTING);
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    const run = new AbortController();
    const apply = (next: State) => run.signal.aborted || setState(next);
    apply(STARTING);
    fetchLessonPdf(
      { s3Keys, s3Key, url },
      { signal: run.signal, onPercent: (percent) => apply({ status: "downloading", percent }) },
    ).then(apply, (error: unknown) => apply({ status: "error", message: errorMessage(error) || UNEXPLAINED }));
    return () => run.abort();
  }, [s3Keys, s3Key, url, attempt]);

  return { state, retry: () => setAttempt((count) => count + 1) };
}
