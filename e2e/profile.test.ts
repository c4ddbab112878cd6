import { expect } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import type { App } from "./support/App";
import { choose, toggleInterests } from "./support/choices";
import { test } from "./support/fixtures";

test.use({ contextOptions: { reducedMotion: "reduce" } });

const ABOUT = "Cuéntanos un poco sobre ti...";

const cardsOf = (app: App, title: string) => app.page.getByRole("region", { name: title }).getByRole("button");
const radio = (app: App, name: string) => app.page.getByRole("radio", { name, exact: true });

async function pickAvatar(app: App) {
  const chooser = app.page.waitForEvent("filechooser");
  await app.button("Cambiar foto de perfil").click();
  await (await chooser).setFiles("assets/images/icons/vorla.png");
}

test("the profile shows the user, what she watched and what is related to it", async ({ app, cloud }) => {
  await app.open("/profile-home", { as: accounts.complete });
  await expect(app.text("Hola, Mariana")).toBeVisible();
  await expect(app.text(/^Cédula profesional.*: 12057483$/)).toBeVisible();
  await expect(cardsOf(app, "Continuar aprendiendo:").first()).toHaveCSS("height", "300px");
  await expect(cardsOf(app, "Te podría interesar:").first()).toBeVisible();
  expect((await cloud.requests("recommendations")).length).toBeGreaterThan(1);

  await app.button("Mi Comunidad").click();
  await expect(app.toast("Próximamente...")).toBeVisible();
  expect(app.analytics("Perfil")).toEqual([{ name: "Perfil", screen: "Click Boton Menu", purpose: "Mi Comunidad" }]);
  await app.button("Mis Playlists").click();
  await app.expectPath("/categories/filter");
  await app.tab("Explorar").click();
  await expect(app.button("Calculadoras")).toBeVisible();
});

test("without any progress to go by, the most liked items are suggested", async ({ app, cloud }) => {
  await app.open("/profile-home", { as: accounts.empty });
  await expect(cardsOf(app, "Te podría interesar:").first()).toBeVisible();
  await expect(app.text("Aquí encontrarás tus contenidos recién vistos.")).toHaveCount(1);

  await cloud.fail("viewedProductsByUserAndUpdatedAt");
  await app.reload();
  await expect(app.text(/^Hubo un error al obtener los datos/)).toBeVisible();
  await expect(cardsOf(app, "Te podría interesar:").first()).toBeVisible();
});

