/*
 * Drives the diploma screens in a real browser, from the landing page through the application
 * form, document upload and class calendar. The tests act through `app` and use `cloud` to make
 * backend calls fail or to read what was stored, so most flows are checked both on screen and in
 * the records. An application moves through the statuses applied, documents, pending and joined,
 * and the sample applicants let a test start partway along. A fault has to be set before the press
 * that should meet it, and text on the new screen is awaited before anything is read back.
 */
import { readFile } from "node:fs/promises";
import { expect } from "@playwright/test";
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts, applicants } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { signInThroughForm } from "./support/signIn";

const { featured, open, activeClass } = ids.diploma;
const detail = (id: string) => `/diploma/${id}/detail`;
const CLOCK = "Ver el estado de mi solicitud";

// The sign-in form's waves are slow to draw without a graphics card.
test.use({ contextOptions: { reducedMotion: "reduce" } });

/**
 * The exact match keeps a longer heading that merely contains the name from counting.
 */
const heading = (app: App, name: string) => app.page.getByRole("heading", { name, exact: true });
/**
 * The click waits for a dialog with this title, so dismissing it also proves that it appeared.
 */
const dismiss = (app: App, title: string) => app.dialog(title).getByRole("button", { name: "OK" }).click();
/**
 * Needs only an email, so the sample accounts and the newcomer made up in the first test both fit.
 */
const recordsOf = (cloud: CloudControls, { email }: { email: string }, productID: string = featured) =>
  cloud.records("ViewedProduct", { userId: email, productID });

/**
 * The wait for the file chooser starts before the press, because an event fired earlier would be
 * missed. The bytes are the same PNG for every pick; only the name and type given here tell a
 * document from an image.
 */
async function pick(app: App, button: string, name: string, mimeType: string) {
  const chooser = app.page.waitForEvent("filechooser");
  await app.button(button).click();
  await (await chooser).setFiles({ name, mimeType, buffer: await readFile("assets/images/favicon.png") });
}

test("a guest creates an account on the application form and ends up under review", async ({ app, cloud, page }) => {
  const newcomer = { email: "majo@ozmi.example", password: "dos palabras 9" };
  await app.open("/categories");
  await app.scrollTo(app.button("Diplomados"));
  // The fault has no `times`, so it lasts until it is lifted and the error text cannot be
  // overtaken by a later success.
  const outage = await cloud.fail("productByTypeAndStatus", { match: '"Master"' });
  await app.button("Diplomados").click();
  await expect(app.text("No se pudieron cargar los diplomados.")).toBeVisible();
  await outage.lift();
  await app.button("Reintentar").click();
  await expect(app.text("2 Modules - 4 Lessons")).toBeVisible();
  // The featured program keeps all its lessons in lectures.
  await expect(app.text("2 Modules - 13 Lessons")).toBeVisible();
  // A count of zero also holds on an empty page, so this comes after both programs have been seen.
  await expect(app.button("Diplomado en Neurociencias Clínicas")).toHaveCount(0);
  await app.button("Diplomado en Cirugía Laparoscópica").click();
  await app.button("Aplicar").click();

  await app.field("Correo").fill(newcomer.email);
  await app.field("Contraseña").fill(newcomer.password);
  // Only the beginning of the password, so the two fields differ until the full one is filled in
  // below.
  await app.field("Confirmar Contraseña").fill("dos palabras");
  await page.keyboard.press("Enter");
  // The form moves the focus on a timer, so a key sent at once could still land in the password.
  await expect(app.field("Nombre")).toBeFocused();
  await page.keyboard.type("María José");
  await expect(app.field("Nombre")).toHaveValue("María José");
  await app.field("Apellido").fill("García López");
  await app.field("Celular (opcional)").fill("5512345678");
  await expect(app.text("Las contraseñas no coinciden")).toBeVisible();
  await expect(app.button("Aplicar")).toBeDisabled();
  await app.field("Confirmar Contraseña").fill(newcomer.password);
  // With the passwords equal the button can be pressed, and the missing birth date is reported
  // only after the press.
  await app.button("Aplicar").click();
  await expect(app.text(/debes ser mayor de edad/)).toBeVisible();
  await app.button("Fecha de nacimiento").click();
  await app.dialog("Fecha de nacimiento").locator("input").fill("1990-03-05");
  await app.button("Aceptar").click();
  await app.button("Aplicar").click();

  await app.button("¿No recibiste el código? Reenviar").click();
  await dismiss(app, "Código enviado al correo");
  // One mail comes from signing up and one from the resend, whose dialog has been dismissed by
  // now.
  expect(await cloud.mailbox(newcomer.email)).toHaveLength(2);
  expect(JSON.stringify(await cloud.requests("SignUp"))).toContain("1990-03-05");
  // After a letter, a digit and one Backspace, the focus has to be in the first box and the code
  // still counts as incomplete.
  await app.field("Dígito 1").pressSequentially("x7");
  await page.keyboard.press("Backspace");
  await expect(app.field("Dígito 1")).toBeFocused();
  await expect(app.button("Confirmar")).toBeDisabled();
  // Filling also focuses the box, so the code typed next starts at the first digit.
  await app.field("Dígito 1").fill("");
  await page.keyboard.type((await cloud.lastCode(newcomer.email)) ?? "");
  await app.button("Confirmar").click();
  await expect(heading(app, "¡Aplicación Enviada!")).toBeVisible();

  await app.button("Regresar").click();
  await app.button(CLOCK).click();
  await expect(heading(app, "En revisión")).toBeVisible();
  // Matching against an array checks its length too, so exactly one record may exist.
  expect(await recordsOf(cloud, newcomer)).toMatchObject([{ status: "applied", classID: activeClass }]);
  expect(await cloud.record("User", newcomer.email)).toMatchObject({ phone: "5512345678" });
});

