import { expect } from "@playwright/test";
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts } from "../local-cloud/samples/accounts";
import type { CaseRow } from "../local-cloud/samples/builders/quizzes";
import { CASES } from "../local-cloud/samples/catalog/cases";
import { ids, lessonId, moduleId, quizId } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { optionsOf } from "./support/choices";
import { test } from "./support/fixtures";
import { firstPageTexts, paintedPage } from "./support/pdf";
import { signInThroughForm } from "./support/signIn";
import { videoOf } from "./support/video";

const { flat, modular, interactive } = ids.course;
const student = accounts.empty;

const heading = (app: App, name: string) => app.page.getByRole("heading", { name, exact: true });

const enrolments = (cloud: CloudControls, userCourseCourseId: string, { email } = student) =>
  cloud.records("UserCourse", { userCourseUserId: email, userCourseCourseId });

const enrol = (cloud: CloudControls, userCourseCourseId: string, progress: object) =>
  cloud.putRecord("UserCourse", { userCourseUserId: student.email, userCourseCourseId, ...progress });

const lessonEntries = (...finished: boolean[]) =>
  finished.map((done, index) => ({ id: String(index), current_minute: "0", finished: done }));

/** Plays from a second for long enough that the player reports it, and so slowly that it stays there. */
async function watchAt(app: App, second: number) {
  const video = videoOf(app);
  await video.ready();
  await expect(app.field("Cargando")).toHaveCount(0);
  await video.element.evaluate((element: HTMLVideoElement) => void Object.assign(element, { playbackRate: 0.1 }));
  await video.playFrom(second);
  await expect.poll(video.position).toBeGreaterThan(second + 0.15);
  await video.element.evaluate((element: HTMLVideoElement) => element.pause());
}

/** Opens it with its video stilled, so that no timed question comes between. */
async function openInteractiveLesson(app: App) {
  await app.page.setViewportSize({ width: 844, height: 390 });
  await app.page.addInitScript(`addEventListener("play", ({ target }) => { target.playbackRate = 0; }, true)`);
  await app.open(`/course/${interactive}/lesson`, { as: student });
}

/** Answers every question, the first `mistakes` of them wrongly, and finishes. */
async function takeQuiz(app: App, questions: CaseRow[], mistakes = 0) {
  const { right, wrong } = optionsOf(questions);
  for (const index of questions.keys()) {
    await expect(app.text(`Pregunta ${index + 1} / ${questions.length}`)).toBeVisible();
    const option = app.page.getByRole("radio", { name: index < mistakes ? wrong : right });
    await option.first().click();
    await app.button(index < questions.length - 1 ? "Siguiente Pregunta" : "Terminar Evaluación").click();
  }
}

async function certificateTexts(app: App): Promise<string> {
  await expect(paintedPage(app, 1)).toBeVisible();
  const download = app.page.waitForEvent("download");
  await app.button("Descargar certificado").click();
  return (await firstPageTexts(await (await download).path())).join("\n");
}

