/*
 * Tests the notebooks with their chat, sources, history and sync, for guests, signed-in users and
 * two devices at once. A change is made in the app and then awaited in the device's storage or in
 * the cloud, where the parts of a notebook are separate JSON objects. Only then does a reload or a
 * second device show whether it lasted. Held and failing requests fix the moment at which
 * something else happens, so they are set up before the action that sends the request.
 */
import { expect } from "@playwright/test";
import { sampleFiles } from "../local-cloud/ai/sampleFiles";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import {
  answerDialog,
  answerEnds,
  answers,
  ask,
  chooseOption,
  longPress,
  openNotebook,
  pickSources,
  sourceRow,
  tickBox,
  withoutWaves,
} from "./support/notebooks";
import { paintedPage } from "./support/pdf";
import { signInThroughForm } from "./support/signIn";

/**
 * The question with which the chat of the sample notebook begins; seeing it means that this
 * notebook's chat has loaded.
 */
const SAMPLE_QUESTION = "Resúmeme apendicitis aguda";

// Covers only the default device. One from anotherDevice needs the call of its own.
test.beforeEach(({ app }) => withoutWaves(app));

test("a guest watches the showcase, and has the notebooks only while signed in", async ({ app, cloud }) => {
  await app.open("/ai");
  await expect(app.text(/^¿Cuál es el tratamiento de primera línea/)).toBeVisible();
  await expect(app.text(/^El manejo depende .* es primera línea\.\.\.$/)).toBeVisible();
  await expect(app.text(/^📖 /)).toBeVisible();
  // The question and answer in the showcase come without any request to the answering service.
  expect(await cloud.requests("medisearch")).toEqual([]);

  await app.button("Comenzar").click();
  await signInThroughForm(app, accounts.complete);
  await expect(app.field("Contraseña")).toBeHidden();
  await app.tab("AI").click();
  await expect(app.text(SAMPLE_QUESTION)).toBeVisible();
  await expect(app.button("Comenzar")).toBeHidden();

  await app.tab("Perfil").click();
  await app.button("Cerrar Sesión").click();
  // Signing out empties the list of notebooks on the device. Polling waits for that before the
  // guest's view is checked.
  await expect.poll(() => app.stored("ozmi_notebooks")).toBe("[]");
  await app.tab("AI").click();
  await expect(app.button("Comenzar")).toBeVisible();
});

test("a new notebook answers from its sources, and another device gets all but their files", async ({
  app,
  cloud,
  anotherDevice,
}) => {
  const outage = await cloud.fail("notebooksByUser");
  await app.open("/ai", { as: accounts.empty });
  await expect(app.text("No pudimos cargar tus cuadernos.")).toBeVisible();
  await outage.lift();
  await app.button("Reintentar").click();
  await expect(app.text("No tienes cuadernos")).toBeVisible();

  await app.button("Crear cuaderno").click();
  await app.tab("Fuentes").click();
  await pickSources(app, "ARCHIVO", sampleFiles.pdf);
  await pickSources(app, "GALERÍA", sampleFiles.wideJpeg);
  await expect(app.text("Listo")).toHaveCount(2);
  await tickBox(app, "Usar todos los documentos listos").click();

  await app.tab("Chat").click();
  // Lets 4 pieces of the answer through and stops there, so the live state can be checked at
  // leisure: text is showing, while the references come only with the end.
  const held = await cloud.hold("medisearch", { afterPieces: 4 });
  await ask(app, "¿Qué dicen mis apuntes?");
  await expect(answers(app)).toContainText("Cetoacidosis");
  await expect(app.text("En vivo")).toBeVisible();
  await expect(app.text("Referencias")).toBeHidden();
  await held.lift();
  await expect(app.text("Referencias")).toBeVisible();
  // The image was picked second but comes first in the context. The s flag lets the dot run across
  // line breaks between the two headings.
  const context = /^--- cetoacidosis\.jpg ---.*Imagen: 1500×.*--- apendicitis\.pdf ---/s;
  expect(await cloud.requests("medisearch")).toMatchObject([{ body: { context: expect.stringMatching(context) } }]);

  const [record] = await cloud.records("TalyxNotebook", { userID: accounts.empty.email });
  // Reads one part of the notebook from the cloud as text. While the object does not exist, this
  // gives the word "undefined", so a poll simply goes on.
  const slot = async (name: string) =>
    String((await cloud.object(`public/talyx/${accounts.empty.email}/${record?.id}/${name}.json`))?.bytes);
  // The second device reads from the cloud, so the chat, the selection and the count of documents
  // must have arrived there before it opens.
  await expect.poll(() => slot("chat")).toContain("followups");
  await expect.poll(() => slot("selectedDocs")).toContain('"useAll":true');
  await expect.poll(() => cloud.record("TalyxNotebook", String(record?.id))).toMatchObject({ documentsCount: 2 });

  const other = await anotherDevice();
  // Only the list of documents fails. The chat, a separate object, has to load on the other device
  // regardless.
  const unread = await cloud.fail("s3.get", { match: "documents.json", status: 500 });
  await other.open("/ai", { as: accounts.empty });
  await expect(other.text("¿Qué dicen mis apuntes?")).toBeVisible();
  await other.tab("Fuentes").click();
  await expect(other.text("No pudimos cargar este contenido.")).toBeVisible();
  await unread.lift();
  await other.button("Reintentar").click();
  await expect(other.text("Listo")).toHaveCount(2);
  await other.tab("Chat").click();
  await expect(other.text("2 fuentes activas")).toBeVisible();
  await other.tab("Fuentes").click();
  // The other device knows the sources and their selection, but cannot open the files themselves.
  await expect(other.button("Archivo no disponible")).toHaveCount(2);

  // The first device still has the files after a reload and can show them.
  await app.reload();
  await app.tab("Fuentes").click();
  await app.button("Abrir PDF").click();
  await expect(paintedPage(app, 1)).toBeVisible();
  await app.button("Cerrar").click();
  await sourceRow(app, "cetoacidosis.jpg").getByRole("button", { name: "Abrir imagen" }).click();
  await expect(app.text(/^Pellizca o haz doble toque/)).toBeVisible();
  // naturalWidth is set only once the image has been decoded, so this proves more than an element
  // on the page. The 1500 agrees with the width given in the context above.
  await expect(app.page.getByRole("img", { name: "cetoacidosis.jpg" })).toHaveJSProperty("naturalWidth", 1500);
  await app.page.mouse.click(195, 420);
  await expect(app.text(/^Pellizca o haz doble toque/)).toBeHidden();
});