test("signing in from the form never overwrites an application that is further on", async ({ app, cloud, page }) => {
  await app.open(detail(featured));
  await app.button("Aplicar").click();
  await page.getByRole("link", { name: "inicia sesión" }).click();
  await signInThroughForm(app, applicants.documents);
  await app.expectPath(`/diploma/${featured}/application`);
  await app.button("Aplicar").click();
  // This button belongs to the later stage; had the press started the application over, the status
  // below would be "applied".
  await expect(app.button("Subir documentos")).toBeVisible();
  expect(await recordsOf(cloud, applicants.documents)).toMatchObject([{ status: "documents" }]);
});

test("a program without review enrols with one press, once the write has worked", async ({ app, cloud }) => {
  await app.open(detail(open), { as: accounts.empty });
  await expect(app.text("Certificación internacional")).toBeVisible();
  await expect(heading(app, "Tus profesores")).toHaveCount(0);
  await app.button("Aplicar").click();
  // Both screens have a button named "Aplicar", so the heading confirms that the next press lands
  // on the form.
  await expect(heading(app, "Aplicación")).toBeVisible();

  await cloud.fail("updateViewedProduct", { times: 1 });
  await app.button("Aplicar").click();
  await expect(app.toast("Error al procesar tu solicitud.")).toBeVisible();
  await app.button("Aplicar").click();
  await app.expectPath(detail(open));
  await expect(app.button("El abordaje ABCDE")).toBeEnabled();
  const records = await recordsOf(cloud, accounts.empty, open);
  // A missing classID and a null one both become null. The single pair also shows that the refused
  // first press left no second record.
  expect(records.map(({ status, classID }) => [status, classID ?? null])).toEqual([["joined", null]]);
});

test("nobody else sees how far the application of the phone's last user has got", async ({ app, page }) => {
  await app.open(detail(featured), { as: applicants.applied });
  await app.button(CLOCK).click();
  await expect(heading(app, "En revisión")).toBeVisible();
  // Opened on top of the diploma, so that going back after signing out returns to the screen the
  // applicant had used.
  await app.openOver("/profile-home");
  await app.button("Cerrar Sesión").click();
  await expect(app.field("Correo electrónico")).toBeVisible();
  await page.goBack();
  await expect(app.button("Aplicar")).toBeVisible();
});

test("an applicant sends the documents, and a failed send keeps them listed", async ({ app, cloud }) => {
  const applicant = applicants.documents;
  await app.open(detail(featured), { as: applicant });
  await app.button("Subir documentos").click();
  await expect(app.button("Enviar Archivos")).toBeDisabled();
  // Places count from 0, so the first file expects "1 de 5 archivos" and the fourth "4 de 5
  // archivos". The odd first name is there for the key check further down.
  for (const [place, name] of ["Título  de\\médico.pdf", "b.pdf", "c.pdf", "d.pdf"].entries()) {
    await pick(app, "Documento", name, "application/pdf");
    await expect(app.text(`${place + 1} de 5 archivos`)).toBeVisible();
  }
  await pick(app, "Imagen", "credencial.png", "image/png");
  await expect(app.text("Has alcanzado el máximo de 5 archivos.")).toBeVisible();
  await expect(app.button("Documento")).toHaveCount(0);
  // Three of the five files go, leaving one document and one image, the two that the failed send
  // must keep.
  for (const name of ["b.pdf", "c.pdf", "d.pdf"]) await app.button(`Quitar ${name}`).click();

  // Only the write to the record fails, so the files themselves may already be stored when the
  // error shows.
  await cloud.fail("updateViewedProduct", { times: 1 });
  await app.button("Enviar Archivos").click();
  await dismiss(app, "Upload Error");
  await expect(app.text("2 de 5 archivos")).toBeVisible();
  await app.button("Enviar Archivos").click();
  await expect(heading(app, "¡Archivos Enviados!")).toBeVisible();

  // Taking the last two keys in sorted order leaves aside objects that the first attempt may have
  // stored.
  const [documentKey = "", imageKey = ""] = (await cloud.objectKeys("public/uploads/")).sort().slice(-2);
  // The double space and the backslash each become one underscore while the accents stay: "Título
  // de\médico.pdf" ends up as "Título_de_médico.pdf". An image loses its own name altogether.
  expect(documentKey).toMatch(/^public\/uploads\/[^/]+\/\d+_Título_de_médico\.pdf\/[^/]+\/$/);
  expect(imageKey).toMatch(/^public\/uploads\/[^/]+\/\d+_Image-\d+\.jpg$/);
  expect(await cloud.object(documentKey)).toMatchObject({ contentType: "application/pdf" });
  expect(await cloud.object(imageKey)).toMatchObject({ contentType: "image/*" });
  // The record holds the document's key in full but the image's key without its "public/" prefix.
  expect(await recordsOf(cloud, applicant)).toMatchObject([
    { status: "pending", files: [{ key: documentKey }, { key: imageKey.replace("public/", "") }] },
  ]);

  await app.button("Volver").click();
  await app.button(CLOCK).click();
  await expect(heading(app, "Aprobación de documentos")).toBeVisible();

  const [record] = await recordsOf(cloud, applicant);
  // The approval is written straight to the backend, since the applicant's screens offer no step
  // for it.
  await cloud.updateRecord("ViewedProduct", String(record?.id), { status: "joined" });
  await app.button("Regresar").click();
  await expect(app.button(/^Próximo evento/)).toHaveCount(3);
  await expect(app.button(/^Hoy .* seleccionado/)).toBeVisible();

  // Once joined, the upload address leads back to the diploma.
  await app.open(`/diploma/${featured}/upload`);
  await app.expectPath(detail(featured));
});