test.describe("enrolment", () => {
  test("a guest signs in and is enrolled once; one who was enrolled just goes on", async ({ app, cloud }) => {
    for (const [account, label, lesson] of [
      [student, "Iniciar curso gratis", "01. El trazo normal"],
      [accounts.otherArea, "Continuar Lección", "03. Isquemia e infarto"],
    ] as const) {
      await app.open(`/course/${flat}`, {});
      await app.button("Iniciar curso gratis").click();
      await signInThroughForm(app, account);
      await app.expectPath(`/course/${flat}`);
      await app.button(label).click();
      await expect(heading(app, lesson)).toBeVisible();
      expect(await enrolments(cloud, flat, account)).toHaveLength(1);
    }
    await expect.poll(videoOf(app).position, "the entry is found past a removed lesson's").toBe(6.5);
  });

  test("a failed read of the enrolment never leads to a second one", async ({ app, cloud }) => {
    const outage = await cloud.fail("userCourseByUserAndCourse");
    await app.open(`/course/${flat}`, { as: accounts.otherArea });
    await app.button("Iniciar curso gratis").click();
    await expect.poll(() => cloud.requests("userCourseByUserAndCourse")).toHaveLength(2);
    await outage.lift();

    await app.button(/^Frecuencia, ritmo y eje/).click();
    await expect(heading(app, "02. Frecuencia, ritmo y eje")).toBeVisible();
    await expect(app.button(/terminada$/)).toHaveCount(2);
    expect(await cloud.requests("createUserCourse")).toEqual([]);
  });

  test("the page shows while its visit is being counted, and only its controls wait", async ({ app, cloud }) => {
    const counting = await cloud.hold("viewedProductByUser");
    await app.open(`/course/${flat}`, { as: accounts.otherArea });
    await expect(app.button("Continuar Lección")).toBeDisabled();
    await counting.lift();
    await expect(app.button("Continuar Lección")).toBeEnabled();

    await app.button("Reproducir video").click();
    await expect.poll(videoOf(app).position, "the trailer plays from its poster").toBeGreaterThan(0);
  });

  test("links give no way round the sign-in, the lessons or a failure", async ({ app, cloud }) => {
    await app.open(`/course/${flat}/lesson?lessonIndex=1`);
    await app.expectPath("/profile-home");

    const lesson = JSON.stringify({ position: 1, module: { position: 1 } });
    await app.open(`/course/${modular}?${new URLSearchParams({ lesson })}`);
    await signInThroughForm(app, student);
    await expect(heading(app, "02. Paro cardiaco")).toBeVisible();
    await app.button("Volver").click();
    await expect(app.button("Iniciar curso gratis")).toBeVisible();

    await enrol(cloud, flat, { lessons: lessonEntries(true) });
    for (const [course, screen] of [
      [flat, "quiz"],
      [modular, "certificate"],
    ]) {
      await app.open(`/course/${course}/${screen}`);
      await app.expectPath(`/course/${course}`);
    }

    await app.open("/course/no-existe");
    await expect(app.text("No se pudo cargar el curso.")).toBeVisible();
    await app.button("Volver").click();
    await app.expectPath("/");
  });
});

