/*
 * Runs the notebook list, the content slots, the sources and the chat against a test cloud whose
 * requests can be made to fail, wait or lose their answers. A test usually opens a notebook, acts
 * on its slots or actions, and then compares what they show with the stored objects or with the
 * requests the cloud received. Saving and sending partly go on in the background, so such results
 * are polled for. The device's store is shared by the tests, which is why it is emptied before
 * each one.
 */
import { setUpCloud } from "@testing/cloud";
import { listedNotebook } from "@testing/notebooks";
import { waitFor as eventually } from "@testing-library/react-native";
import { signOut } from "@/backend/identity/signOut";
import { parseJson } from "@/lib/json";
import { listOf } from "@/lib/looseValues";
import { documentDirectory, removeEntry, writeContent } from "@/platform/files/fileSystem";
import { keyValueStore } from "@/platform/keyValueStore";
import * as pickers from "@/platform/pickers";
import { chatSession } from "../chat/state/chatSession";
import { chatSlot, threadsSlot } from "../chat/state/chatSlots";
import { documentsSlot } from "../sources/state/sourceSlots";
import { sourcesSession } from "../sources/state/sourcesSession";
import { PDF_TYPE, readDocument } from "../storage/sourceRecords";
import { infographicsSlot } from "../studio/state/studioSlots";
import { allSlots } from "./allSlots";
import { followSignIn } from "./asker";
import { createNotebookRecord, loadNotebooks, NO_NOTEBOOKS, saveNotebooks } from "./notebookList";
import { createWorkspace } from "./workspace";

const cloud = setUpCloud();
const { email } = cloud.accounts.complete;
const FULL = "nb_full";

const slotKey = (slot: string) => `public/talyx/${email}/${FULL}/${slot}.json`;
const inCloud = async (slot: string) => parseJson((await cloud.object(slotKey(slot)))?.bytes.toString());
/**
 * Gives a list, so that it can be spread in front of other sources or stored as a whole slot. A
 * record that cannot be read yields an empty list.
 */
const source = (id: string, status = "ready") =>
  [readDocument({ id, name: id, status })].filter((read) => read !== null);

const openFullNotebook = () => listedNotebook(FULL);

beforeEach(async () => {
  // The keys go before the sign-in, so that nothing an earlier test left, such as an unsent mark,
  // is merged into this test's content.
  await keyValueStore.multiRemove([...(await keyValueStore.getAllKeys())].filter((key) => /^(talyx|ozmi)_/.test(key)));
  await cloud.signIn(cloud.accounts.complete);
});

