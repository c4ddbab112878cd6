/*
 * Serves the simulated consultation: it hands out a case, answers questions, shows exam results
 * and grades the diagnosis. Nothing is stored between calls; the caller sends back the case token,
 * from which the topic is found again. A second path grades from a prompt instead of a token, and
 * both end in the same evaluation.
 */
import { randomUUID } from "node:crypto";
import { z } from "zod";
import { parseJson } from "../../../src/lib/json";
import { sleep } from "../../../src/lib/time";
import { aiError, aiPath, textStream, userTurns } from "../protocol";
import { TOPICS } from "../topics/topics";
import { caseOn, examsOf, topicOfToken } from "./cases";
import { evaluate } from "./evaluation";
import { patientReply } from "./interview";

const WORKING_MS = 900;

/**
 * A missing or null token passes the shape check, so the caller hears that the case has expired
 * and not that the request is malformed.
 */
const caseToken = z.string().nullish();

const request = z.discriminatedUnion("action", [
  z.object({ action: z.literal("generate-case"), specialty: z.string(), difficulty: z.string().default("medium") }),
  z.object({ action: z.literal("patient-response"), caseToken, message: z.string().min(1) }),
  z.object({ action: z.literal("get-exam"), caseToken, examId: z.string() }),
  z.object({
    action: z.literal("evaluate"),
    caseToken,
    history: userTurns,
    examsRequested: z.array(z.string()).default([]),
    diagnosis: z.string(),
  }),
]);

export const virtualPatient = aiPath(request, async (asked, { variant }) => {
  // Patient replies skip this pause because textStream already waits before its first words.
  if (asked.action !== "patient-response") await sleep(WORKING_MS);

  if (asked.action === "generate-case") {
    // The specialty must match exactly, and the first topic in the list that has it wins.
    const topic = TOPICS.find(({ specialty }) => specialty === asked.specialty);
    if (!topic) return aiError(400, "No hay pacientes de esa especialidad.");
    const { caseToken, ...whole } = caseOn(topic, asked.difficulty, `case_${randomUUID()}`, Date.now());
    // Keys set to undefined vanish from the JSON, so this variant sends a case without those three
    // parts.
    const bare = { ...whole, patient: undefined, persona: undefined, availableExams: undefined };
    return Response.json({ success: true, caseToken, caseData: variant === "bare" ? bare : whole });
  }

  // Neither message may hold the word "token", which the app reads as an expired sign-in.
  if (variant === "expired") return aiError(400, "La consulta ya no es válida.");
  const topic = topicOfToken(asked.caseToken);
  if (!topic) return aiError(400, "El caso ha expirado");

  switch (asked.action) {
    case "patient-response":
      return textStream(patientReply(topic, asked.message));
    case "get-exam": {
      // Names are accepted beside ids because a case lists its last exam by name alone.
      const exam = examsOf(topic).find(({ id, name }) => asked.examId === id || asked.examId === name);
      return exam ? Response.json({ exam }) : aiError(404, "Ese estudio no está disponible para este paciente.");
    }
    case "evaluate":
      return Response.json({ feedback: evaluate(topic, asked.diagnosis, asked.history, asked.examsRequested) });
  }
});

const fallbackCase = z.object({
  evaluationRubric: z.object({ correctDiagnosis: z.string() }),
  chatHistory: userTurns,
  revealedExams: z.array(z.object({ name: z.string() })).default([]),
  studentDiagnosis: z.string(),
});

/** The second model, which the app asks when an evaluation fails. The prompt's last line is the case as JSON. */
export const medgemma = aiPath(z.object({ prompt: z.string().min(1) }), ({ prompt }, { variant }) => {
  // A last line of the wrong shape leaves this undefined. The path then answers with an ordinary
  // text stream that holds no JSON, not with an error status.
  const sent = fallbackCase.safeParse(parseJson(prompt.split("\n").at(-1))).data;
  const topic = TOPICS.find(({ name }) => name === sent?.evaluationRubric.correctDiagnosis);
  if (!sent || !topic || variant === "no-json") return textStream("No tengo datos suficientes para evaluar este caso.");
  const exams = sent.revealedExams.map(({ name }) => name);
  const result = evaluate(topic, sent.studentDiagnosis, sent.chatHistory, exams);
  return textStream(`\`\`\`json\n${JSON.stringify(result, null, 2)}\n\`\`\``);
});
