import { readFile } from "node:fs/promises";
import { expect } from "@playwright/test";
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts, applicants, student } from "../local-cloud/samples/accounts";
import { ids, lessonId, diplomaLessons as lessons, moduleId } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { paintedPage } from "./support/pdf";
import { videoOf } from "./support/video";

const { featured, open, empty, activeClass } = ids.diploma;
const detail = (id: string = featured) => `/diploma/${id}/detail`;
const lesson = (id: string) => `/diploma/${featured}/lesson/${id}`;
const NEXT = "Siguiente lección";

const heading = (app: App, name: string) => app.page.getByRole("heading", { name, exact: true });
const answerDialog = (app: App, title: string, name = "OK") => app.dialog(title).getByRole("button", { name }).click();
const recordOf = async (cloud: CloudControls, productID: string, { email } = student) =>
  (await cloud.records("ViewedProduct", { userId: email, productID }))[0];
const enrol = (cloud: CloudControls, productID: string) =>
  cloud.putRecord("ViewedProduct", { userId: student.email, productID, productType: "Master", status: "joined" });

test("the dashboard opens at the resume point, locks what follows and drops a late module", async ({ app, cloud }) => {
  await app.open(detail(), { as: student });
  await expect(app.button("Sutura intracorpórea, continuar")).toBeEnabled();
  await app.tab("Equipo y acceso, 3 de 5").click();
  await expect(app.button("La torre y el instrumental, completada")).toBeEnabled();

  await app.tab("Procedimientos esenciales").click();
  await expect(app.button("Apendicectomía paso a paso, bloqueada")).toBeDisabled();
  await expect(app.button("Sesión de complicaciones")).toBeEnabled();

  // The calendar leads to locked lessons too, and to those that were finished before the editors moved them.
  const finished = { userId: student.email, productID: lessons.forum, productType: "Lesson", finished: true };
  await cloud.putRecord("ViewedProduct", finished);
  for (const [id, name] of [
    [lessons.interactive, "Apendicectomía paso a paso"],
    [lessons.forum, "La vesícula difícil"],
  ] as const) {
    await app.open(lesson(id));
    await expect(heading(app, name)).toBeVisible();
    await app.button("Regresar").click();
    await expect(app.button("Sutura intracorpórea, continuar")).toBeEnabled();
  }

  const late = await cloud.hold("getModule", { match: moduleId(featured, 2) });
  await app.tab("Procedimientos esenciales").click();
  await expect(app.field("Cargando el módulo")).toBeVisible();
  await app.tab("Fundamentos de la laparoscopia").click();
  await expect(app.tab("Equipo y acceso, 3 de 5")).toBeVisible();
  await Promise.all([app.page.waitForResponse(/graphql/), late.lift()]);
  await app.tab("Destrezas básicas, 0 de 3").click();

  await cloud.fail("getModule");
  await app.tab("Fundamentos de la laparoscopia").click();
  await expect(app.tab("Equipo y acceso, 0 de 5")).toBeVisible();

  await enrol(cloud, empty);
  await app.open(detail(empty));
  await expect(app.text("Este diplomado aún no tiene módulos disponibles.")).toBeVisible();
});

test("whoever studies on while an assignment is open goes on there the next day", async ({ app, cloud }) => {
  const finish = async (id: string) =>
    cloud.updateRecord("ViewedProduct", String((await recordOf(cloud, id))?.id), { finished: true, percentage: 100 });
  await finish(lessons.video);
  await app.open(detail(), { as: student });
  await expect(app.button("Tu primera práctica, continuar")).toBeEnabled();
  await app.tab("Procedimientos esenciales").click();
  await app.button("Continuar").click();
  await expect(heading(app, "Apendicectomía paso a paso")).toBeVisible();
  await app.whileAway(() => finish(lessons.interactive));
  await app.button(NEXT).click();
  await expect(heading(app, "Evaluación de abdomen agudo")).toBeVisible();
  await app.open(detail());
  await expect(app.button("Evaluación de abdomen agudo, continuar")).toBeEnabled();
});