describe("the workspace", () => {
  // Resolves once the first load has ended, well or not. `get` gives the state at the moment of
  // the call, so a test has to call it again to see later changes.
  async function start(user = email) {
    const signIn = followSignIn(user);
    const workspace = createWorkspace(signIn);
    const stop = workspace.start();
    await eventually(() => expect(workspace.state.get().isLoading).toBe(false));
    stop();
    return { ...workspace.actions, notebookOf: workspace.notebookOf, get: workspace.state.get, end: signIn.end };
  }

  test("reopens the last notebook from the device's list when the listing fails", async () => {
    const first = await start();
    first.addNotebook(createNotebookRecord({ id: "nb_new" }));
    first.renameNotebook("nb_empty", "Fármacos");
    await first.selectNotebook("nb_empty");
    first.end();

    // The first start could still list from the backend. From here on the titles can come only
    // from what that run stored on the device: the added notebook in front, the renamed one in its
    // old place.
    await cloud.fail("notebooksByUser");
    const { notebooks, activeNotebookId } = (await start()).get();
    expect(notebooks.map(({ title }) => title)).toEqual(["Nuevo Cuaderno", "Urgencias", "Fármacos"]);
    expect(activeNotebookId).toBe("nb_empty");
    expect(await inCloud("documents")).toHaveLength(6);
  });

  test("never shows one user's list to another whose listing fails", async () => {
    (await start()).end();
    await cloud.fail("notebooksByUser");
    // The stored owner is still the first user, and the second has no unsent changes on this
    // device, so loading finds nothing to fall back on.
    expect((await start(cloud.accounts.second.email)).get().notebooks).toEqual([]);
  });

  test("creates a notebook that could not be created before together with the next one", async () => {
    const workspace = await start();
    const outage = await cloud.fail("createTalyxNotebook");
    workspace.addNotebook(createNotebookRecord({ id: "nb_refused" }));
    await eventually(async () => expect((await cloud.requests("updateTalyxNotebook")).length).toBeGreaterThan(0));
    // More than one create request shows that creating was tried again while the outage lasted, so
    // the notebook is still unsent when it is lifted.
    await eventually(async () => expect((await cloud.requests("createTalyxNotebook")).length).toBeGreaterThan(1));
    await outage.lift();

    // Nothing touches the refused notebook again. Its unsent mark alone has to bring it along when
    // this one is sent.
    workspace.addNotebook(createNotebookRecord({ id: "nb_next" }));
    for (const id of ["nb_next", "nb_refused"]) {
      await eventually(async () => expect(await cloud.record("TalyxNotebook", id)).toMatchObject({ userID: email }));
    }
  });

  test("keeps what was unsent for each user", async () => {
    const own = { notebooks: [createNotebookRecord({ id: "nb_own" })], unsentIds: ["nb_own"] };
    await saveNotebooks(email, own);
    expect(await loadNotebooks("ana@ozmi.test")).toEqual(NO_NOTEBOOKS);

    const other = { notebooks: [createNotebookRecord({ id: "nb_other" })], unsentIds: ["nb_other"] };
    await saveNotebooks("ana@ozmi.test", other);
    // The second save has replaced the shared list and its owner, so the first user's notebook can
    // come only from the unsent key of that email.
    expect([await loadNotebooks("ana@ozmi.test"), await loadNotebooks(email)]).toEqual([other, own]);
  });

  test("takes in another device's notebooks, and leaves the open one when it was deleted there", async () => {
    const workspace = await start();
    const titles = () => workspace.get().notebooks.map(({ title }) => title);
    await cloud.delayIndexes(1000);
    workspace.addNotebook(createNotebookRecord({ id: "nb_own", title: "Propio" }));
    await eventually(async () => expect(await cloud.record("TalyxNotebook", "nb_own")).toBeTruthy());
    await workspace.selectNotebook(FULL);
    await cloud.putRecord("TalyxNotebook", { id: "nb_other", userID: email, name: "Tableta", createdAt: "2020-01-01" });
    await cloud.updateRecord("TalyxNotebook", "nb_empty", { name: "Fármacos" });
    await cloud.updateRecord("TalyxNotebook", FULL, { isArchived: true });
    // One listing may come too early to show the changes. Each round asks for a new one and gives
    // the titles 300 ms to match before the next round asks again.
    await eventually(() => {
      workspace.listAgain();
      return eventually(() => expect(titles()).toEqual(["Propio", "Fármacos", "Tableta"]), { timeout: 300 });
    });
    // The open notebook was archived elsewhere and has left the list, so it must not stay
    // selected.
    expect(workspace.get().activeNotebookId).toBeNull();
  });

  test("reads the open notebook again when it is chosen again", async () => {
    const workspace = await start();
    await workspace.selectNotebook(FULL);
    const documents = documentsSlot.of(workspace.notebookOf(FULL));
    await documents.open();
    // Stands for another device that replaced all the sources with one. The slot has already seen
    // the old ones in the cloud, so their absence counts as a deletion, not as something to send
    // again.
    await cloud.putObject(slotKey("documents"), JSON.stringify(source("doc_tablet")));
    await workspace.selectNotebook(FULL);
    await eventually(() => expect(documents.get()).toMatchObject([{ id: "doc_tablet" }]));
  });

  test("does not load an image twice when the notebook is opened again meanwhile", async () => {
    // The item names its image without the `public/` prefix under which the object is stored.
    const imageS3Key = `talyx/${email}/${FULL}/images/slow.png`;
    await cloud.putObject(`public/${imageS3Key}`, "image");
    await cloud.putObject(slotKey("infographics"), JSON.stringify([{ id: "slow", title: "ECG", imageS3Key }]));
    // Holding the download keeps the first opening in its last step, where media are fetched,
    // while the second one begins.
    const download = await cloud.hold("s3.get", { match: "slow.png" });
    // The slot's own JSON is fetched through the same operation, so only requests that mention the
    // image are counted.
    const requests = async () =>
      (await cloud.requests("s3.get")).filter((request) => /slow.png/.test(JSON.stringify(request)));
    const infographics = infographicsSlot.of(await openFullNotebook());
    const first = infographics.open();
    await eventually(async () => expect(await requests()).toHaveLength(1));
    const second = infographics.open();
    // The list counts as read although its image is still on the way. A slow download must not
    // keep the items from being shown.
    await eventually(() => expect(infographics.reading.get()).toBe("ended"));
    await download.lift();
    // Loads are completed in turn. The second finds the image already in place, so the count below
    // stays at one.
    await Promise.all([first, second]);
    expect(infographics.get()).toMatchObject([{ imageUri: expect.any(String) }]);
    expect(await requests()).toHaveLength(1);
  });

  test("lists every page", async () => {
    // The first account was signed in before the test, and the list has to be asked for by the
    // account that owns it.
    await cloud.signOut();
    const { email: owner } = await cloud.signIn(cloud.accounts.second);
    expect((await start(owner)).get().notebooks).toHaveLength(54);
  });
});

