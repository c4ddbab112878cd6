/*
 * Checks the rules behind a patient case without drawing anything: what a snapshot keeps, how
 * failures are worded and when they end the case, and how card texts, bands and dates behave at
 * their limits.
 */
import { readPatientCase } from "@/backend/ai/patient/patientCase";
import { scoreBand } from "./caseTables";
import { characteristicsOf, collapsedReply, formatCaseTimestamp } from "./caseTexts";
import { describeFailure } from "./state/failures";
import { buildPatientCaseSnapshot, type OpenCase } from "./state/snapshot";

test("a long interview is saved with its last 80 messages, and previewed by the last that says something", () => {
  // A hundred messages, the last of them blank and each of the others padded to 90 characters, so
  // that the cap, the choice of preview and its cut are all put to the test.
  const open: OpenCase = {
    sessionId: "patient_1",
    startedAt: 1,
    currentCase: readPatientCase({ specialty: "Urgencias" }),
    chatHistory: Array.from({ length: 100 }, (_, at) => ({
      id: `pmsg_${at}`,
      role: "assistant",
      content: at === 99 ? " " : `${at}`.padEnd(90, "."),
      timestamp: at,
    })),
    revealedExams: [],
    feedback: null,
    diagnosis: "",
    step: "exams",
  };
  const snapshot = buildPatientCaseSnapshot(open, 500);
  expect(snapshot).toMatchObject({ title: "Urgencias", status: "in_progress", messageCount: 80, lastMessageAt: 99 });
  // Of the messages 0 to 99, the last 80 start at 20. Number 99 is blank, so the preview comes
  // from 98, cut from 90 characters to 72. The blank one still sets lastMessageAt.
  expect([snapshot.chatHistory[0]?.id, snapshot.preview]).toEqual(["pmsg_20", "98".padEnd(72, ".")]);
});

// Only the expired case ends the case; an expired session doesn't. The fourth row is a plain
// object and not an Error, recognised by its flag. The last matches no known failure and gets the
// caller's own sentence.
test.each([
  [new Error("La consulta ya no es válida."), /^El caso clínico ha expirado/, true],
  [new Error("Case token expired"), /^El caso clínico ha expirado/, true],
  [new Error("Unauthorized"), /^Tu sesión ha expirado/, false],
  [{ isAuthError: true }, /^Tu sesión ha expirado/, false],
  [new Error("Bad Request"), /^Otra vez$/, false],
])("the failure %p reads %p", (failure, sentence, endsCase) => {
  expect(describeFailure(failure, "Otra vez")).toEqual({ error: expect.stringMatching(sentence), endsCase });
});

test("a patient's card takes each value from its first source, in whatever form, and leaves out the empty ones", () => {
  const patient = { name: "Ana", age: 0, job: "Maestra", history: { personal: ["Asma", "Migraña"], familiar: "" } };
  expect(characteristicsOf(readPatientCase({ patient, patientSex: "", persona: { traits: ["seria"] } }))).toEqual([
    ["Nombre", "Ana"],
    ["Ocupación", "Maestra"],
    ["Antecedentes", "Asma, Migraña"],
    ["Personalidad", "seria"],
  ]);
});

test("bands, long replies and dates turn at their limits", () => {
  expect([80, 79, 50, 49].map((score) => scoreBand(score).label)).toEqual([
    "Excelente",
    "Aceptable",
    "Aceptable",
    "Necesita mejorar",
  ]);
  expect(collapsedReply("a".repeat(260))).toBeNull();
  expect(collapsedReply(`${"a".repeat(259)} b`)).toBe(`${"a".repeat(259)}…`);
  // 0 counts as no time, and 1e20 lies beyond the range of Date.
  expect([0, 1e20].map(formatCaseTimestamp)).toEqual(["Recién creado", "Recién creado"]);
});