test("the calendar lists a late deadline on its local day and leads to its lesson", async ({ app, cloud, page }) => {
  const due = { startDate: "2020-05-01T15:00:00.000Z", endDate: "2020-05-06T04:59:00.000Z" };
  for (const productID of [lessons.firstVideo, "deleted"]) {
    await cloud.putRecord("Class", { ...due, productID, productType: "Lesson", parentClassID: activeClass });
  }
  // Nine in the evening of the 5th in Mexico City.
  await page.clock.install({ time: "2020-05-06T02:00:00Z" });
  await app.open(detail(), { as: student });
  await expect(heading(app, "Eventos para 2020-05-05")).toBeVisible();
  await expect(app.text("Desde: 2020-05-01")).toBeVisible();
  await app.button(/Miércoles 6 Mayo/).click();
  await expect(app.text("Sin actividades programadas")).toBeVisible();
  await app.button(/Martes 5 Mayo 2020 1 actividad/).click();
  await app.button("Video: La torre y el instrumental, Termina: 23:59").click();
  await app.button("Ir a lección").click();
  await expect(app.text("100% completado")).toBeVisible();
  await app.button("Regresar").click();
  await app.expectPath(detail());

  await app.open("/scholar");
  await expect(app.text("Sin actividades programadas")).toBeVisible();
  await app.button("Mes siguiente").click();
  await expect(app.text("Junio 2020")).toBeVisible();
});

test("the next control leads through a whole program, and its end finishes it", async ({ app, cloud, page }) => {
  await enrol(cloud, open);
  await app.open(detail(open), { as: student });
  await app.button("Continuar").click();
  await expect(page.frameLocator("[title=Contenido]").getByText("Primero lo que mata primero")).toBeVisible();
  await app.button(NEXT).click();
  await expect(heading(app, "Hoja de triaje")).toBeVisible();
  await expect(app.button(NEXT)).toHaveCount(0);
  await app.button("Abrir PDF").click();
  await expect(paintedPage(app, 1)).toBeVisible();
  await app.button("Cerrar").click();
  await app.button(NEXT).click();

  await app.expectPath(`/diploma/${open}/module`);
  await app.button("Valoración inicial").click();
  await expect(heading(app, "Valoración inicial")).toBeVisible();
  await app.button("Regresar").click();
  await app.button("Reconocer el choque").click();
  await app.button(NEXT).click();
  await expect(app.button("Regresar a inicio")).toBeVisible();
  await app.button("Regresar").click();
  await expect(heading(app, "Reconocer el choque")).toBeVisible();
  await app.button(NEXT).click();
  expect((await recordOf(cloud, open))?.finished).toBeFalsy();
  await app.button("Regresar a inicio").click();

  await app.expectPath(detail(open));
  await expect(app.button("Reconocer el choque, completada")).toBeVisible();
  await expect
    .poll(() => recordOf(cloud, open))
    .toMatchObject({
      finished: true,
      currentLessonID: lessonId(moduleId(open, 2), 2),
    });
  const records = await cloud.records("ViewedProduct", { userId: student.email, finished: true });
  expect(records.filter(({ productID }) => String(productID).startsWith(`${open}-`))).toHaveLength(4);
});

test("what the editors left out keeps nobody back, and only the whole program finishes it", async ({ app, cloud }) => {
  const [first, second] = [moduleId(open, 1), moduleId(open, 2)];
  await cloud.updateRecord("Lesson", lessonId(first, 2), { type: "video", videoID: null });
  await cloud.updateRecord("Lesson", lessonId(second, 1), { type: "quiz", quizID: null });
  await cloud.updateRecord("Lesson", lessonId(second, 2), { type: null });
  await enrol(cloud, open);
  const last = `/diploma/${open}/lesson/${lessonId(second, 2)}`;
  const finished = async () => (await recordOf(cloud, open))?.finished ?? false;
  await app.open(last, { as: student });
  await app.button("Regresar a inicio").click();
  await app.expectPath(detail(open));
  // Behind the dashboard, the app looks for a lesson that is left to do.
  await expect.poll(async () => JSON.stringify(await cloud.requests("getLesson"))).toContain(lessonId(first, 1));

  const { id } = (await recordOf(cloud, open)) ?? {};
  await cloud.updateRecord("ViewedProduct", String(id), { currentLessonID: lessonId(first, 1) });
  await app.reload();
  await expect(app.button("Hoja de triaje, bloqueada")).toBeDisabled();
  await app.button("Continuar").click();
  await app.button(NEXT).click();
  await expect(app.text("Este video no está disponible.")).toBeVisible();
  await expect(app.button(NEXT)).toBeVisible();
  expect(await finished()).toBe(false);

  await app.open(detail(open));
  await app.button("Reconocer el choque, continuar").click();
  await app.button(NEXT).click();
  await expect(app.button("Regresar a inicio")).toBeVisible();
  await app.open(detail(open));
  await expect.poll(finished).toBe(true);
});