describe("the cloud copy", () => {
  test("is read again behind what is shown, also where its record names no file and when that fails", async () => {
    const notebook = await listedNotebook("nb_empty");
    const documents = documentsSlot.of(notebook);
    await documents.open();
    const states = new Set<string>();
    // Following starts after the first opening, whose "running" is expected. From then on the
    // value stays on show, so neither a new read nor a failed one may announce anything but
    // "ended".
    const unfollow = documents.reading.subscribe(() => states.add(documents.reading.get()));
    const outage = await cloud.fail("s3.get", { status: 403 });
    await documents.open();
    await documents.catchUp();
    await outage.lift();
    // The key is built for the full notebook, so its id is swapped for that of the empty one.
    await cloud.putObject(slotKey("documents").replace(FULL, notebook.id), JSON.stringify(source("doc_tablet")));
    await documents.catchUp();
    // Sources can take megabytes, and most returns to the app find nothing new: one look, and no download.
    await cloud.clearRequests();
    await documents.catchUp();
    expect(await cloud.requests("s3.get")).toHaveLength(1);
    unfollow();
    expect(documents.get()).toMatchObject([{ id: "doc_tablet" }]);
    expect([...states]).toEqual(["ended"]);
  });

  test("takes changes one after another, and none after a failed read", async () => {
    const copy = (await openFullNotebook()).cloud;
    await cloud.putObject(slotKey("flashcards"), "[1]");
    // The function receives what is stored at that moment and gives what is to replace it. Without
    // a successful read there is nothing to add to, hence the null below and no 2 in the result.
    const add = (item: number) => copy.syncContentToCloud("flashcards", (stored) => [...listOf(stored), item]);

    const outage = await cloud.fail("s3.get", { status: 403 });
    expect(await add(2)).toBeNull();
    await outage.lift();
    // All three start at once. If a change did not wait for the one before it, both would read
    // [1], and the later write would drop the other's item.
    await Promise.all([add(3), add(4), copy.initializeNotebookContent()]);
    expect(await inCloud("flashcards")).toEqual([1, 3, 4]);
  });

  test("brings back what the device has lost", async () => {
    await documentsSlot.of(await openFullNotebook()).open();
    // Cut off in the middle, as JSON that cannot be parsed. With nothing unsent, a slot may take
    // the cloud's copy in place of an entry that fails to load.
    await keyValueStore.setItem(`talyx_documents_nb_${FULL}`, '[{"id":"doc_as');
    const documents = documentsSlot.of(await openFullNotebook());
    await documents.open();
    expect(documents.get()).toHaveLength(6);
  });

  test.each(["missing", "damaged"])("is made anew from the device's content when it is %s", async (state) => {
    const openDocuments = async () => {
      const documents = documentsSlot.of(await openFullNotebook());
      await documents.open();
      return documents.get();
    };
    expect(await openDocuments()).toHaveLength(6);
    // A missing file is not taken as a deletion of its items. What the device holds is marked
    // unsent and sent again.
    if (state === "missing") await cloud.deleteObject(slotKey("documents"));
    else await cloud.putObject(slotKey("documents"), "{}");

    expect(await openDocuments()).toHaveLength(6);
    // Opening starts the upload without waiting for it, so the cloud copy is polled.
    await eventually(async () => expect(await inCloud("documents")).toHaveLength(6));
  });

  test("is given again what a write of another device at the same moment has covered up", async () => {
    const documents = documentsSlot.of(await openFullNotebook());
    await documents.open();
    const before = listOf(await inCloud("documents"));
    // The file is stored before the notebook's record is updated. Holding the update stops this
    // write in between, where another device can cover it up.
    const held = await cloud.hold("updateTalyxNotebook");
    documents.update((list) => [...source("added"), ...list]);
    const sent = documents.flush();
    await eventually(async () => expect(await inCloud("documents")).toHaveLength(7));
    // Built from the six sources read earlier, this copy has "elsewhere" but lacks "added", as if
    // the other device had read before our write.
    await cloud.putObject(slotKey("documents"), JSON.stringify([...source("elsewhere"), ...before]));
    await held.lift();
    await sent;

    // After its write the slot looks into the cloud again, misses "added" and marks it unsent.
    // This flush merges it into the other device's seven, which makes eight.
    await documents.flush();
    expect(documents.get()).toHaveLength(8);
    expect(await inCloud("documents")).toHaveLength(8);
  });

  test("restores nothing that was deleted elsewhere after a write whose answer was lost", async () => {
    const documents = documentsSlot.of(await openFullNotebook());
    await documents.open();
    const before = await inCloud("documents");
    // The update is carried out but seems to have failed. The slot then finds "added" in the cloud
    // and counts it as seen, though the change stays marked as unsent.
    const lost = await cloud.loseAnswer("updateTalyxNotebook");
    documents.update((list) => [...source("added"), ...list]);
    await documents.flush();
    await lost.lift();
    // The old six again, as if another device had deleted "added". Since that id was seen there,
    // the next merge drops it here instead of sending it once more.
    await cloud.putObject(slotKey("documents"), JSON.stringify(before));
    await documents.flush();
    expect(documents.get()).toHaveLength(6);
  });

  test("keeps its sources when they could not be read, and takes in those added meanwhile", async () => {
    const documents = documentsSlot.of(await openFullNotebook());
    const outage = await cloud.fail("s3.get", { status: 403 });
    await documents.open();
    documents.update((list) => [...source("added"), ...list]);
    await documents.flush();
    await documents.open();
    // The device holds just the added source at this point. A write without a read before it would
    // replace the six in the cloud with that one.
    expect(await cloud.requests("s3.put")).toEqual([]);

    await outage.lift();
    await documents.open();
    await eventually(async () => expect(await inCloud("documents")).toHaveLength(7));
  });
});