test.describe("lessons", () => {
  test("each is saved on leaving, and resumed after a restart", async ({ app, cloud, page }) => {
    const saved = async () => (await enrolments(cloud, flat))[0];
    await app.open(`/course/${flat}`, { as: student });
    await app.button("Iniciar curso gratis").click();
    await expect(app.button("2 comentarios")).toBeVisible();
    await app.button("Descargar e-book").click();
    await expect.poll(() => String(app.events("open-link")[0]?.url)).toContain("manual-de-guardia.pdf");
    await page.bringToFront();

    await watchAt(app, 14.5);
    await app.button("Siguiente Lección").click();
    await expect(heading(app, "02. Frecuencia, ritmo y eje")).toBeVisible();
    await expect(app.button("Descargar e-book")).toHaveCount(0);
    await watchAt(app, 5);
    await page.goBack();
    const second = { finished: false, current_minute: expect.stringMatching(/^5\./) };
    await expect.poll(saved).toMatchObject({ current_lesson: "1", lessons: [{ finished: true }, second, {}, {}, {}] });

    await app.reload();
    await expect(app.button(/terminada$/)).toHaveAccessibleName(/^El trazo normal/);
    await cloud.clearRequests();
    await app.button("Continuar Lección").click();
    await expect(heading(app, "02. Frecuencia, ritmo y eje")).toBeVisible();
    await expect.poll(videoOf(app).position).toBeCloseTo(5, 0);

    // Closed without playing.
    await app.button("Volver").click();
    await expect(app.button("Continuar Lección")).toBeVisible();
    expect(await cloud.requests("updateUserCourse")).toEqual([]);
    expect(await saved()).toMatchObject({ lessons: [{}, second, {}, {}, {}] });

    // While the enrolment cannot be read, the page shows the first one.
    const outage = await cloud.fail("userCourseByUserAndCourse");
    await app.open(`/course/${flat}/lesson`);
    await expect(heading(app, "01. El trazo normal")).toBeVisible();
    await outage.lift();
    await app.button("Volver").click();
    await app.button("Iniciar curso gratis").click();
    await expect(heading(app, "02. Frecuencia, ritmo y eje")).toBeVisible();
  });

  test("a lesson watched after the last one has ended is saved too", async ({ app, cloud }) => {
    await enrol(cloud, flat, { current_lesson: "4", lessons: lessonEntries(true, true, true, false, false) });
    await app.open(`/course/${flat}/lesson`, { as: student });
    await videoOf(app).playFrom(15);
    const viewed = () => cloud.records("ViewedProduct", { userId: student.email, productID: flat });
    await expect.poll(viewed).toMatchObject([{ finished: true }]);

    await app.button(/^Taquiarritmias y bloqueos/).click();
    await expect(heading(app, "04. Taquiarritmias y bloqueos")).toBeVisible();
    await watchAt(app, 3);
    await app.button("Volver").click();
    await expect(app.button("Tomar Evaluación")).toBeVisible();
    const lessons = [{}, {}, {}, { current_minute: expect.stringMatching(/^3\./) }, { finished: true }];
    await expect.poll(() => enrolments(cloud, flat)).toMatchObject([{ current_lesson: "3", lessons }]);
  });

  test("a lesson finished without network is stored after the app was put away and ended", async ({ app, cloud }) => {
    await enrol(cloud, flat, { lessons: lessonEntries(false, false, false, false, false) });
    await app.open(`/course/${flat}/lesson`, { as: student });
    await watchAt(app, 14.5);
    await app.setOffline(true);
    await app.end();
    await app.setOffline(false);
    expect(await enrolments(cloud, flat)).toMatchObject([{ lessons: [{ finished: false }, {}, {}, {}, {}] }]);

    await app.open("/");
    const first = { finished: true, current_minute: expect.stringMatching(/^14\./) };
    await expect.poll(() => enrolments(cloud, flat)).toMatchObject([{ lessons: [first, {}, {}, {}, {}] }]);

    // The next one is where the student goes on, though it has not been played yet.
    await app.open(`/course/${flat}/lesson`);
    await app.button("Siguiente Lección").click();
    await expect(heading(app, "02. Frecuencia, ritmo y eje")).toBeVisible();
    await app.end();
    await app.open("/");
    await expect.poll(() => enrolments(cloud, flat)).toMatchObject([{ current_lesson: "1" }]);
  });

  test("a lesson left open does not take the student back from where another device has gone on", async ({
    app,
    cloud,
    page,
  }) => {
    await enrol(cloud, flat, { lessons: lessonEntries(false, false, false, false, false) });
    const saved = async () => (await enrolments(cloud, flat))[0];
    async function finishElsewhere(count: number) {
      const lessons = lessonEntries(...Array.from({ length: 5 }, (_, index) => index < count));
      const progress = { current_lesson: String(count), lessons };
      await app.whileAway(async () => {
        await cloud.updateRecord("UserCourse", String((await saved())?.id), progress);
        await page.clock.setSystemTime(Date.now() + count * 60_000);
      });
      await app.button("Volver").click();
      await expect(app.button(/terminada$/)).toHaveCount(count);
      await app.button("Continuar Lección").click();
    }

    await app.open(`/course/${flat}`, { as: student });
    await app.button("Continuar Lección").click();
    await watchAt(app, 3);
    const first = { current_minute: expect.stringMatching(/^3\./) };
    await expect.poll(saved, "a paused lesson is saved").toMatchObject({ lessons: [first, {}, {}, {}, {}] });
    await finishElsewhere(1);
    await expect(heading(app, "02. Frecuencia, ritmo y eje")).toBeVisible();
    // This one is not played at all.
    await finishElsewhere(2);
    await expect(heading(app, "03. Isquemia e infarto")).toBeVisible();
    // Nor is the next one, which the page has gone on to.
    await app.button("Siguiente Lección").click();
    await expect.poll(saved).toMatchObject({ current_lesson: "3" });
    await finishElsewhere(4);
    await expect(heading(app, "05. Electrolitos y fármacos")).toBeVisible();
  });

  test("a lesson that was watched and paused before enrolling counts once the student has enrolled", async ({
    app,
    cloud,
    page,
  }) => {
    await app.open(`/course/${flat}?${new URLSearchParams({ lesson: JSON.stringify({ position: 0 }) })}`, {
      as: student,
    });
    await watchAt(app, 14.5);
    // Long enough for the page to have taken the pause for one.
    await page.waitForTimeout(11_000);
    await app.whileAway(async () => undefined);
    await app.button(/^Isquemia e infarto/).click();
    const first = { finished: true, current_minute: expect.stringMatching(/^14\./) };
    await expect.poll(() => enrolments(cloud, flat)).toMatchObject([{ lessons: [first, {}, {}, {}, {}] }]);
  });

  test("a lesson without a video is finished by going on, and a finished one can be watched again", async ({
    app,
    cloud,
  }) => {
    const first = moduleId(modular, 1);
    await cloud.updateRecord("Lesson", lessonId(first, 1), { videoID: null });
    const [unseen, seen] = lessonEntries(false, true);
    const lessons = [unseen, { ...seen, current_minute: "15.9" }];
    await enrol(cloud, modular, { modules: [{ id: "0", moduleId: first, lessons }] });
    await app.open(`/course/${modular}`, { as: student });
    await app.button("Continuar Lección").click();
    // Its second half lands on whatever the next lesson's page has there.
    await app.button("Siguiente Lección").dblclick();

    const video = videoOf(app);
    await video.ready();
    await expect(app.field("Cargando")).toHaveCount(0);
    expect(await video.position()).toBeLessThan(5);
    await app.button("Volver").click();
    await app.button(/^Módulo 01/).click();
    await expect(app.button(/terminada$/)).toHaveCount(2);
    await expect(app.button(/^Evaluación: /)).toBeEnabled();
  });

  test("downloaded lessons are known after a restart, and listed under their course", async ({ app, page }) => {
    const lesson = (module: number) => `/course/${modular}/lesson?moduleIndex=${module}`;
    for (const module of [0, 1]) {
      await app.open(lesson(module), { as: student });
      await app.button("Descargar").click();
      await expect(app.field("Descargado")).toBeVisible();
    }
    await app.open(lesson(0));
    await expect(app.field("Descargado")).toBeVisible();

    await app.open("/downloads");
    await expect(app.text("2 lecciones descargadas")).toBeVisible();
    await app.button("El paciente crítico").click();
    await app.button("Eliminar Valoración de la vía aérea").press("Enter");
    await expect(app.text("1 lección descargada")).toBeVisible();
    await app.button("Los cuatro tipos de choque").click();
    await expect(page).toHaveURL((url) => url.searchParams.get("itemId") === `curso/${modular}?leccion=1-0`);
    await videoOf(app).ready();
  });

  test("an interactive lesson keeps a flash card and an idea in its own note", async ({ app }) => {
    await openInteractiveLesson(app);
    await app.button("Flashcards").click();
    await app.button("Guardar en tus notas").first().click();
    await expect(app.toast("Flashcard guardada exitosamente en tus notas.")).toBeVisible();
    await app.button("Cerrar panel").click();

    await app.button("Notas").click();
    await app.field("Nueva idea principal").fill("Tiempo es cerebro");
    await app.field("Nueva idea principal").press("Enter");
    await expect(app.toast("¡Nota guardada!")).toBeVisible();
    await expect(app.toast("¡Nota guardada!")).toBeHidden();
    await app.button("F1_Img_1").click({ delay: 900 });
    await app.dialog("Eliminar").getByRole("button", { name: "OK" }).click();
    await expect(app.toast("¡Nota guardada!")).toBeVisible();

    await app.open(`/course/${interactive}/lesson`);
    await app.button("Notas").click();
    await expect(app.field("Notas / Apuntes")).toHaveValue(/La glucosa capilar/);
    await expect(app.field("Idea principal 2")).toHaveValue("Tiempo es cerebro");
    await expect(app.text("No hay imágenes guardadas")).toBeVisible();
    await app.button("Cerrar").click();

    await app.button("Información").click();
    await app.button(/^Leer la tomografía/).click();
    await expect
      .poll(() => app.analytics("screen_view"))
      .toContainEqual({ screen_name: `LessonScreen/${interactive}/1` });
    await app.button("Cerrar panel").click();
    await app.button("Notas").click();
    await expect(app.field("Título")).toHaveValue("Leer la tomografía");
    await expect(app.field("Notas / Apuntes")).toHaveValue("");
  });

  test("an interactive lesson's rails download, like, comment, help, share and list", async ({ app, cloud, page }) => {
    const productID = lessonId(interactive, 1);
    await cloud.putRecord("Playlist", {
      ...(await cloud.record("Playlist", ids.playlist.ofSecond)),
      id: "para-la-guardia",
      title: "Para la guardia",
      userId: student.email,
    });
    await openInteractiveLesson(app);
    await app.button("Descargar").click();
    await app.button(/^Me gusta/).click();

    await app.button("Comentarios").click();
    await app.field("Comentario").fill("¿Y si despertó con el déficit?");
    await app.button("Comentar").click();
    await expect(heading(app, "1 comentarios")).toBeVisible();
    expect(await cloud.records("Comment", { userId: student.email })).toMatchObject([
      { productID, productType: "Lesson" },
    ]);
    await app.button("Cerrar panel").click();

    await app.button("Ayuda").click();
    await expect(page.getByRole("switch")).toBeChecked();
    await app.button("Cerrar panel").click();
    // The rails were gone while the panels were open.
    await expect(app.button(/^Quitar me gusta/)).toBeVisible();
    await expect(app.field("Descargado")).toBeVisible();

    await app.button("Compartir o guardar").click();
    await app.button("Compartir").click();
    await expect.poll(() => JSON.stringify(app.events("share"))).toContain(`/curso/${interactive}`);
    await app.button("Menú de playlist").click();
    await app.button("Para la guardia").click();
    await expect
      .poll(() => cloud.records("PlaylistProduct", { playlistID: "para-la-guardia" }))
      .toMatchObject([{ productID, productType: "Lesson" }]);
  });
});