test("a new chat keeps the old one in the history, from where it is restored for good", async ({ app }) => {
  // Finds a chat by its title and 2 messages, the question and its answer. The title goes into the
  // pattern as it is, so it must not hold characters with a meaning there.
  const thread = (title: string) => app.button(new RegExp(`^${title}, 2 mensajes`));
  await openNotebook(app, "full");
  await expect(app.text(SAMPLE_QUESTION)).toBeVisible();
  await chooseOption(app, "Nueva conversación");
  await answerDialog(app, "Nueva conversación", "Nuevo chat");
  await expect(app.text("Pregunta lo que necesites")).toBeVisible();
  await ask(app, "hola");
  // The answer must be complete, or the chat would not yet have the 2 messages it is looked up by
  // later.
  await answerEnds(app);

  await chooseOption(app, "Historial de chats");
  await expect(app.text("1 conversación · Toca para restaurar")).toBeVisible();
  await thread(SAMPLE_QUESTION).click();
  await answerDialog(app, "Restaurar conversación", "Restaurar");
  await app.expectPath("/ai");
  // After the reload the chat can only come from storage, which shows that restoring it was more
  // than a change on the screen.
  await app.reload();
  await expect(app.text(SAMPLE_QUESTION)).toBeVisible();

  await chooseOption(app, "Historial de chats");
  // Restoring put the chat about hola into the history, and the restored one stays listed too,
  // which makes 2.
  await expect(app.text("2 conversaciones · Toca para restaurar")).toBeVisible();
  await longPress(app, thread("hola"), app.dialog("hola"));
  await answerDialog(app, "hola", "Eliminar");
  await expect(thread("hola")).toBeHidden();
});

test("an answer stays in the notebook it was asked in; the switcher renames and deletes", async ({ app, cloud }) => {
  await openNotebook(app, "empty");
  // Stops the answer after 3 pieces, so the switch to the other notebook falls in the middle of
  // it.
  const held = await cloud.hold("medisearch", { afterPieces: 3 });
  await ask(app, "Háblame del asma");
  await expect(answers(app)).toContainText("asmática");
  await chooseOption(app, "Cambiar espacio");
  await app.button("Urgencias").click();
  await expect(app.text(SAMPLE_QUESTION)).toBeVisible();
  await held.lift();
  // Waiting for the end of the answer in the storage of the first notebook comes first; only then
  // does its absence from the second one mean anything.
  await expect.poll(() => app.stored(`talyx_chat_history_nb_${ids.notebook.empty}`)).toContain("Datos de alarma");
  await expect(answers(app)).toHaveCount(1);
  expect(await app.stored(`talyx_chat_history_nb_${ids.notebook.full}`)).not.toContain("asmática");

  await app.open("/notebook-switcher");
  await longPress(app, app.button("Urgencias"), app.dialog("Urgencias"));
  await answerDialog(app, "Urgencias", "Renombrar");
  // The spaces around the name are deliberate: it has to be stored as Guardias, without them.
  await app.dialog("Renombrar cuaderno").getByRole("textbox").fill("  Guardias ");
  await answerDialog(app, "Renombrar cuaderno", "OK");
  await longPress(app, app.button("Farmacología"), app.dialog("Farmacología"));
  await answerDialog(app, "Farmacología", "Eliminar");
  await answerDialog(app, "Eliminar cuaderno", "Eliminar");
  // In the cloud a deleted notebook is kept and marked as archived, while its chat disappears from
  // the device, as checked after the reload.
  await expect.poll(() => cloud.record("TalyxNotebook", ids.notebook.empty)).toMatchObject({ isArchived: true });
  await expect.poll(() => cloud.record("TalyxNotebook", ids.notebook.full)).toMatchObject({ name: "Guardias" });

  await app.reload();
  await expect(app.button("Guardias")).toBeVisible();
  await expect(app.button("Farmacología")).toBeHidden();
  expect(await app.stored(`talyx_chat_history_nb_${ids.notebook.empty}`)).toBeNull();
  await app.button("Administrar cuadernos").click();
  await expect(app.text("Cada cuaderno tiene su propio espacio de IA")).toBeVisible();
});