test("a device that an earlier version left behind catches up, and sends only what it had deleted", async () => {
  const { storage } = await openFullNotebook();
  const question = { id: "msg_1", role: "user", content: "¿Asma?", timestamp: 1 } as const;
  // Saved through the storage directly, the content has no note on what the cloud has seen. A slot
  // takes such content as already sent, so it must not cause an upload.
  await storage.saveDocuments(source("doc_asma"));
  await storage.saveChatState({ ...chatSlot.empty, messages: [question] });
  // This note is what remains of a deletion: the id is gone from the device, and the cloud has yet
  // to be told.
  await keyValueStore.setItem(
    `talyx_unsent_patient_nb_${FULL}`,
    '{"isUnsent":true,"seenIds":[],"removedIds":["patient_asma"]}',
  );

  const notebook = await openFullNotebook();
  await Promise.all(allSlots(notebook).map((slot) => slot.open()));
  expect(documentsSlot.of(notebook).get()).toHaveLength(6);
  expect(chatSlot.of(notebook).get().messages).toEqual([question]);
  await eventually(async () => expect(JSON.stringify(await inCloud("virtualPatient"))).not.toContain("patient_asma"));
  // The whole list of uploads is compared, so sending the sources or the chat as well would fail
  // the test.
  expect(await cloud.requests("s3.put")).toEqual([expect.objectContaining({ key: slotKey("virtualPatient") })]);
});

test("a source that was stored while processing comes back as failed", async () => {
  const notebook = await openFullNotebook();
  await notebook.storage.saveDocuments(source("a.pdf", "processing"));
  const documents = documentsSlot.of(notebook);
  await documents.open();
  await documents.flush();
  // The cloud's sources are merged in too, so the check looks for one matching item instead of
  // comparing the list.
  const failed = { name: "a.pdf", status: "error", error: 'No pudimos procesar "a.pdf". Inténtalo de nuevo.' };
  expect(documents.get()).toContainEqual(expect.objectContaining(failed));
});

test("leaving a notebook finishes the file being read there, and drops the rest of the pick", async () => {
  const uri = `${documentDirectory}picked.pdf`;
  writeContent(uri, "%PDF");
  const picked = ["a.pdf", "b.pdf"].map((name) => ({ uri, name, mimeType: PDF_TYPE }));
  jest.spyOn(pickers, "pickDocuments").mockResolvedValueOnce(picked);
  await cloud.answer("extract-pdf", { text: "Asma" });

  const notebook = await listedNotebook("nb_empty");
  const [documents, sources] = [documentsSlot.of(notebook), sourcesSession(notebook)];
  await documents.open();
  // Leaves the notebook at the first change the pick makes to the list, while the first of the two
  // files is still being worked on.
  const unfollow = documents.subscribe(sources.leave);
  await sources.actions.pickAndExtractDocument();
  unfollow();
  await documents.flush();
  // Reads the device's storage instead of the slot. Matching a list of one also proves that b.pdf
  // left no entry behind.
  await eventually(async () =>
    expect(await notebook.storage.loadDocuments()).toMatchObject([{ name: "a.pdf", extractedText: "Asma" }]),
  );
});