test.describe("certificates", () => {
  test("a second attempt passes the evaluation and earns the one certificate", async ({ app, cloud }) => {
    const certifications = () => cloud.records("Certification", { userID: student.email });
    await enrol(cloud, flat, { current_lesson: "4", lessons: lessonEntries(true, true, true, false, false) });
    await app.open(`/course/${flat}`, { as: student });
    await expect(app.button("CERTIFICADO")).toBeDisabled();
    await app.button("Continuar Lección").click();
    await app.button("Terminar curso").click();
    await app.button("Tomar Evaluación").click();
    await app.button("Comenzar Evaluación").click();

    await cloud.delayIndexes(1500);
    await cloud.fail("updateUserCourse", { match: 'userCourseCertificationId":', times: 1 });
    await takeQuiz(app, CASES.ecg, 2);
    await app.dialog("Error al intentar guardar sus resultados.").getByRole("button").click();
    await app.button("Terminar Evaluación").click();
    await expect(app.text("3 de 5 (60%)")).toBeVisible();
    const [failed] = await certifications();
    expect(failed).toMatchObject({ grade: "60", attempts: 1 });
    await cloud.updateRecord("Certification", String(failed?.id), { createdAt: "2020-02-02T12:00:00.000Z" });

    await app.button("Intentar de nuevo").click();
    await takeQuiz(app, CASES.ecg, 1);
    await expect(app.text("4 de 5 (80%)")).toBeVisible();
    // The editors empty the quiz before the pass is certified.
    for (const { id } of await cloud.records("QuizCase", { quizID: quizId(flat) })) {
      await cloud.deleteRecord("QuizCase", String(id));
    }
    await app.open(`/course/${flat}`);
    await app.button("Tomar Evaluación").click();
    await app.field("Nombre").fill("Dr. Tomás Arriaga");
    await app.field("Cédula profesional").fill("  ");
    await app.button("Generar Certificado").click();
    await expect(app.text("Campo requerido")).toBeVisible();
    await app.field("Cédula profesional").fill("7654321");
    await app.button("Generar Certificado").click();
    const texts = await certificateTexts(app);
    for (const text of ["Dr. Tomás Arriaga", "7654321", "80%"]) expect(texts).toContain(text);
    expect(texts, "the date is not that of the failed attempt").not.toContain("2020");
    expect(await certifications()).toMatchObject([{ grade: "80", attempts: 2 }]);

    // What was earned outlives the editors' next lessons.
    for (const id of ["nueva-1", "nueva-2"]) await cloud.putRecord("Lesson", { id, courseID: flat, position: 9 });
    await app.open(`/course/${flat}`);
    await app.button("Descargar Certificado").click();
    await expect(paintedPage(app, 1)).toBeVisible();
  });

  test("two failed attempts lock the evaluation for good", async ({ app }) => {
    await app.open("/course/curso-control-prenatal/quiz", { as: accounts.otherArea });
    await expect(app.text("Lo sentimos, para obtener el certificado solo tienes 2 intentos.")).toBeVisible();
    await expect(app.button("Intentar de nuevo")).toHaveCount(0);
  });

  test("a modular course is certified with the mean of its passed quizzes", async ({ app, cloud }) => {
    const entry = (index: number, finished: boolean, grade = "null") => ({
      id: String(index),
      grade,
      attempts: Number(grade !== "null"),
      finished,
      lessons: lessonEntries(true, finished),
    });
    await enrol(cloud, modular, { modules: [entry(0, true, "85"), entry(1, false), entry(2, true)] });
    // A module goes by its place in the list, whatever its position says.
    for (const position of [1, 2, 3]) await cloud.updateRecord("Module", moduleId(modular, position), { position });
    const quizRow = app.button("Evaluación: Circulación");

    await app.open(`/course/${modular}`, { as: student });
    await app.button("Módulo 02: Circulación").click();
    await expect(quizRow).toBeDisabled();
    await app.button(/^Paro cardiaco/).click();
    await watchAt(app, 14.5);
    await app.button("Volver").click();
    await quizRow.click();
    await app.button("Comenzar Evaluación").click();
    await takeQuiz(app, CASES.shock, 1);
    await app.button("Regresar al curso").click();

    await app.button("Obtener certificado").click();
    await expect(app.text("Obtén 80 o más en el quiz del curso")).toHaveCount(1);
    await expect(app.field("Nombre")).toHaveCount(0);
    await app.button("Volver").click();
    await quizRow.click();
    await app.button("Intentar de nuevo").click();
    await takeQuiz(app, CASES.shock);
    await expect(app.text("¡Felicidades, has completado este módulo con éxito!")).toBeVisible();
    await app.button("Regresar al curso").click();

    // A lesson's write sends the whole list again, and must carry the new grade.
    await app.button("Continuar Lección").click();
    await app.button("Siguiente Lección").click();
    await expect(heading(app, "01. El paciente en coma")).toBeVisible();
    await app.button("Volver").click();
    const graded = { grade: "100", attempts: 2, lessons: [{ lessonId: lessonId(moduleId(modular, 2), 1) }, {}] };
    await expect
      .poll(() => enrolments(cloud, modular))
      .toMatchObject([{ current_module: "2", modules: [{}, graded, {}] }]);

    await app.button("Obtener certificado").click();
    await cloud.fail("updateUserCourse", { times: 1 });
    await app.field("Nombre").fill("Tomas");
    await app.button("Generar Certificado").click();
    await expect(app.toast(/./)).toBeVisible();
    await app.field("Nombre").fill("Tomás Arriaga");
    await app.button("Generar Certificado").click();
    expect(await certificateTexts(app)).toContain("92.5%");
    expect(await cloud.records("Certification", { userID: student.email })).toMatchObject([
      { username: "Tomás Arriaga", grade: "92.5" },
    ]);
  });
});