test("going on from a reading waits for no write, and finishes it though the first one fails", async ({
  app,
  cloud,
}) => {
  await enrol(cloud, open);
  await app.open(detail(open), { as: student });
  await app.button("Continuar").click();
  const outage = await cloud.fail("updateViewedProduct", { match: '"percentage":100' });
  await app.button(NEXT).click();
  await expect(heading(app, "Hoja de triaje")).toBeVisible();
  await outage.lift();
  await app.reload();
  const first = { userId: student.email, productID: lessonId(moduleId(open, 1), 1) };
  await expect.poll(() => cloud.records("ViewedProduct", first)).toMatchObject([{ finished: true, percentage: 100 }]);
});

test("a video watched past 80 % offers the next lesson on the way back, also when left during its save", async ({
  app,
  cloud,
}) => {
  await app.open(detail(), { as: student });
  await app.button("Sutura intracorpórea, continuar").click();
  await expect(app.text("40% completado")).toBeVisible();
  await expect(app.button(NEXT)).toHaveCount(0);
  await app.button("Reproducir").click();
  const video = videoOf(app);
  await expect.poll(video.position).toBeGreaterThan(6);
  const saving = await cloud.hold("updateViewedProduct", { match: '"finished":true' });
  await video.playFrom(15);
  await expect
    .poll(async () => JSON.stringify(await cloud.requests("updateViewedProduct")))
    .toContain('"finished":true');
  await app.button("Volver").click();
  await expect(app.text("100% completado")).toBeVisible();
  await saving.lift();
  await expect(app.button(NEXT)).toBeVisible();
  await app.button("Regresar").click();
  await expect(app.tab("Destrezas básicas, 1 de 3")).toBeVisible();
});

test("an interactive lesson plays with its four panels and saves its progress", async ({ app, cloud, page }) => {
  await app.open(lesson(lessons.interactive), { as: student });
  await expect(app.text("LECCION 1 | Video interactivo")).toBeVisible();
  await app.button("Reproducir").click();
  await page.setViewportSize({ width: 844, height: 390 });
  const video = videoOf(app);
  await expect.poll(video.position).toBeGreaterThan(1);
  await video.standAt(85);
  await expect.poll(() => recordOf(cloud, lessons.interactive)).toMatchObject({ finished: true });
  for (const panel of ["Comentarios", "Ayuda", "Flashcards"]) await expect(app.button(panel)).toBeVisible();
  await app.button("Información").click();
  await expect(app.text(/^Cap\. 01 \/ \d+ min\./)).toBeVisible();
  await page.goBack();
  await app.button(NEXT).click();
  await expect(heading(app, "Evaluación de abdomen agudo")).toBeVisible();
});

