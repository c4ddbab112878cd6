import { setUpCloud } from "@testing/cloud";
import { listedNotebook } from "@testing/notebooks";
import { waitFor as eventually } from "@testing-library/react-native";
import { parseJson } from "@/lib/json";
import { listOf, recordOf } from "@/lib/looseValues";
import { keyValueStore } from "@/platform/keyValueStore";
import { patientSession } from "./patientSession";
import { patientSlot } from "./patientSlot";

const cloud = setUpCloud();
const { email } = cloud.accounts.complete;
const NOTEBOOK = "nb_full";
const SAMPLES = 6;
const SAMPLE = "patient_apendicitis";

const KEY = `public/talyx/${email}/${NOTEBOOK}/virtualPatient.json`;

async function idsInCloud() {
  const object = await cloud.object(KEY);
  return listOf(recordOf(parseJson(object?.bytes.toString())).savedCases).map((entry) => recordOf(entry).sessionId);
}

/** As after a start of the app. */
async function openNotebook() {
  const notebook = await listedNotebook(NOTEBOOK);
  const { state, actions, dropRequests } = patientSession(notebook);
  const slot = patientSlot.of(notebook);
  await slot.open();
  return { ...actions, dropRequests, slot, state: state.get };
}

beforeEach(async () => {
  await keyValueStore.multiRemove([...(await keyValueStore.getAllKeys())].filter((key) => key.startsWith("talyx_")));
  await cloud.signIn(cloud.accounts.complete);
});

test("what arrives after another case, a reset or a change of notebook is dropped", async () => {
  const patient = await openNotebook();
  patient.viewSavedCase(SAMPLE);
  const exam = patient.revealExam("exam_1");
  const evaluation = patient.submitDiagnosis("Apendicitis");
  const dictation = patient.receiveDictation(Promise.resolve("¿Le duele?"), patient.sendPatientMessage);
  patient.resetPatient();
  const newCase = patient.startCase("Cardiología");
  patient.dropRequests();
  patient.viewSavedCase(SAMPLE);
  expect(await Promise.all([exam, evaluation, dictation, newCase])).toEqual([null, null, null, null]);

  await cloud.vary("virtual-patient", "expired");
  const expiry = patient.revealExam("exam_1");
  patient.viewSavedCase(SAMPLE);
  await expiry;
  const untouched = { sessionId: SAMPLE, revealedExams: [], feedback: null };
  expect(patient.state()).toMatchObject({ open: untouched, isLoading: false, error: null });
  expect(patient.slot.get().savedCases).toHaveLength(SAMPLES);
});

test("a reply that fails or is left keeps a text, on screen and in the saved case", async () => {
  const patient = await openNotebook();
  const lastSaved = () => patient.slot.get().savedCases[0]?.chatHistory.at(-1)?.content;
  patient.viewSavedCase(SAMPLE);
  await cloud.fail("virtual-patient", { status: 400, body: "Bad Request", times: 1 });
  await patient.sendPatientMessage("¿Le duele?");
  expect(lastSaved()).toBe("Error de conexión. Inténtalo de nuevo.");
  expect(patient.state()).toMatchObject({ isStreaming: false, error: expect.stringMatching(/^No pudimos continuar/) });

  const reply = patient.sendPatientMessage("¿Desde cuándo?");
  patient.resetPatient();
  await reply;
  expect(lastSaved()).toBe("Error de conexión. Inténtalo de nuevo.");
  expect(patient.state()).toEqual({ open: null, isStreaming: false, isLoading: false, error: null });
});

test("a deleted case leaves the cloud too, and so stays away", async () => {
  (await openNotebook()).deleteSavedCase(SAMPLE);
  await eventually(async () => expect(await idsInCloud()).not.toContain(SAMPLE));
  expect((await openNotebook()).slot.get().savedCases).toHaveLength(SAMPLES - 1);
});

test("cases that only the cloud holds survive a write made after their read failed", async () => {
  const outage = await cloud.fail("s3.get", { status: 403 });
  const patient = await openNotebook();
  await patient.startCase("Cardiología");
  expect(patient.slot.get().savedCases).toMatchObject([{ status: "draft" }]);
  await outage.lift();
  await patient.slot.flush();
  await eventually(async () => expect(await idsInCloud()).toHaveLength(SAMPLES + 1));
});