test("the landing page recovers from a failed load, unfolds, and docks its button", async ({ app, cloud }) => {
  const fault = await cloud.fail("getProduct");
  await app.open(detail(featured));
  await expect(app.text("Error al obtener los datos del diplomado.")).toBeVisible();
  await fault.lift();
  await app.button("Volver a cargar").click();
  await expect(app.text("Un tutor a tu lado")).toBeVisible();

  // An element without a box yields NaN, which never passes the distance check below.
  const buttonTop = async () => (await app.button("Aplicar").boundingBox())?.y ?? Number.NaN;
  const floatingTop = await buttonTop();
  await expect(app.text("Urgencias abdominales")).toHaveCount(0);
  await app.button("Procedimientos esenciales").click();
  await expect(app.text("Urgencias abdominales")).toBeVisible();
  await expect(app.text("Equipo y acceso")).toBeVisible();
  // Unfolding a module lengthens the page, yet a floating button keeps its exact place in the
  // window.
  expect(await buttonTop()).toBe(floatingTop);

  await app.button("¿Necesito un simulador?").click();
  await expect(app.text(/^Basta una caja de práctica/)).toBeVisible();
  const faqTop = async () => (await heading(app, "Preguntas frecuentes").boundingBox())?.y ?? Number.NaN;
  // Once docked, the button sits above the questions: a button at 300 and a heading at 345 give
  // 45, which passes. Polling allows for the layout to settle.
  await expect.poll(async () => (await faqTop()) - (await buttonTop())).toBeGreaterThan(40);

  await app.button("Regresar").click();
  await app.expectPath("/diplomado-landing");
  await app.button("Volver").click();
  await expect(app.tab("Inicio")).toBeVisible();
});

test("a class event goes into the calendar, unless its dates are unusable", async ({ app, page }) => {
  const event = {
    title: "Tu primera práctica",
    type: "assignment",
    startDate: "2030-05-01",
    startTime: "09:00",
    endDate: "2030-05-04",
    endTime: "23:59",
    description: "Tres puntos",
  };
  // The whole event travels as JSON in the address, so it must be encoded.
  const sheet = (data: object) => `/calendar-event?eventData=${encodeURIComponent(JSON.stringify(data))}`;
  await app.open();
  await app.openOver(sheet(event));
  await expect(app.text("Tipo: Tarea")).toBeVisible();
  await expect(app.button("Ir a lección")).toBeDisabled();
  const download = page.waitForEvent("download");
  await app.button("Añadir al Calendario").click();
  await dismiss(app, "Éxito");
  // The times are taken as six hours behind UTC: 09:00 becomes 15:00Z, and 23:59 on 4 May becomes
  // 05:59 on 5 May.
  expect(await readFile(await (await download).path(), "utf8")).toContain(
    "DTSTART:20300501T150000Z\r\nDTEND:20300505T055900Z\r\nSUMMARY:Tu primera práctica",
  );

  await app.open();
  await app.openOver(sheet({ ...event, endDate: "pronto" }));
  await app.button("Añadir al Calendario").click();
  await expect(app.dialog("Error")).toContainText("No se pudo añadir el evento a tu calendario.");

  await app.open();
  // The parameter decodes to a lone opening brace, which is not valid JSON, and the sheet has to
  // show its empty state.
  await app.openOver("/calendar-event?eventData=%7B");
  await expect(app.text("Selecciona un evento para ver detalles")).toBeVisible();
});
