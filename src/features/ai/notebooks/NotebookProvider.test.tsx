import { setUpCloud } from "@testing/cloud";
import { getPresentedNotificationsAsync, scheduleNotificationAsync } from "@testing/device/notifications";
import { act, waitFor as eventually, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { signOut } from "@/backend/identity/signOut";
import { ignore } from "@/lib/errors";
import { parseJson } from "@/lib/json";
import { documentDirectory, writeContent } from "@/platform/files/fileSystem";
import { keyValueStore } from "@/platform/keyValueStore";
import { onReachabilityChange } from "@/platform/network";
import * as pickers from "@/platform/pickers";
import { useUser } from "@/session/UserContext";
import { UserProvider } from "@/session/UserProvider";
import { useTalyxChat } from "../chat/state/TalyxChatContext";
import { TalyxChatProvider } from "../chat/state/TalyxChatProvider";
import { useTalyxPatient } from "../patient/state/TalyxPatientContext";
import { TalyxPatientProvider } from "../patient/state/TalyxPatientProvider";
import { useTalyxDocuments } from "../sources/state/TalyxDocumentsContext";
import { TalyxDocumentsProvider } from "../sources/state/TalyxDocumentsProvider";
import { PDF_TYPE } from "../storage/sourceRecords";
import { useTalyxStudio } from "../studio/state/TalyxStudioContext";
import { TalyxStudioProvider } from "../studio/state/TalyxStudioProvider";
import { useNotebooks } from "./NotebookContext";
import { NotebookProvider } from "./NotebookProvider";
import { createNotebookRecord } from "./notebookList";

jest.mock("@/platform/network", () => ({ onReachabilityChange: jest.fn(() => () => {}) }));
jest.setTimeout(90_000);

const cloud = setUpCloud();
const { email } = cloud.accounts.complete;
const FULL = "nb_full";
const CASE = "patient_apendicitis";
const DENIED = { status: 403 };

const inCloud = async (slot: string) =>
  String((await cloud.object(`public/talyx/${email}/${FULL}/${slot}.json`))?.bytes);
const onDevice = async (entry: string) => String(await keyValueStore.getItem(`talyx_${entry}_nb_${FULL}`));

const Providers = ({ children }: PropsWithChildren) => (
  <UserProvider>
    <NotebookProvider>
      <TalyxChatProvider>
        <TalyxDocumentsProvider>
          <TalyxStudioProvider>
            <TalyxPatientProvider>{children}</TalyxPatientProvider>
          </TalyxStudioProvider>
        </TalyxDocumentsProvider>
      </TalyxChatProvider>
    </NotebookProvider>
  </UserProvider>
);

const useEverything = () => ({
  session: useUser(),
  workspace: useNotebooks(),
  chat: useTalyxChat(),
  sources: useTalyxDocuments(),
  studio: useTalyxStudio(),
  patient: useTalyxPatient(),
});

let app: ReturnType<typeof renderHook<ReturnType<typeof useEverything>, unknown>> | undefined;

function now() {
  if (!app) throw new Error("The app has not been started");
  return app.result.current;
}

/** Ends the run before it, if there is one. The device keeps what was stored. */
async function startApp() {
  app?.unmount();
  app = renderHook(useEverything, { wrapper: Providers });
  await eventually(() => expect(now().workspace.isLoading).toBe(false));
}

const titles = () => now().workspace.notebooks.map(({ title }) => title);

function networkReturns() {
  for (const [listener] of jest.mocked(onReachabilityChange).mock.calls) act(() => [false, true].forEach(listener));
}

async function addSource(name: string) {
  const uri = `${documentDirectory}picked.pdf`;
  writeContent(uri, "%PDF");
  jest.spyOn(pickers, "pickDocuments").mockResolvedValueOnce([{ uri, name, mimeType: PDF_TYPE }]);
  await cloud.answer("extract-pdf", { text: "Asma" }, { times: 1 });
  await act(() => now().sources.pickAndExtractDocument());
}

beforeEach(async () => {
  app = undefined;
  jest.spyOn(console, "warn").mockImplementation(ignore);
  jest.mocked(onReachabilityChange).mockClear();
  scheduleNotificationAsync.mockClear();
  await keyValueStore.multiRemove([...(await keyValueStore.getAllKeys())].filter((key) => /^(talyx|ozmi)_/.test(key)));
  await cloud.signIn(cloud.accounts.complete);
});

describe("a notebook's content", () => {
  test("made while the cloud could not be read joins the cloud's, also after a restart", async () => {
    const outage = await cloud.fail("s3.get", DENIED);
    await startApp();
    await addSource("nueva.pdf");
    await act(() => now().chat.sendMessage("hola"));
    await eventually(async () => expect(await onDevice("documents")).toContain("Asma"));
    await startApp();
    await eventually(() => expect(now().sources.documents).toHaveLength(1));
    expect(await cloud.requests("s3.put")).toEqual([]);

    await outage.lift();
    networkReturns();
    await eventually(async () => expect(parseJson(await inCloud("documents"))).toHaveLength(7));
    await eventually(async () => expect(await inCloud("chat")).toMatch(/Resúmeme apendicitis aguda.*"hola"/));
    expect(now().sources.documents).toHaveLength(7);
  });

  test("deleted without network stays deleted, and the next load tells the cloud", async () => {
    await startApp();
    await eventually(() => expect(now().patient.savedCases).toHaveLength(6));
    await eventually(() => expect(now().studio.flashcardSets).toHaveLength(3));
    await eventually(() => expect(now().chat.messages).not.toEqual([]));
    const outage = await cloud.fail("s3.put", DENIED);
    act(() => {
      for (const { id } of now().studio.flashcardSets) now().studio.deleteFlashcardSet(id);
      now().patient.deleteSavedCase(CASE);
      now().chat.clearChat();
    });
    await eventually(async () => expect((await cloud.requests("s3.put")).length).toBeGreaterThanOrEqual(3));
    app?.unmount();
    await outage.lift();

    await startApp();
    await eventually(async () => expect(await inCloud("virtualPatient")).not.toContain(`"${CASE}"`));
    await eventually(async () => expect(await inCloud("flashcards")).toBe("[]"));
    await eventually(async () => expect(await inCloud("chat")).toContain('"messages":[]'));
    expect(now().patient.savedCases).toHaveLength(5);
    expect([now().studio.flashcardSets, now().chat.messages]).toEqual([[], []]);
  });

  test("that another device changes shows when the app returns, and leaves the work under way alone", async () => {
    await startApp();
    await eventually(() => expect(now().sources.documents).toHaveLength(6));
    await eventually(() => expect(now().chat.messages).not.toEqual([]));
    const answer = await cloud.hold("medisearch", { afterPieces: 2 });
    let sent: Promise<void> | undefined;
    act(() => {
      sent = now().chat.sendMessage("hola");
      now().sources.toggleDocumentSelection("doc_ectopico");
    });
    const selection = now().sources.selectedIds;
    const added = { id: "doc_tablet", name: "Tableta", status: "ready" };
    await cloud.putObject(`public/talyx/${email}/${FULL}/documents.json`, JSON.stringify([added]));

    networkReturns();
    await eventually(() => expect(now().sources.documents).toMatchObject([added]));
    expect(now().chat.isStreaming).toBe(true);
    expect(now().sources.selectedIds).toEqual(selection);
    await answer.lift();
    await act(async () => sent);
    expect(now().chat.messages.at(-1)?.content).toMatch(/\w/);
  });

  test("that the device cannot read comes from the cloud, and is saved again", async () => {
    const getItem = jest.mocked(keyValueStore.getItem);
    const read = getItem.getMockImplementation() ?? keyValueStore.getItem;
    getItem.mockImplementation((key) =>
      key.startsWith("talyx_flashcards") ? Promise.reject(new Error("I/O")) : read(key),
    );
    try {
      await startApp();
      await eventually(() => expect(now().studio.flashcardSets).toHaveLength(3));
      await act(() => now().studio.createFlashcards("Asma"));
      await eventually(async () => expect(parseJson(await inCloud("flashcards"))).toHaveLength(4));
      expect(console.warn).toHaveBeenCalledWith(expect.stringContaining("[notebooks]"), expect.anything());
    } finally {
      getItem.mockImplementation(read);
    }
    await eventually(async () => expect(parseJson(await onDevice("flashcards"))).toHaveLength(4));
  });

  test("comes back without its damaged cases, and with a text for a reply that a restart cut", async () => {
    const chatHistory = [null, { role: "user", content: "¿Le duele?" }, { role: "assistant", content: "" }];
    const cut = { id: "cut", chatHistory, revealedExams: [null] };
    await keyValueStore.setItem(`talyx_patient_session_nb_${FULL}`, JSON.stringify(cut));
    await keyValueStore.setItem(`talyx_patient_history_nb_${FULL}`, JSON.stringify([null, cut]));
    const savedCases = [null, 7, {}, { id: "whole" }];
    await cloud.putObject(`public/talyx/${email}/${FULL}/virtualPatient.json`, JSON.stringify({ savedCases }));

    await startApp();
    await eventually(() => expect(now().patient.savedCases.map(({ id }) => id)).toContain("whole"));
    expect(now().patient.chatHistory.at(-1)?.content).toBe("Error de conexión. Inténtalo de nuevo.");
    expect(now().patient.savedCases).toHaveLength(2);
  });
});

describe("the list of notebooks", () => {
  test("outlasts a start without network, and is erased by a sign-out", async () => {
    await startApp();
    await act(() => now().workspace.selectNotebook("nb_empty"));
    app?.unmount();
    await Promise.all(["GetUser", "getUser", "notebooksByUser"].map((operation) => cloud.cut(operation)));
    app = renderHook(useEverything, { wrapper: Providers });
    await eventually(() => expect(now().session.loadingUserData).toBe(false));
    expect(await keyValueStore.getItem("ozmi_notebooks")).toContain("Urgencias");
    expect(await keyValueStore.getItem("ozmi_active_notebook_id")).toBe("nb_empty");

    await act(signOut);
    await eventually(async () => expect(await keyValueStore.getItem("ozmi_notebooks")).toBe("[]"));
    expect(await keyValueStore.getItem("ozmi_active_notebook_id")).toBeNull();
  });

  test("keeps what was added, renamed and deleted without network, even past another user's visit, and sends it", async () => {
    await startApp();
    await Promise.all(["createTalyxNotebook", "updateTalyxNotebook"].map((operation) => cloud.fail(operation)));
    await act(async () => {
      now().workspace.addNotebook(createNotebookRecord({ id: "nb_new" }));
      now().workspace.renameNotebook(FULL, "Guardias");
      await now().workspace.deleteMultipleNotebooks(["nb_empty"]);
    });
    await act(signOut);
    app?.unmount();
    await cloud.liftFaults();
    await cloud.signIn(cloud.accounts.empty);
    await startApp();
    expect(titles()).toEqual([]);
    await act(signOut);
    app?.unmount();
    await cloud.signIn(cloud.accounts.complete);

    await startApp();
    expect(titles()).toEqual(["Nuevo Cuaderno", "Guardias"]);
    const records = () => Promise.all(["nb_new", FULL, "nb_empty"].map((id) => cloud.record("TalyxNotebook", id)));
    await eventually(async () =>
      expect(await records()).toMatchObject([{ name: "Nuevo Cuaderno" }, { name: "Guardias" }, { isArchived: true }]),
    );
  });

  test("that could not be listed at first is there once the network returns", async () => {
    const outage = await cloud.fail("notebooksByUser");
    await startApp();
    expect(titles()).toEqual([]);
    await outage.lift();
    networkReturns();
    await eventually(() => expect(titles()).toEqual(["Urgencias", "Farmacología"]));
  });
});

describe("a sign-out", () => {
  test("first sends the chat, record and all, as its user", async () => {
    await cloud.updateRecord("TalyxNotebook", FULL, { chatData: null });
    await startApp();
    await act(() => now().chat.sendMessage("hola"));
    await act(signOut);
    expect(await inCloud("chat")).toContain('"hola"');
    expect(await cloud.record("TalyxNotebook", FULL)).toMatchObject({ chatData: { key: expect.any(String) } });
  });

  test("takes the notice of what is ready out of the system's list", async () => {
    await startApp();
    await act(() => now().studio.createFlashcards("Apendicitis aguda"));
    await eventually(async () => expect(await getPresentedNotificationsAsync()).toHaveLength(1));
    await act(signOut);
    await eventually(async () => expect(await getPresentedNotificationsAsync()).toEqual([]));
  });

  test("leaves the next user nothing of a running job", async () => {
    await startApp();
    const held = await cloud.holdAnswer("infographic");
    let job: Promise<unknown> | undefined;
    act(() => {
      job = now().studio.createInfographic("Apendicitis aguda");
    });
    await eventually(async () => expect(await cloud.requests("infographic")).toHaveLength(1));
    await act(signOut);
    await act(async () => void (await cloud.signIn(await cloud.addUser("ana"))));
    await cloud.clearRequests();
    await held.lift();

    expect(await job).toBeNull();
    expect(scheduleNotificationAsync).not.toHaveBeenCalled();
    expect(await cloud.requests("s3.put")).toEqual([]);
  });
});

test("a list that comes only at the second try still opens the notebook that was left open", async () => {
  await keyValueStore.multiSet([
    ["ozmi_notebooks", "[]"],
    ["ozmi_active_notebook_id", FULL],
  ]);
  await cloud.fail("notebooksByUser", { status: 400, times: 1 });
  await startApp();
  await eventually(() => expect(now().workspace.activeNotebookId).toBe(FULL));
});
