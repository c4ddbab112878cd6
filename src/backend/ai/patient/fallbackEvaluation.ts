/*
 * Evaluates a diagnosis when the main evaluation has failed. The local score is worked out first,
 * then a second model gets a prompt with the case and its rubric, and whatever usable members its
 * reply holds are laid over the local ones. A failed request or an unreadable reply leaves the
 * local score as it was.
 */
import { isRecord, parseJson, type UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { LONG_TIMEOUT_MS, talyxStreamingPost } from "../transport";
import { type DiagnosisFeedback, normalizeDiagnosisFeedback } from "./diagnosisFeedback";
import { buildDeterministicDiagnosisFallback, readRubric, type Submission } from "./localScore";

function buildDiagnosisFallbackPrompt({ caseData, chatHistory, revealedExams, diagnosis }: Submission): string {
  const config = recordOf(caseData.config);
  const patient = recordOf(caseData.patient);
  // The first JSON is the shape to answer in, with names that `normalizeDiagnosisFeedback` reads;
  // the second is the case. Only the last ten turns of the chat go in, which bounds that part of
  // the prompt.
  return [
    "Actúa como evaluador clínico de un paciente virtual.",
    "Evalúa el diagnóstico del estudiante usando únicamente la rúbrica oculta y el caso proporcionado.",
    "Responde SOLO JSON válido sin markdown ni texto extra.",
    "Usa exactamente esta forma:",
    JSON.stringify({ score: 0, correctDiagnosis: "", feedback: "", strengths: [""], improvements: [""] }),
    JSON.stringify({
      specialty: config.specialty ?? null,
      difficulty: config.difficulty ?? null,
      patient,
      chiefComplaint: patient.chiefComplaint ?? null,
      history: caseData.fullHistory ?? {},
      evaluationRubric: readRubric(caseData),
      revealedExams,
      chatHistory: chatHistory.slice(-10),
      studentDiagnosis: diagnosis,
    }),
  ].join("\n\n");
}

/** Models wrap their JSON in fences or prose whatever they are told; neither holds a brace. */
function extractJsonObjectFromText(text: string): UnknownRecord | null {
  // Without braces this is slice(-1, 0), an empty string, and a "}" that comes before the "{"
  // gives an empty one too.
  const found = parseJson(text.slice(text.indexOf("{"), text.lastIndexOf("}") + 1));
  return isRecord(found) ? found : null;
}

/** The local score, refined by a second model when that gives something usable. Never rejects. */
export async function fallbackEvaluateDiagnosis(submission: Submission): Promise<DiagnosisFeedback> {
  const local = buildDeterministicDiagnosisFallback(submission);
  const prompt = buildDiagnosisFallbackPrompt(submission);
  try {
    const body = { prompt, history: [], context: "", type: "text", stream: true };
    const { text } = await talyxStreamingPost("medgemma", body, undefined, { timeoutMs: LONG_TIMEOUT_MS });
    const refined = extractJsonObjectFromText(text);
    // A reply of {"score": 130} gives 100 for both scores and keeps the local strengths,
    // improvements and `fallback` mark.
    return refined ? normalizeDiagnosisFeedback(refined, local) : local;
  } catch {
    return local;
  }
}