test("a running session can be joined, and forum posts last", async ({ app, cloud, page }) => {
  await app.open(lesson(lessons.futureSession), { as: student });
  await expect(app.button("Próximamente")).toBeDisabled();
  await app.open(lesson(lessons.pastSession));
  await expect(app.text(/^La sesión ha concluido/)).toBeVisible();
  await expect(app.button(NEXT)).toBeVisible();
  await app.open(detail());
  await app.button(/^Próximo evento: Discusión de casos en vivo/).click();
  const meeting = page.waitForEvent("popup");
  await app.button("Unirse a la reunión en Aula Ozmi").click();
  await (await meeting).close();
  await app.button(NEXT).click();

  const [question, answer] = ["¿Dejan drenaje tras una subtotal?", "Siempre que queda abierto el infundíbulo."];
  await app.field("Comentario").fill("  ");
  await expect(app.button("Enviar comentario")).toBeDisabled();
  await app.field("Comentario").fill(question);
  await cloud.fail("createComment", { times: 1 });
  await app.button("Enviar comentario").click();
  await expect(app.toast("Error al procesar tu solicitud.")).toBeVisible();
  expect(await recordOf(cloud, lessons.forum)).toMatchObject({ finished: false });
  await app.button("Enviar comentario").click();
  await expect(app.field("Comentario")).toHaveValue("");
  await expect(app.button("Regresar a inicio")).toBeVisible();

  await app.button("Responder a Diego Santillán Mora").click();
  await app.field("Respuesta").fill(answer);
  for (const shown of [0, 1]) {
    await app.button("Responder a Diego Santillán Mora").click();
    await expect(app.field("Respuesta")).toHaveCount(shown);
  }
  await app.button("Enviar respuesta").click();
  await expect(app.field("Respuesta")).toHaveCount(0);
  await expect(app.button(/^Responder a Camila/)).toHaveCount(1);
  await app.button("Ocultar respuestas").first().click();
  await app.button("Ver 1 respuesta").click();
  await app.button("Ver 2 respuestas").click();
  await expect(app.text(answer)).toBeVisible();

  const [stored] = await cloud.records("Comment", { content: answer });
  expect(stored).toMatchObject({ productType: "Comment", productID: stored?.parentCommentID });
  await cloud.putRecord("Comment", {
    productID: lessons.forum,
    productType: "Lesson",
    status: 1,
    userId: "baja",
    content: "Hola",
  });
  await app.reload();
  for (const text of [question, answer, "Hola"]) await expect(app.text(text)).toBeVisible();
  expect(await recordOf(cloud, lessons.runningSession)).toMatchObject({ finished: true, percentage: 100 });
});

test("what a student is writing outlives notifications: of another diploma, another lesson and a deleted one", async ({
  app,
  page,
}) => {
  const lessonPage = `diploma/${featured}/lesson`;
  await app.open(`/${lessonPage}?lessonId=${lessons.forum}`, { as: student });
  await app.field("Comentario").fill("¿Dejan drenaje");
  await app.tapNotification({ screen: `${lessonPage}/${lessons.forum}` });
  for (const [notification, shown] of [
    [{ screen: `diploma/${open}/detail` }, "Aplicar"],
    [{ screen: lessonPage, screenParams: { lessonId: lessons.quiz } }, "Enviar"],
  ] as const) {
    await app.tapNotification(notification);
    await expect(app.button(shown)).toBeVisible();
    await app.button("Regresar").click();
    await expect(app.field("Comentario")).toHaveValue("¿Dejan drenaje");
  }
  const opened = page.waitForURL(/deleted/);
  await app.tapNotification({ screen: `${lessonPage}/deleted` });
  await opened;
  await app.expectPath(`/${lessonPage}`);
  await expect(app.field("Comentario")).toHaveValue("¿Dejan drenaje");
});

test("a notification opens what the running app has not heard of: a lesson, a module, a call for documents", async ({
  app,
  cloud,
}) => {
  await app.open(detail(), { as: student });
  await expect(app.button("Sutura intracorpórea, continuar")).toBeVisible();
  const title = "Casos de la semana";
  await cloud.putRecord("Lesson", { id: "new", moduleID: moduleId(featured, 2), position: 9, type: "foro", title });
  const outage = await cloud.fail("getProduct");
  await app.tapNotification({ screen: `diploma/${featured}/lesson/new` });
  await expect(app.button("Volver a cargar")).toBeVisible();
  await outage.lift();
  await app.button("Volver a cargar").click();
  await expect(heading(app, title)).toBeVisible();
  await cloud.putRecord("Module", { id: "newest", productID: featured, position: 9, title: "Taller final" });
  await app.tapNotification({ screen: `diploma/${featured}/module`, screenParams: { moduleId: "newest" } });
  await expect(heading(app, "Taller final")).toBeVisible();
  await app.tapNotification({
    screen: `diploma/${featured}/module`,
    screenParams: { moduleId: moduleId(featured, 1) },
  });
  await expect(heading(app, "Fundamentos de la laparoscopia")).toBeVisible();
  await app.button("Regresar").click();
  await expect(heading(app, "Taller final")).toBeVisible();

  const id = String((await recordOf(cloud, featured, applicants.documents))?.id);
  await cloud.updateRecord("ViewedProduct", id, { status: "applied" });
  await app.open(detail(), { as: applicants.documents });
  await expect(app.button("Ver el estado de mi solicitud")).toBeVisible();
  await cloud.updateRecord("ViewedProduct", id, { status: "documents" });
  await app.tapNotification({ screen: `diploma/${featured}/upload` });
  await expect(app.button("Enviar Archivos")).toBeVisible();
});