test("two devices that have a notebook open keep what either adds, and lose what either deletes", async ({
  app,
  cloud,
  anotherDevice,
}) => {
  const other = await anotherDevice();
  await withoutWaves(other);
  const slot = async (name: string) =>
    String((await cloud.object(`public/talyx/${accounts.complete.email}/${ids.notebook.full}/${name}.json`))?.bytes);
  const draft = (device: App) => device.button(/Borrador$/);
  // Both devices load the notebook before either changes it, so each starts from the same state
  // and later saves from a copy that is out of date.
  for (const device of [app, other]) {
    await openNotebook(device, "full");
    await expect(device.text(SAMPLE_QUESTION)).toBeVisible();
  }

  await ask(app, "hola");
  await app.tab("Paciente").click();
  await longPress(app, draft(app), app.dialog(/./));
  await answerDialog(app, /./, "Eliminar");
  // The first device's changes must be in the cloud before the second one saves. Otherwise the
  // test would not show that an older copy leaves them intact.
  await expect.poll(() => slot("virtualPatient")).not.toContain("patient_asma");
  await expect.poll(() => slot("chat")).toContain('"hola"');

  await ask(other, "asma");
  await other.tab("Fuentes").click();
  await other.button("Eliminar escaneo-borroso.pdf").click();
  await answerDialog(other, "Eliminar documento", "Eliminar");
  await expect.poll(() => slot("documents")).not.toContain("doc_failed");
  // The second device had not seen hola when it asked about asma. Both must now be there, in the
  // order in which they were asked.
  await expect.poll(() => slot("chat")).toMatch(/"hola".*"asma"/);

  for (const device of [app, other]) {
    await device.reload();
    // A count of 1 rules out two faults of a merge at once: a question that was lost and one that
    // was doubled.
    for (const question of [SAMPLE_QUESTION, "hola", "asma"]) await expect(device.text(question)).toHaveCount(1);
    await device.tab("Fuentes").click();
    await expect(sourceRow(device, "apendicitis-aguda.pdf")).toBeVisible();
    await expect(sourceRow(device, "escaneo-borroso.pdf")).toBeHidden();
    await device.tab("Paciente").click();
    await expect(device.button(/En curso$/).first()).toBeVisible();
    await expect(draft(device)).toBeHidden();
  }
});

test("an answer is rated only once a face is chosen", async ({ app, cloud }) => {
  await app.open("/ai-feedback?question=Dosis&answer=Un+gramo", { as: accounts.complete });
  await app.field("Comentario").fill("Clara");
  await app.button("Enviar").click();
  // The comment alone is not sent. It stays in the field, as the stored text after the second
  // press shows.
  await expect(app.toast("Por favor, selecciona una puntuación.")).toBeVisible();

  await app.page.getByRole("radio", { name: "Excelente" }).click();
  await app.button("Enviar").click();
  // The question and the answer come from the address, where + stands for a space, and are stored
  // with the comment in one text.
  await expect
    .poll(() => cloud.records("UserReview", { productType: "OzmiAIDemo" }))
    .toMatchObject([{ rating: 4, content: "Pregunta: Dosis | Respuesta: Un gramo | Comentario: Clara" }]);
  await app.expectPath("/");
});

test("a guest who opens a notebook's sheets with junk gets a way back", async ({ app }) => {
  // The three cases are parameters that cannot be used, no parameters at all, and an id given
  // twice. They are opened directly, so closing has no earlier screen to return to and must still
  // lead to the guest's view.
  for (const [address, text] of [
    ["/talyx-reference?refs=null&initialIndex=x", "0 de 0"],
    ["/notebook-conversations", "Sin conversaciones guardadas"],
    ["/talyx-document?id=a&id=b", "Documento no encontrado"],
  ] as const) {
    await app.open(address);
    await expect(app.text(text)).toBeVisible();
    await app.button("Cerrar").click();
    await expect(app.button("Comenzar")).toBeVisible();
  }
});