describe("the chat", () => {
  async function openChat() {
    const notebook = await openFullNotebook();
    const [chat, threads] = [chatSlot.of(notebook), threadsSlot.of(notebook)];
    // Clearing moves the conversation into the threads and restoring takes it back, so both slots
    // have to be read before a test acts.
    await Promise.all([chat.open(), threads.open()]);
    return { chat, threads, ...chatSession(notebook).actions };
  }

  test("cleared during an answer, receives nothing of it and does not come back from the cloud", async () => {
    const { chat, threads, sendMessage, clearChat } = await openChat();
    // Not awaited until the chat is cleared, so that the answer ends after its conversation has
    // gone.
    const answer = sendMessage("asma");
    clearChat();
    await answer;

    expect(chat.get()).toEqual({ messages: [], history: [], messageData: {}, activeThreadId: null });
    expect(threads.get()).toMatchObject([{ title: "Resúmeme apendicitis aguda", messageCount: 4 }]);
    await eventually(async () => expect(await inCloud("chat")).toMatchObject({ messages: [] }));
  });

  test("loses nothing when the conversation that is open is chosen from the history", async () => {
    const { chat, threads, sendMessage, clearChat, restoreThread } = await openChat();
    clearChat();
    const id = threads.get()[0]?.id ?? "";
    restoreThread(id);
    await sendMessage("¿Y en el embarazo?");
    // The thread is already the open one, and its copy in the history may be older than the
    // question just asked. Choosing it must not put that copy in place of the newer messages.
    restoreThread(id);
    expect(chat.get().messages.map(({ content }) => content)).toContain("¿Y en el embarazo?");
  });

  test("says of an answer without any content that it failed", async () => {
    const { chat, sendMessage } = await openChat();
    await cloud.answer("medisearch", {});
    // The call resolves although the answer is empty. The failure is told by the last message of
    // the chat.
    await sendMessage("asma");
    expect(chat.get().messages.at(-1)?.content).toMatch("No pude completar la respuesta");
  });

  test("keeps what had come of an answer when its user signs out", async () => {
    const notebook = await openFullNotebook();
    await chatSlot.of(notebook).open();
    const { pending, actions } = chatSession(notebook);
    // The answer stops after two pieces and is not released, so it can never finish by itself.
    // That is why the sending below is not awaited.
    await cloud.hold("medisearch", { afterPieces: 2 });
    void actions.sendMessage("asma");
    const received = () => pending.get()?.received() ?? "";
    await eventually(() => expect(received()).not.toBe(""));
    // Taken before the sign-out, after which the pending answer may no longer be there to ask.
    const text = received();
    await signOut();
    // Checked without polling: by the time the sign-out resolves, the partial answer has to be in
    // the cloud.
    expect(await inCloud("chat")).toMatchObject({
      messages: expect.arrayContaining([expect.objectContaining({ content: expect.stringContaining(text) })]),
    });
  });

  test("keeps a finished answer's audio while its file exists, and never that of a partial one", async () => {
    const { chat, sendMessage, ensureMessageTTS } = await openChat();
    const held = await cloud.hold("medisearch");
    const answer = sendMessage("hola");
    // The answer's message is already in the chat while its text is still held back, so audio can
    // be asked for under its id.
    const id = chat.get().messages.at(-1)?.id ?? "";
    await ensureMessageTTS(id, "A medias");
    await held.lift();
    await answer;

    const { uri } = await ensureMessageTTS(id, "Entera");
    await ensureMessageTTS(id, "Guardada");
    removeEntry(uri);
    await ensureMessageTTS(id, "De nuevo");
    await chat.flush();
    const spoken = (await cloud.requests("tts")).map(({ body }) => body);
    // "Guardada" is missing because the audio of "Entera" was kept for that message. "A medias"
    // did not spare the request for the finished answer, and removing the file made a new one
    // necessary.
    expect(spoken).toEqual([{ text: "A medias" }, { text: "Entera" }, { text: "De nuevo" }]);
  });
});