test("an assignment's page that stood open shows more time and the grade, once the app is back", async ({
  app,
  cloud,
}) => {
  const late = lessons.overdueAssignment;
  await app.open(lesson(late), { as: student });
  await expect(app.text("La fecha límite para subir esta tarea ya pasó.")).toBeVisible();
  const [dates] = await cloud.records("Class", { productID: late, parentClassID: activeClass });
  const endDate = new Date(Date.now() + 86_400_000).toISOString();
  await app.whileAway(() => cloud.updateRecord("Class", String(dates?.id), { endDate }));
  await expect(app.button("Documento")).toBeVisible();

  const id = String((await recordOf(cloud, late))?.id);
  await app.whileAway(() => cloud.updateRecord("ViewedProduct", id, { finished: true, status: "graded", grade: "95" }));
  await expect(app.text("Calificación: 95")).toBeVisible();
});

test("a quiz is failed, tried again and passed, with no third attempt", async ({ app, cloud, page }) => {
  const option = (name: string) => page.getByRole("radio", { name });
  await cloud.fail("getLesson", { times: 1 });
  await app.open(lesson(lessons.quiz), { as: student });
  await app.button("Volver a cargar").click();
  for (const name of ["Gastroenteritis", "Ultrasonido", "Hidratación", "Hidratación"]) await option(name).click();
  await expect(app.text("Progreso: 2 de 3")).toBeVisible();
  await expect(app.button("Enviar")).toBeDisabled();
  await expect.poll(() => app.events("haptic").map(({ kind }) => kind)).toEqual(["error", "success", "success"]);
  await option("Hidratación").click();
  await cloud.fail("updateViewedProduct", { times: 1, match: 'quizResult":' });
  await app.button("Enviar").click();
  await answerDialog(app, "Error");
  await app.button("Enviar").click();
  await expect(app.text("2 de 3 correctas (67%)")).toBeVisible();
  await expect(app.button(NEXT)).toBeVisible();

  await app.reload();
  await expect(app.text("NECESITAS MEJORAR")).toBeVisible();
  await app.button("Ver más").click();
  await expect(app.button("Ver más")).toHaveCount(0);
  await app.button("Intentar de nuevo").click();
  for (const name of ["Apendicitis", "Ultrasonido", "Hidratación"]) await option(name).click();
  await app.button("Enviar").click();
  await expect(app.text("APROBADO")).toBeVisible();
  await expect(app.button(/Intentar de nuevo|Enviar/)).toHaveCount(0);
  const quizResult = [{ grade: "66.67" }, { grade: "100.00" }];
  expect(await recordOf(cloud, lessons.quiz)).toMatchObject({ grade: "100.00", quizResult });
});

async function pick(app: App, button: string, file: { name: string; mimeType: string; buffer: Buffer }) {
  const chooser = app.page.waitForEvent("filechooser");
  await app.button(button).click();
  await (await chooser).setFiles(file);
}

const pickWork = (app: App, name: string, bytes = 100) =>
  pick(app, "Documento", { name, mimeType: "application/pdf", buffer: Buffer.alloc(bytes) });

