import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import type { DiagnosisFeedback } from "@/backend/ai/patient/diagnosisFeedback";
import type { PatientCase, PatientExam } from "@/backend/ai/patient/patientCase";
import { evaluateDiagnosis, generateCase, getPatientResponse, requestExam } from "@/backend/ai/patient/virtualPatient";
import { createStore } from "@/lib/store";
import { startExchange } from "../../chat/state/chatRules";
import { startLiveText } from "../../chat/state/liveText";
import { newId } from "../../notebooks/newId";
import { type Notebook, perNotebook } from "../../notebooks/notebook";
import { mergeSavedCaseLists, type PatientStep } from "../../storage/patientRecords";
import { describeFailure } from "./failures";
import { patientSlot } from "./patientSlot";
import { buildPatientCaseKey, buildPatientCaseSnapshot, type OpenCase, reopenCase } from "./snapshot";

export interface PatientState {
  open: OpenCase | null;
  isStreaming: boolean;
  isLoading: boolean;
  error: string | null;
}

export const NO_CASE: PatientState = { open: null, isStreaming: false, isLoading: false, error: null };

const UNANSWERED = "Error de conexión. Inténtalo de nuevo.";

const turnsOf = ({ chatHistory }: OpenCase) => chatHistory.map(({ role, content }) => ({ role, content }));

