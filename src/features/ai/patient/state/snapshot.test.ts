import { readPatientCase } from "@/backend/ai/patient/patientCase";
import { buildPatientCaseSnapshot, type OpenCase } from "./snapshot";

test("a long interview is saved with its last 80 messages, and previewed by the last that says something", () => {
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
  expect([snapshot.chatHistory[0]?.id, snapshot.preview]).toEqual(["pmsg_20", "98".padEnd(72, ".")]);
});
