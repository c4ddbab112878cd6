import { setUpCloud } from "@testing/cloud";
import { listedNotebook } from "@testing/notebooks";
import { chatSession } from "../chat/state/chatSession";
import { chatSlot, threadsSlot } from "../chat/state/chatSlots";
import { patientSession } from "../patient/state/patientSession";
import { patientSlot } from "../patient/state/patientSlot";
import { documentsSlot, selectionSlot } from "../sources/state/sourceSlots";
import { sourcesSession } from "../sources/state/sourcesSession";
import { createNotebookStorage } from "../storage/notebookStorage";
import { readDocument } from "../storage/sourceRecords";

const cloud = setUpCloud();
const SHARED_CASE = "patient_apendicitis";

/** A device has its own storage. All of the user's have the cloud in common. */
const startOn = async (device: string) => ({
  ...(await listedNotebook("nb_full")),
  storage: createNotebookStorage(device),
});

async function open(device: string) {
  const notebook = await startOn(device);
  const [documents, patient, chat] = [documentsSlot.of(notebook), patientSlot.of(notebook), chatSlot.of(notebook)];
  const slots = [documents, patient, chat];
  await Promise.all(slots.map((slot) => slot.open()));

  return {
    /** A source, a question in the chat and one in a case that both devices have open. */
    add() {
      const timestamp = Date.now();
      const question = { id: `msg_${device}`, role: "user", content: device, timestamp } as const;
      const added = [readDocument({ id: `doc_${device}`, createdAt: timestamp })].filter((read) => read !== null);
      documents.update((list) => [...added, ...list]);
      chat.update((current) => ({ ...current, messages: [...current.messages, question] }));
      patient.update(({ currentSession, savedCases }) => ({
        currentSession,
        savedCases: savedCases.map((entry) =>
          entry.id === SHARED_CASE
            ? { ...entry, updatedAt: timestamp, chatHistory: [...entry.chatHistory, question] }
            : entry,
        ),
      }));
    },
    remove(topic: string) {
      sourcesSession(notebook).actions.removeDocument(`doc_${topic}`);
      patientSession(notebook).actions.deleteSavedCase(`patient_${topic}`);
    },
    send: () => Promise.all(slots.map((slot) => slot.flush())),
    content: () => ({
      sources: documents.get().map(({ id }) => id),
      cases: patient.get().savedCases.map(({ id }) => id),
      questions: [chat.get().messages, patient.get().savedCases[0]?.chatHistory].map((lines) =>
        lines?.flatMap(({ id, content }) => (id === `msg_${content}` ? [content] : [])),
      ),
    }),
  };
}

test.each([
  "phone phone tablet tablet",
  "phone tablet phone tablet",
  "phone tablet tablet phone",
  "tablet phone phone tablet",
])("changes of two devices, sent in the order %s and each of them twice, all hold", async (order) => {
  await cloud.signIn(cloud.accounts.complete);
  const names = { phone: `phone of ${order}`, tablet: `tablet of ${order}` };
  const [phone, tablet] = [await open(names.phone), await open(names.tablet)];
  const changes = {
    phone: [phone.add, () => phone.remove("asma")],
    tablet: [tablet.add, () => tablet.remove("cetoacidosis")],
  };

  for (const device of order.split(" ") as ("phone" | "tablet")[]) {
    changes[device].shift()?.();
    const lost = await cloud.loseAnswer("updateTalyxNotebook");
    await { phone, tablet }[device].send();
    await lost.lift();
    await { phone, tablet }[device].send();
  }

  for (const name of Object.values(names)) {
    const { sources, cases, questions } = (await open(name)).content();
    const added = Object.values(names);
    const kept = ["doc_apendicitis", "doc_ectopico", "doc_anafilaxia", "doc_failed"];
    expect(sources.sort()).toEqual([...added.map((device) => `doc_${device}`), ...kept].sort());
    expect(cases).toEqual([SHARED_CASE, "patient_ictus", "patient_neumonia", "patient_pancreatitis"]);
    expect(questions.map((asked) => asked?.sort())).toEqual([added, added]);
  }
});

test("the newest selection wins, also over one that waited on a device for its next start", async () => {
  await cloud.signIn(cloud.accounts.complete);
  const openSelection = async (device: string) => {
    const slot = selectionSlot.of(await startOn(device));
    await slot.open();
    const select = async (id: string) => {
      slot.update(() => ({ selectedIds: [id], useAll: false }));
      await slot.flush();
    };
    return { select, flush: slot.flush, catchUp: slot.catchUp, selected: () => slot.get().selectedIds };
  };
  const [phone, tablet] = [await openSelection("phone"), await openSelection("tablet")];
  await phone.select("doc_asma");
  await tablet.select("doc_ectopico");
  expect(tablet.selected()).toEqual(["doc_ectopico"]);
  await phone.catchUp();
  expect(phone.selected()).toEqual(["doc_ectopico"]);

  const outage = await cloud.fail("s3.put", { status: 403 });
  await phone.select("doc_anafilaxia");
  const key = `public/talyx/${cloud.accounts.complete.email}/nb_full/selectedDocs.json`;
  await cloud.putObject(key, JSON.stringify({ selectedIds: ["doc_asma"] }));
  await phone.catchUp();
  const restarted = await openSelection("phone");
  expect(restarted.selected()).toEqual(["doc_anafilaxia"]);
  await restarted.flush();
  await outage.lift();
  await tablet.select("doc_cetoacidosis");
  expect((await openSelection("phone")).selected()).toEqual(["doc_cetoacidosis"]);
});

describe("a conversation", () => {
  async function openChat(device: string) {
    const notebook = await startOn(device);
    const [chat, threads] = [chatSlot.of(notebook), threadsSlot.of(notebook)];
    await Promise.all([chat.open(), threads.open()]);
    const { clearChat, restoreThread } = chatSession(notebook).actions;
    return {
      clearChat,
      restoreThread: () => restoreThread(threads.get()[0]?.id ?? ""),
      ask(content: string) {
        const question = { id: `msg_${content}`, role: "user", content, timestamp: Date.now() } as const;
        chat.update((current) => ({ ...current, messages: [...current.messages, question] }));
        return chat.flush();
      },
      open: chat.open,
      send: chat.flush,
      asked: () => chat.get().messages.map(({ content }) => content),
      saved: () => threads.get().flatMap(({ messages }) => messages.map(({ content }) => content)),
    };
  }

  test("that was restored from the history keeps what each device goes on to ask", async () => {
    await cloud.signIn(cloud.accounts.complete);
    const phone = await openChat("phone of a thread");
    phone.clearChat();
    phone.restoreThread();
    await phone.send();
    const tablet = await openChat("tablet of a thread");
    await phone.ask("¿Fiebre?");
    phone.clearChat();
    await phone.send();
    await tablet.ask("¿Dosis?");

    await phone.open();
    expect(phone.asked()).toContain("¿Dosis?");
    phone.clearChat();
    await phone.send();
    expect(phone.saved()).toEqual(expect.arrayContaining(["¿Fiebre?", "¿Dosis?"]));
  });

  test("that is begun anew stays empty beside the one that another device has begun", async () => {
    await cloud.signIn(cloud.accounts.complete);
    const [phone, tablet] = [await openChat("phone of a new chat"), await openChat("tablet of a new chat")];
    tablet.clearChat();
    await tablet.ask("¿Dosis?");
    phone.clearChat();
    await phone.send();
    await phone.open();
    expect(phone.asked()).toEqual([]);
    expect((await openChat("another of a new chat")).asked()).toEqual(["¿Dosis?"]);
  });
});