function createPatientSession(notebook: Notebook) {
  const stored = patientSlot.of(notebook);
  const { get, merge, subscribe } = createStore(NO_CASE);
  /** Raised whenever the case or the notebook on screen changes: what was asked for before is then dropped. */
  let generation = 0;
  let endReply: ((text?: string) => void) | null = null;

  /** The case that the device left open comes back, unless the student has moved on before it was read. */
  const stopResuming = stored.subscribe(() => {
    const { currentSession } = stored.get();
    if (!currentSession) return;
    stopResuming();
    merge({ open: reopenCase(currentSession) });
  });

  function writeSnapshot(open: OpenCase, { evenIfUnchanged = false } = {}) {
    const snapshot = buildPatientCaseSnapshot(open, Date.now());
    const last = stored.get().currentSession;
    if (!evenIfUnchanged && last && buildPatientCaseKey(last) === buildPatientCaseKey(snapshot)) return;
    stored.update(({ savedCases }) => ({
      currentSession: snapshot,
      savedCases: mergeSavedCaseLists(savedCases, [snapshot]),
    }));
  }

  function changeCase(change: (open: OpenCase) => Partial<OpenCase>, options?: { evenIfUnchanged: boolean }) {
    const before = get().open;
    if (!before) return;
    const open = { ...before, ...change(before) };
    merge({ open });
    writeSnapshot(open, options);
  }

  function dropRequests() {
    endReply?.();
    generation += 1;
    merge({ isLoading: false, error: null });
  }

  function showCase(open: OpenCase | null) {
    stopResuming();
    dropRequests();
    merge({ open });
  }

  function resetPatient() {
    showCase(null);
    stored.update((cases) => ({ ...cases, currentSession: null }));
  }

  const reportAs = (fallback: string) => (failure: unknown) => {
    const { error, endsCase } = describeFailure(failure, fallback);
    if (endsCase) resetPatient();
    merge({ error });
  };

  /** Null when the request failed, or when its answer comes too late to be wanted. */
  async function load<Result>(
    request: Promise<Result>,
    apply: (result: Result) => void,
    report: (failure: unknown) => void,
  ) {
    const asked = generation;
    merge({ error: null, isLoading: true });
    const outcome = await request.then(
      (result) => ({ result }),
      (failure: unknown) => ({ failure }),
    );
    if (asked !== generation) return null;
    merge({ isLoading: false });
    if ("failure" in outcome) {
      report(outcome.failure);
      return null;
    }
    apply(outcome.result);
    return outcome.result;
  }

  const addExam = (exam: PatientExam) => changeCase((open) => ({ revealedExams: [...open.revealedExams, exam] }));

  const actions = {
    resetPatient,
    clearError: () => merge({ error: null }),
    setStep: (step: PatientStep) => changeCase(() => ({ step })),

    startCase(specialty: string, difficulty = "medium"): Promise<PatientCase | null> {
      const begin = (currentCase: PatientCase) => {
        const blank = { chatHistory: [], revealedExams: [], feedback: null, diagnosis: "" };
        const open: OpenCase = {
          ...blank,
          sessionId: newId("patient", 6),
          startedAt: Date.now(),
          currentCase,
          step: "chat",
        };
        showCase(open);
        writeSnapshot(open);
      };
      return load(
        generateCase({ specialty, difficulty }).then((answer) => answer.case),
        begin,
        (failure) =>
          merge({ error: toTalyxUserMessage(failure, "No pudimos generar el caso clínico. Inténtalo de nuevo.") }),
      );
    },

    /** Ends with the patient's reply, and never rejects. */
    async sendPatientMessage(text: string): Promise<void> {
      const message = text.trim();
      const { open, isStreaming } = get();
      if (!message || isStreaming || !open) return;

      const asked = generation;
      const [question, reply] = startExchange(message, Date.now(), "pmsg");
      const live = startLiveText(reply);
      const end = (content = live.received() || UNANSWERED) => {
        endReply = null;
        changeCase(
          ({ chatHistory }) => ({
            chatHistory: chatHistory.map((line) => (line === reply ? { ...reply, content } : line)),
          }),
          { evenIfUnchanged: true },
        );
        merge({ isStreaming: false });
      };
      endReply = end;
      merge({ error: null, isStreaming: true });
      changeCase(({ chatHistory }) => ({ chatHistory: [...chatHistory, question, reply] }));

      try {
        const request = { currentCase: open.currentCase, chatHistory: turnsOf(open), message };
        const answer = await getPatientResponse(request, live.append);
        if (asked === generation) end(answer.text || live.received());
      } catch (failure) {
        if (asked !== generation) return;
        end();
        reportAs("No pudimos continuar la conversación con el paciente. Inténtalo de nuevo.")(failure);
      }
    },

    /** Takes the exam's name or its id. The service is asked only when the case lacks the result. */
    async revealExam(examName: string): Promise<PatientExam | null> {
      const { open } = get();
      if (!open) return null;
      const { currentCase, revealedExams } = open;
      const isAsked = ({ id, name }: PatientExam) => id === examName || name === examName;
      const revealed = revealedExams.find(isAsked);
      if (revealed) return revealed;

      const stamped = (exam: PatientExam) => ({ ...exam, revealedAt: Date.now() });
      const held = currentCase.availableExams.find((exam) => isAsked(exam) && exam.result);
      if (!held) {
        const request = requestExam({ currentCase, examName }).then(stamped);
        return load(request, addExam, reportAs("No pudimos obtener ese examen. Inténtalo otra vez."));
      }
      const exam = stamped(held);
      addExam(exam);
      return exam;
    },

    async submitDiagnosis(text: string): Promise<DiagnosisFeedback | null> {
      const diagnosis = text.trim();
      const { open } = get();
      if (!open || !diagnosis || open.feedback) return null;
      const { currentCase, revealedExams } = open;
      return load(
        evaluateDiagnosis({ currentCase, chatHistory: turnsOf(open), revealedExams, diagnosis }),
        (feedback) => changeCase(() => ({ feedback, diagnosis, step: "feedback" })),
        reportAs("No pudimos evaluar tu diagnóstico. Inténtalo de nuevo."),
      );
    },

    viewSavedCase(id: string): void {
      const saved = stored.get().savedCases.find((entry) => entry.id === id);
      if (!saved) return;
      showCase(reopenCase(saved));
      stored.update((cases) => ({ ...cases, currentSession: saved }));
    },

    deleteSavedCase(id: string): void {
      stored.update(({ currentSession, savedCases }) => ({
        currentSession: currentSession?.id === id ? null : currentSession,
        savedCases: savedCases.filter((entry) => entry.id !== id),
      }));
      // At once: the next load merges the cloud's cases, which would bring this one back.
      stored.flush();
    },
  };

  return { state: { get, subscribe }, actions, dropRequests };
}

export const patientSession = perNotebook(createPatientSession);

export type PatientActions = ReturnType<typeof createPatientSession>["actions"];