test("a case that made room for a new one comes back when another device has gone on with it", async () => {
  const cases = Array.from({ length: 40 }, (_, at) => ({ sessionId: `${at}`, updatedAt: at + 1 }));
  await cloud.putObject(KEY, JSON.stringify({ savedCases: cases }));
  const patient = await openNotebook();
  await patient.startCase("Cardiología");
  await cloud.putObject(KEY, JSON.stringify({ savedCases: [{ sessionId: "0", updatedAt: 99 }, ...cases.slice(1)] }));
  await patient.slot.flush();

  const held = patient.slot.get().savedCases.map(({ id }) => id);
  expect(held.slice(1, 3)).toEqual(["0", "39"]);
  expect(await idsInCloud()).toEqual(held);
});

test("a case that was left open shows what another device adds to it, and the reply that it waits for", async () => {
  (await openNotebook()).viewSavedCase(SAMPLE);
  const { savedCases } = recordOf(parseJson((await cloud.object(KEY))?.bytes.toString()));
  const line = (id: string, role: string, content: string) => ({ id, role, content, timestamp: Date.now() });
  const goOn = (reply: string, more = {}) => {
    const added = [line("elsewhere", "user", "¿Fuma?"), line("reply", "assistant", reply)];
    const cases = listOf(savedCases).map((entry) => {
      const { sessionId, chatHistory } = recordOf(entry);
      if (sessionId !== SAMPLE) return entry;
      return { ...recordOf(entry), chatHistory: [...listOf(chatHistory), ...added], updatedAt: Date.now(), ...more };
    });
    return cloud.putObject(KEY, JSON.stringify({ savedCases: cases }));
  };
  const lastSaid = () =>
    patient
      .state()
      .open?.chatHistory.slice(-2)
      .map(({ content }) => content);

  await goOn("");
  const patient = await openNotebook();
  expect(lastSaid()).toEqual(["¿Fuma?", "Error de conexión. Inténtalo de nuevo."]);
  await goOn("Nunca.");
  await patient.slot.open();
  expect(lastSaid()).toEqual(["¿Fuma?", "Nunca."]);
  await goOn("Nunca.", { feedback: { score: 90 } });
  await patient.slot.open();
  expect(patient.state().open).toMatchObject({ sessionId: SAMPLE, feedback: { score: 90 }, step: "feedback" });
});

test("a case that another device deletes closes, unless an answer is on its way", async () => {
  const patient = await openNotebook();
  const others = { savedCases: [{ sessionId: "elsewhere" }] };
  patient.viewSavedCase(SAMPLE);
  const held = await cloud.hold("virtual-patient");
  const exam = patient.revealExam("exam_1");
  await cloud.putObject(KEY, JSON.stringify(others));
  await patient.slot.catchUp();
  await held.lift();
  await exam;
  await patient.slot.flush();
  expect(patient.state().open?.revealedExams).toHaveLength(1);
  expect(await idsInCloud()).toContain(SAMPLE);

  await cloud.putObject(KEY, JSON.stringify(others));
  await patient.slot.catchUp();
  expect(patient.state().open).toBeNull();
});

test("the oldest case of a full list stays open when another device's new one takes its place", async () => {
  const listed = (count: number) =>
    JSON.stringify({
      savedCases: Array.from({ length: count }, (_, n) => ({ sessionId: `case_${n}`, updatedAt: n + 1 })),
    });
  await cloud.putObject(KEY, listed(40));
  const patient = await openNotebook();
  patient.viewSavedCase("case_0");
  await patient.slot.flush();
  await cloud.putObject(KEY, listed(41));
  await patient.slot.catchUp();
  expect(patient.slot.get().savedCases.map(({ id }) => id)).not.toContain("case_0");
  expect(patient.state().open?.sessionId).toBe("case_0");
});

test("a deleted case comes back once another device goes on with it, and not with a write from before", async () => {
  const patient = await openNotebook();
  const before = (await cloud.object(KEY))?.bytes.toString() ?? "";
  const holdsIt = ({ slot }: typeof patient) => slot.get().savedCases.some(({ id }) => id === SAMPLE);
  patient.deleteSavedCase(SAMPLE);
  await patient.slot.flush();
  await cloud.putObject(KEY, before);
  await patient.slot.catchUp();
  await patient.slot.flush();
  expect(holdsIt(patient)).toBe(false);
  expect(await idsInCloud()).not.toContain(SAMPLE);

  const savedCases = listOf(recordOf(parseJson(before)).savedCases).map((entry) => ({
    ...recordOf(entry),
    updatedAt: Date.now(),
  }));
  await cloud.putObject(KEY, JSON.stringify({ savedCases }));
  const restarted = await openNotebook();
  await patient.slot.catchUp();
  expect([restarted, patient].map(holdsIt)).toEqual([true, true]);
  expect(await idsInCloud()).toContain(SAMPLE);
});
