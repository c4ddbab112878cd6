import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import type { DiagnosisFeedback } from "@/backend/ai/patient/diagnosisFeedback";
import type { PatientCase, PatientExam } from "@/backend/ai/patient/patientCase";
import { evaluateDiagnosis, generateCase, getPatientResponse, requestExam } from "@/backend/ai/patient/virtualPatient";
import { ignore } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { startExchange } from "../../chat/state/chatRules";
import { startLiveText } from "../../chat/state/liveText";
import { createAsker } from "../../notebooks/asker";
import { newId } from "../../notebooks/newId";
import { type Notebook, perNotebook } from "../../notebooks/notebook";
import type { TalyxChatMessage } from "../../storage/chatRecords";
import { MAX_SAVED_CASES, mergeSavedCaseLists, type PatientStep, UNANSWERED } from "../../storage/patientRecords";
import { describeFailure } from "./failures";
import { patientSlot, withSavedCases } from "./patientSlot";
import { buildPatientCaseKey, buildPatientCaseSnapshot, type OpenCase, reopenCase } from "./snapshot";

export interface PatientState {
  open: OpenCase | null;
  isStreaming: boolean;
  isLoading: boolean;
  error: string | null;
}

export const NO_CASE: PatientState = { open: null, isStreaming: false, isLoading: false, error: null };

const turnsOf = ({ chatHistory }: OpenCase) => chatHistory.map(({ role, content }) => ({ role, content }));

function createPatientSession(notebook: Notebook) {
  const stored = patientSlot.of(notebook);
  const { get, merge, subscribe } = createStore(NO_CASE);
  /** Moves on whenever the case or the notebook on screen changes. */
  const asker = createAsker(notebook);
  let endReply: (() => void) | null = null;

  /** The case that the device left open comes back, unless the student has moved on before it was read. */
  function resume() {
    const { currentSession } = stored.get();
    if (!currentSession) return;
    stopResuming();
    merge({ open: reopenCase(currentSession) });
    catchUp();
  }
  const stopResuming = stored.subscribe(resume);
  resume();

  /** What another device has done to the open case shows once it has been read. */
  function catchUp() {
    const { open, isStreaming, isLoading } = get();
    const { currentSession, savedCases } = stored.get();
    if (!open || isStreaming) return;
    // It was deleted there, unless a full list had no more room for it. An answer that is on its way still finds its
    // case, and stores it anew.
    if (!currentSession && !isLoading && savedCases.length < MAX_SAVED_CASES) return showCase(null);
    const saved = savedCases.find(({ id }) => id === open.sessionId);
    if (!saved) return;
    const latest = reopenCase(saved);
    const isNews = ({ id, content }: TalyxChatMessage) =>
      content !== UNANSWERED && !open.chatHistory.some((line) => line.id === id && line.content === content);
    const isEvaluated = latest.feedback && !open.feedback;
    const hasNews = latest.revealedExams.length > open.revealedExams.length || latest.chatHistory.some(isNews);
    if (isEvaluated || hasNews) merge({ open: { ...latest, step: isEvaluated ? "feedback" : open.step } });
  }
  stored.subscribe(catchUp);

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
    asker.moveOn();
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
  function load<Result>(request: Promise<Result>, apply: (result: Result) => void, report: (failure: unknown) => void) {
    merge({ error: null, isLoading: true });
    return asker.receive(
      request,
      (result) => {
        merge({ isLoading: false });
        apply(result);
        return result;
      },
      (failure) => {
        merge({ isLoading: false });
        report(failure);
      },
    );
  }

  const addExam = (exam: PatientExam) => changeCase((open) => ({ revealedExams: [...open.revealedExams, exam] }));

  const actions = {
    resetPatient,
    clearError: () => merge({ error: null }),
    setStep: (step: PatientStep) => changeCase(() => ({ step })),

    /** Hands on a dictation once it has been transcribed, unless the case that it was spoken in has been left by then. */
    receiveDictation: (transcript: Promise<string>, accept: (text: string) => void) =>
      asker.receive(transcript, accept, ignore),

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

      const [question, reply] = startExchange(message, Date.now(), "pmsg");
      const live = startLiveText(reply);
      const end = (whole = "") => {
        const content = whole || live.received() || UNANSWERED;
        endReply = null;
        // First, so that what another device has added meanwhile shows with the reply.
        merge({ isStreaming: false });
        changeCase(
          ({ chatHistory }) => ({
            chatHistory: chatHistory.map((line) => (line === reply ? { ...reply, content } : line)),
          }),
          { evenIfUnchanged: true },
        );
      };
      endReply = end;
      merge({ error: null, isStreaming: true });
      changeCase(({ chatHistory }) => ({ chatHistory: [...chatHistory, question, reply] }));

      await asker.receive(
        getPatientResponse({ currentCase: open.currentCase, chatHistory: turnsOf(open), message }, live.append),
        (answer) => end(answer.text),
        (failure) => {
          end();
          reportAs("No pudimos continuar la conversación con el paciente. Inténtalo de nuevo.")(failure);
        },
      );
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

    deleteSavedCase: (id: string) =>
      stored.update((cases) =>
        withSavedCases(
          cases,
          cases.savedCases.filter((entry) => entry.id !== id),
        ),
      ),
  };

  return { state: { get, subscribe }, actions, dropRequests };
}

export const patientSession = perNotebook(createPatientSession);

export type PatientActions = ReturnType<typeof createPatientSession>["actions"];
