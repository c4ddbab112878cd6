/*
 * Tests the scoring of a diagnosis at two depths: the local score taken straight from the rubric,
 * and `evaluateDiagnosis` with its two transport calls replaced by spies. Between them the cases
 * cover the service's answer, the second model's reply and the local score that remains when both
 * fail.
 */
import * as transport from "../transport";
import { buildDeterministicDiagnosisFallback } from "./localScore";
import { normalizeCaseData } from "./patientCase";
import { evaluateDiagnosis } from "./virtualPatient";

const caseData = {
  evaluation: {
    correctDiagnosis: "Infarto Agudo de Miocardio (IAM)",
    acceptableDifferentials: ["Angina inestable", "EP"],
  },
};
const work = { chatHistory: [], revealedExams: [] };
const evaluate = () => evaluateDiagnosis({ ...work, currentCase: normalizeCaseData(caseData, {}), diagnosis: "IAM" });

afterEach(() => jest.restoreAllMocks());

// "cardio" is only a piece of the word "miocardio", so it does not match. "ep" is below the
// shortest part but equals a whole differential, and "¿?" normalizes to nothing.
test.each([
  ["infarto agúdo de miocardio", 96],
  ["iam", 96],
  ["probable angina inestable", 72],
  ["ep", 72],
  ["a", 38],
  ["de", 38],
  ["cardio", 38],
  ["sepsis", 38],
  ["¿?", 38],
])("the diagnosis %s scores %i on the device", (diagnosis, score) => {
  expect(buildDeterministicDiagnosisFallback({ ...work, caseData, diagnosis })).toMatchObject({ score });
});

test.each([{ feedback: { score: 84.5, feedback: "Bien" } }, { overallScore: "85", feedback: "Bien" }])(
  "the service's evaluation %j is read",
  async (answer) => {
    jest.spyOn(transport, "talyxJsonPost").mockResolvedValue(answer);
    expect(await evaluate()).toMatchObject({ score: 85, feedback: "Bien", fallback: false });
  },
);

// 130 is clamped to 100. In the second reply the braces stand in the wrong order, so nothing can
// be cut out and the local 96 for "IAM" stays. The strengths come from the local score each time.
test.each([
  ['Aquí está:\n```json\n{"score": 130}\n```', 100],
  ["No puedo } evaluar {", 96],
  [null, 96],
])("when the service fails, the second model's reply %j leaves a score of %i", async (text, score) => {
  jest.spyOn(transport, "talyxJsonPost").mockRejectedValue(new Error("down"));
  jest.spyOn(transport, "talyxStreamingPost").mockImplementation(async () => {
    if (text === null) throw new Error("down");
    return { text, payloads: [], mergedPayload: {} };
  });
  const strengths = ["Identificaste el diagnóstico principal del caso."];
  expect(await evaluate()).toMatchObject({ score, strengths, fallback: true });
});