test("an assignment is handed in, cannot be replaced late, and shows its grade", async ({ app, cloud, page }) => {
  await cloud.delayIndexes(1500);
  await app.open(lesson(lessons.openAssignment), { as: student });
  await pickWork(app, "enorme.pdf", 10_485_761);
  await answerDialog(app, "Archivo muy grande");
  await pickWork(app, "informe.final.pdf");
  await cloud.fail("updateViewedProduct", { times: 1, match: "pending-evaluation" });
  await app.button("Subir archivo").click();
  await expect(app.toast("Error al subir el archivo")).toBeVisible();
  await app.button("Subir archivo").click();
  await expect(app.text("Estatus: Pendiente de evaluar")).toBeVisible();
  const keys = await cloud.objectKeys(`protected/diplomados/${featured}/users/`);
  expect(keys).toEqual([expect.stringMatching(`/users/[^/]+/lessons/${lessons.openAssignment}/assignment.pdf$`)]);
  const record = await recordOf(cloud, lessons.openAssignment);
  expect(record).toMatchObject({ finished: true, files: [{ key: keys[0] }] });

  await app.button("Subir nuevo archivo").click();
  await answerDialog(app, "Confirmación", "Sí");
  // The office sends the first work back meanwhile.
  await cloud.updateRecord("ViewedProduct", String(record?.id), { finished: false, status: "pending" });
  const buffer = await readFile("assets/images/favicon.png");
  await pick(app, "Imagen", { name: "nudo.png", mimeType: "image/png", buffer });
  await app.button("Subir archivo").click();
  const photoKey = String(keys[0]).replace(/pdf$/, "jpg");
  await expect.poll(() => recordOf(cloud, lessons.openAssignment)).toMatchObject({ files: [{ key: photoKey }] });

  await app.button("Subir nuevo archivo").click();
  await answerDialog(app, "Confirmación", "Sí");
  await pickWork(app, "tarde.docx");
  await expect(app.text("1 de 1 archivos")).toBeVisible();
  await page.clock.setSystemTime(Date.now() + 4 * 86_400_000);
  await app.button("Subir archivo").click();
  await expect(app.text("La fecha límite para subir esta tarea ya pasó.")).toBeVisible();
  await expect(app.button(/Subir/)).toHaveCount(0);
  expect(await cloud.objectKeys("protected/diplomados/")).toHaveLength(2);

  await page.clock.setSystemTime(Date.now());
  await cloud.delayIndexes(0);
  await cloud.updateRecord("ViewedProduct", String(record?.id), { status: "graded", grade: "88" });
  await app.reload();
  await expect(app.text("Calificación: 88")).toBeVisible();
  await expect(app.button(/Subir/)).toHaveCount(0);
});

test("a link's lesson waits for a student whose profile cannot be read yet", async ({ app, cloud }) => {
  const outages = [await cloud.fail("getUser"), await cloud.fail("GetUser")];
  await app.open(lesson(lessons.forum), { as: student });
  await expect(app.text("No pudimos cargar tu perfil.")).toBeVisible();
  // The app tries again by itself, too, so the button may be gone once it can.
  await app.button("Reintentar").click();
  for (const outage of outages) await outage.lift();
  await expect(app.field("Comentario")).toBeVisible();
});

test("a link opens no lesson for someone who is not enrolled in its program", async ({ app, cloud }) => {
  const visits = [
    [accounts.empty, lesson(lessons.video), "Aplicar"],
    [applicants.documents, `/diploma/${featured}/qia?productDataId=${lessons.interactive}`, "Subir documentos"],
    [student, lesson(lessonId(ids.course.flat, 1)), "Continuar"],
    [undefined, `/diploma/${featured}/lesson?lessonId=${lessons.forum}`, "Aplicar"],
  ] as const;
  const records = await cloud.records("ViewedProduct", { productType: "Lesson" });
  for (const [as, address, offered] of visits) {
    await app.open(address, { as });
    await app.expectPath(detail());
    await expect(app.button(offered)).toBeVisible();
  }
  expect(await cloud.requests("getLesson")).toEqual([]);
  expect(await cloud.records("ViewedProduct", { productType: "Lesson" })).toEqual(records);

  await app.open(`/diploma/${featured}/module?moduleId=${moduleId(featured, 2)}`);
  await expect(app.button("Apendicectomía paso a paso")).toBeDisabled();
  await expect(app.button("Aplicar")).toBeVisible();

  await app.open(detail());
  await expect(app.button("Aplicar")).toBeVisible();
  const opening = app.page.waitForURL(`**${lesson(lessons.forum)}`);
  await Promise.all([opening, app.tapNotification({ screen: `diploma/${featured}/lesson/${lessons.forum}` })]);
  await app.expectPath(detail());
  await app.button("Regresar").click();
  await app.expectPath("/diplomado-landing");

  // Both lessons are open before it is known that they are closed to a guest.
  const reading = await cloud.hold("getProduct");
  for (const id of [lessons.forum, lessons.quiz]) {
    await app.tapNotification({ screen: `diploma/${featured}/lesson/${id}` });
    await app.expectPath(lesson(id));
  }
  await reading.lift();
  await app.expectPath(detail());
  await expect(app.button("Aplicar")).toBeVisible();
  await app.button("Regresar").click();
  await app.expectPath("/diplomado-landing");
});