test("a new avatar and the edited profile are there after a reload", async ({ app, cloud, page }) => {
  const { email } = accounts.empty;
  const avatar = app.button("Cambiar foto de perfil").locator("img");
  await app.open("/profile-home", { as: accounts.empty });
  const failure = await cloud.fail("s3.put", { status: 403 });
  await pickAvatar(app);
  await expect(app.toast("Error al subir la foto de perfi,")).toBeVisible();
  await expect(avatar).toHaveCount(0);
  await failure.lift();
  await pickAvatar(app);
  await expect(avatar).toBeVisible();

  await app.button("Editar Perfil").click();
  await expect(app.button("Guardar cambios")).toBeDisabled();
  await toggleInterests(app, ["Neurología"]);
  await expect(app.text("Tienes cambios sin guardar")).toBeVisible();
  await choose(app, "Especialidad", "Otro");
  await app.button("Guardar cambios").click();
  await expect(app.text("Campo requerido")).toBeInViewport();
  await page.getByRole("textbox", { name: "Especialidad" }).fill("Salud-digital");
  await app.button("Cerrar").click();
  await app.dialog("Cambios sin guardar").getByRole("button", { name: "Seguir editando" }).click();
  await app.button("Guardar cambios").click();
  await app.expectPath("/profile-home");
  await expect(app.text("Especialidad: Otro-Salud-digital")).toBeVisible();

  await app.reload();
  await expect(app.text("Especialidad: Otro-Salud-digital")).toBeVisible();
  await expect(app.text("Interés: Neurología")).toBeVisible();
  await expect(avatar).toHaveAttribute("src", /\/cloud\/images\//);
  await expect(avatar).toHaveJSProperty("naturalWidth", 1024);
  expect(await cloud.record("User", email)).toMatchObject({
    photo: { key: expect.stringMatching(/^users\/[\w-]+\/profile\/avatar_\d+\.webp$/) },
  });
});

test("the editor keeps its edits through a failed save and a reload of the profile", async ({ app, cloud }) => {
  const { email } = accounts.complete;
  await app.open("/profile-home", { as: accounts.complete });
  await app.button("Editar Perfil").click();
  await app.field(ABOUT).fill("Jefa de residentes.");
  await toggleInterests(app, ["Urgencias"]);
  await cloud.fail("updateUser", { times: 1 });
  await app.button("Guardar cambios").click();
  await app.dialog("Error al cargar los datos").getByRole("button").click();
  expect(await cloud.requests("deleteUserTag")).toEqual([]);

  await cloud.updateRecord("User", email, { about: "Escrito en otro teléfono." });
  await app.setOffline(true);
  await expect(app.page.getByText("No estás conectado a Ozmi").first()).toBeAttached();
  await app.setOffline(false);
  await expect(app.page.getByText("Escrito en otro teléfono.")).toBeAttached();
  await expect(app.field(ABOUT)).toHaveValue("Jefa de residentes.");

  await app.button("Guardar cambios").click();
  await app.expectPath("/profile-home");
  expect(await cloud.record("User", email)).toMatchObject({ about: "Jefa de residentes." });
  expect(await cloud.records("UserTag", { userID: email })).toHaveLength(2);

  await app.button("Editar Perfil").click();
  await app.button("Cerrar").click();
  await app.expectPath("/profile-home");
});

test("a profile that could not be read says so, and nothing edits it until it is read", async ({ app, cloud }) => {
  const unread = app.text("No pudimos cargar tu perfil.");
  const outage = await cloud.fail("getUser");
  const fullOutage = await cloud.fail("GetUser");
  await app.open("/profile-home", { as: accounts.complete });
  await expect(unread).toBeVisible();
  await app.tab("AI").click();
  await expect(unread).toBeVisible();
  await app.tab("Inicio").click();
  await expect(app.button("Abrir mis cuadernos")).toBeVisible();
  await app.tab("Perfil").click();
  // The app tries again by itself, too, so the button may be gone once it can.
  await app.button("Reintentar").click();
  await fullOutage.lift();
  await expect(app.button("Cerrar Sesión")).toBeAttached();
  await expect(app.button("Editar Perfil")).toBeHidden();

  for (const path of ["/wizard", "/house-picker", "/list-options?itemId=gender", "/profile-edit"]) {
    await app.open(path);
    await expect(unread).toBeVisible();
  }
  await app.button("Reintentar").click();
  await outage.lift();
  await expect(app.field("Institución actual")).not.toHaveValue("");
});

test("the settings: reminder, icon, suggestion, legal page and sign-out", async ({ app, cloud }) => {
  await app.open("/profile-home", { as: accounts.complete });
  await app.button("Hora del reto diario (08:00)").click();
  await app.dialog("Hora del reto diario").locator("input").fill("21:30");
  await app.button("Aceptar").click();
  await expect(app.button("Hora del reto diario (21:30)")).toBeVisible();

  await app.button("🎨 Ícono de la app").click();
  await expect(radio(app, "Clásico")).toBeChecked();
  await radio(app, "Clásico").click();
  await radio(app, "Vorla").click();
  await expect(radio(app, "Vorla")).toBeChecked();
  await expect.poll(() => app.events("app-icon")).toEqual([{ name: "vorla" }]);
  await app.button("Cerrar").click();

  await app.button("💡 Sugerir una función").click();
  await app.field("Tu sugerencia").fill("  ");
  await app.button("Proponer mi idea").click();
  await expect(app.toast("Escribe tu sugerencia primero.")).toBeVisible();
  await radio(app, "Mejora").click();
  await app.field("Tu sugerencia").fill(" Casos de ECG ");
  await cloud.fail("/feedback", { status: 500, times: 1 });
  await app.button("Proponer mi idea").click();
  await expect(app.toast("No pudimos enviar tu sugerencia.")).toBeVisible();
  await app.button("Proponer mi idea").click();
  await expect(app.toast("¡Gracias! Recibimos tu sugerencia.")).toBeVisible();
  expect((await cloud.requests("/feedback")).at(-1)?.body).toMatchObject({
    message: "Casos de ECG",
    type: "Mejora",
    userEmail: accounts.complete.email,
    device: expect.stringContaining("(web "),
  });

  await app.button("Términos y condiciones").click();
  await expect
    .poll(() => app.events("open-link"))
    .toEqual([{ url: expect.stringContaining("/site/terminos-y-condiciones"), where: "in-app" }]);
  await app.button("Cerrar Sesión").click();
  await expect(app.field("Correo electrónico")).toBeVisible();
});

test("a review is thanked for only once it is stored, and is stored once", async ({ app, cloud }) => {
  const { email } = accounts.empty;
  await app.open("/general-review?context=Talk", { as: accounts.empty });
  await app.field("Deja un comentario...").fill("Muy clara");
  await app.button("Enviar").click();
  await expect(app.toast("Por favor, selecciona una puntuación.")).toBeVisible();
  await radio(app, "Buena").click();
  await cloud.fail("createUserReview", { times: 1 });
  await app.button("Enviar").click();
  await expect(app.toast("No pudimos enviar tu reseña.")).toBeVisible();

  const held = await cloud.hold("createUserReview");
  await app.button("Enviar").dblclick();
  await Promise.all([expect(app.toast("¡Muchas gracias por tus comentarios!")).toBeVisible(), held.lift()]);
  await app.expectPath("/");
  expect(await cloud.records("UserReview", { userID: email })).toMatchObject([
    { rating: 3, content: "Muy clara", platform: "movil", productType: "Talk" },
  ]);
});
