/*
 * Walks through the account screens in a browser: sign-up, code confirmation, the profile wizard,
 * sign-in, password changes and the ways back to the screen that asked for a sign-in. The tests
 * act through `app` and use `cloud` to read mailed codes and stored records, and to hold, fail or
 * count requests. An expired sign-in is staged in a fixed order: revoke the sessions, go offline,
 * come back online, then renew through the form. Requests are held or failed before the click that
 * sends them, since a later call would miss them.
 */
import { expect } from "@playwright/test";
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts, student } from "../local-cloud/samples/accounts";
import { diplomaLessons, ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { choose, toggleInterests } from "./support/choices";
import { test } from "./support/fixtures";
import { signInThroughForm } from "./support/signIn";

/**
 * The capitals in the address show whether the app stores it in lower case. The password has
 * spaces, so a leak is looked for by its middle word, which stays readable even where spaces are
 * encoded.
 */
const newcomer = { email: "Majo.Garcia@ozmi.example", password: "dos palabras 9" };
/**
 * Anchored at the start only, so whatever follows these words in the dialog's title does not
 * matter.
 */
const NOT_SAVED = /^No se pudo cambiar los datos/;

// The sign-in form's waves are slow to draw without a graphics card.
test.use({ contextOptions: { reducedMotion: "reduce" } });

/**
 * Without `exact`, a longer heading that merely contains the name would match too.
 */
const heading = (app: App, name: string) => app.page.getByRole("heading", { name, exact: true });
/**
 * The tests take this button as the sign that a user is signed in. The assertion retries, so it
 * also waits for the sign-in to finish.
 */
const expectSignedIn = (app: App) => expect(app.button("Clasificación")).toBeVisible();
/**
 * Looks for the button inside the dialog of that title, so the click waits for the expected
 * message and fails if another one is shown.
 */
const dismiss = (app: App, title: string | RegExp) => app.dialog(title).getByRole("button", { name: "OK" }).click();

/**
 * Asks under the lower-case address, so callers can pass `newcomer.email` just as it was typed
 * into the form.
 */
async function mailedCode(cloud: CloudControls, email: string): Promise<string> {
  return (await cloud.lastCode(email.toLowerCase())) ?? "";
}

/**
 * Takes the date as year-month-day, the form in which a browser's date input accepts a filled
 * value, whatever way the app displays it later.
 */
async function pickBirthDate(app: App, date: string) {
  await app.button("Fecha de nacimiento").click();
  await app.dialog("Fecha de nacimiento").locator("input").fill(date);
  await app.button("Aceptar").click();
}

/**
 * Fills all but the e-mail address, which callers enter earlier or on another field. The spaces
 * around the first name are deliberate: the stored record is later compared with the trimmed
 * "María José". The checkbox is found by role alone, so a second one on the form would make this
 * locator ambiguous and fail the click.
 */
async function fillNewUser(app: App) {
  await app.field("Contraseña").fill(newcomer.password);
  await app.field("Nombre").fill(" María José ");
  await app.field("Apellidos").fill("García López");
  await pickBirthDate(app, "1990-01-31");
  await app.page.getByRole("checkbox").click();
}

/**
 * `fill` replaces what the field holds, so this can be called again right after a refused code.
 */
async function confirm(app: App, code: string) {
  await app.field("Código de verificación").fill(code);
  await app.button("Ingresar").click();
}

// The app is opened as on a first launch, and the reload at the end stands for the second one,
// where the home tab must come up without the tutorial.
test("the tutorial follows the swipes, and shows only on the first launch", async ({ app, page }) => {
  await app.open("/", { firstLaunch: true });
  await expect(app.button("Omitir")).toBeVisible();
  // A swipe that a busy machine slows down springs back, so their number is left open.
  await expect(async () => {
    // Drags 300 points to the left in ten moves, so that the gesture sees a path and not one jump.
    await page.mouse.move(340, 560);
    await page.mouse.down();
    await page.mouse.move(40, 560, { steps: 10 });
    await page.mouse.up();
    // The short limit ends a swipe that sprang back after half a second, and the enclosing block
    // then swipes again at once.
    await expect(heading(app, "Artículos científicos")).toBeVisible({ timeout: 500 });
  }).toPass({ intervals: [0] });
  await expect(page.getByRole("img", { name: "Página 4 de 4" })).toBeVisible();
  await app.button("Continuar").click();
  await expect(app.tab("Inicio")).toBeVisible();
  await app.reload();
  await expect(app.tab("Inicio")).toBeVisible();
  await app.expectPath("/");
});

// Follows one account from the first button to its stored record, with a refused attempt at each
// stage: an invalid form, a wrong code and a missing licence number.
test("a newcomer signs up, confirms the code and completes the wizard", async ({ app, cloud, page }) => {
  const addresses: string[] = [];
  // Registered before the app opens, so that the first address is collected too. The list is
  // searched for the password at the end.
  page.on("framenavigated", (frame) => addresses.push(frame.url()));
  await app.open("/");
  await app.button(/Crear cuenta gratis/).click();
  await app.field("Correo electrónico").fill(` ${newcomer.email} `);
  await app.button("Continuar").click();
  await app.button("Regístrate").click();

  // "corta" has 5 characters, under the minimum of 8, and the name is nothing but spaces, so the
  // form must refuse both.
  await app.field("Contraseña").fill("corta");
  await app.field("Nombre").fill("  ");
  await app.button("Crear cuenta").click();
  await expect(app.text("La contraseña debe tener al menos 8 caracteres")).toBeVisible();
  await expect(app.text("Debes ser mayor de edad para crear una cuenta")).toBeVisible();
  await expect(app.text("Campo requerido")).toHaveCount(3);

  await fillNewUser(app);
  await expect(app.text("01/31/1990")).toBeVisible();
  // Holding the request keeps the first click's sign-up unanswered while the second click lands.
  // If the button were not guarded, two requests would be counted below.
  const held = await cloud.hold("SignUp");
  await app.button("Crear cuenta").dblclick();
  await held.lift();
  await confirm(app, "000");
  await expect(app.toast("Código inválido")).toBeVisible();
  await confirm(app, await mailedCode(cloud, newcomer.email));

  await choose(app, "Especialidad", "Anestesiología");
  await choose(app, "Grado académico", "Residente");
  // The licence number is still empty, which accounts for the one required-field message; once it
  // is filled, the same button goes on.
  await app.button("Siguiente").click();
  await expect(app.text("Campo requerido")).toHaveCount(1);
  await app.field(/^Cédula profesional/).fill("7654321");
  await app.button("Siguiente").click();
  await app.field("Institución actual").fill("Hospital General");
  await choose(app, "Género", "Femenino");
  await choose(app, "País", "Argentina");
  await app.button("Siguiente").click();
  await toggleInterests(app, ["Cardiología"]);
  await app.button("Terminar").click();
  await app.expectPath("/");
  await expectSignedIn(app);

  // The record is looked up by the trimmed, lower-case address, although the form was given
  // capitals and surrounding spaces.
  const mail = newcomer.email.toLowerCase();
  expect(await cloud.record("User", mail)).toMatchObject({
    first_name: "María José",
    last_name: "García López",
    study_area: "Anestesiología",
    academic_grade: "Residente",
    professionalLicense: "7654321",
    institute: "Hospital General",
    gender: "Femenino",
    country: "Argentina",
  });
  // One interest was ticked in the wizard, so exactly one tag belongs to the user.
  expect(await cloud.records("UserTag", { userID: mail })).toHaveLength(1);
  const signUps = await cloud.requests("SignUp");
  expect(signUps).toHaveLength(1);
  // The form displayed 01/31/1990, but the request must carry the date as 1990-01-31.
  expect(JSON.stringify(signUps)).toContain("1990-01-31");
  // No part of the password may turn up in an address or an analytics event. Both lists are joined
  // into one text, so it is found at any depth.
  expect(JSON.stringify([addresses, app.events("analytics")])).not.toContain("palabras");
});

// Each row gives a name for the test's title, the control that starts the sign-up and the path
// where Back must land. The control is a function because `app` exists only once a test runs.
for (const [start, entry, landing] of [
  ["the home feed", (app: App) => app.button(/Crear cuenta gratis/), "/"],
  ["the profile tab", (app: App) => app.tab("Perfil"), "/profile-home"],
] as const) {
  test(`after a sign-up from ${start}, Back on the code screen leads there, and the form starts over`, async ({
    app,
  }) => {
    await app.open("/");
    await entry(app).click();
    await app.field("Correo electrónico").fill(newcomer.email);
    await app.button("Continuar").click();
    await app.button("Regístrate").click();
    await fillNewUser(app);
    await app.button("Crear cuenta").click();
    // Back must pass over the completed sign-up form and lead to where the user came from; the
    // profile tab then shows the e-mail step again.
    await app.button("Volver").click();
    await app.expectPath(landing);
    await app.tab("Perfil").click();
    await expect(app.field("Correo electrónico")).toBeVisible();
  });
}

// Uses two accounts on one form: the first for the refused password, the second for a correct
// password on an account that still needs its code.
test("a wrong password is refused, and an unconfirmed account gets in with a new code", async ({ app, cloud }) => {
  const { email, password } = accounts.unconfirmed;
  await app.open("/");
  await app.tab("Perfil").click();
  await signInThroughForm(app, { email: accounts.complete.email, password: "abc" });
  await expect(app.toast("Contraseña incorrecta")).toBeVisible();
  expect(app.events("haptic")).toContainEqual({ kind: "error" });

  // Returns to the e-mail step, without which the form would still belong to the first account.
  await app.button("Cambiar").click();
  await signInThroughForm(app, { email, password });
  await dismiss(app, "Código enviado al correo");
  await confirm(app, await mailedCode(cloud, email));

  // Her profile is empty, so the wizard opens: once, and not again when she backs out of it.
  await expect(heading(app, "Datos académicos")).toBeVisible();
  await app.button("Volver").click();
  await expectSignedIn(app);
  await app.expectPath("/profile-home");
});

// The first sign-in was asked for by the home feed and must return there. The second starts on the
// profile tab itself, so the greeting must appear in place, and the earlier request must not be
// followed again.
test("a sign-in leads back to the screen that asked for it, and a later one stays put", async ({ app }) => {
  await app.open("/");
  await app.button(/Crear cuenta gratis/).click();
  await signInThroughForm(app, accounts.complete);
  await expectSignedIn(app);
  await app.expectPath("/");

  await app.tab("Perfil").click();
  await app.button("Cerrar Sesión").click();
  await signInThroughForm(app, accounts.second);
  await expect(heading(app, "Hola, Diego")).toBeVisible();
});

test("a guest who signs in keeps what a calculator holds, and a sign-out empties it", async ({ app, page }) => {
  // A locator is looked up anew at each use, so this one serves before and after the visits to the
  // profile tab.
  const age = page.getByRole("switch", { name: "Edad 41 - 60 años" });
  await app.open("/categories/calculator-detail?calculatorId=caprini");
  await age.click();
  await app.tab("Perfil").click();
  await signInThroughForm(app, accounts.complete);
  await expectSignedIn(app);
  // The tab returns to the calculator left open there. The switch must still be on after the
  // sign-in, and off after the sign-out further down.
  await app.tab("Explorar").click();
  await expect(age).toBeChecked();

  await app.tab("Perfil").click();
  await app.button("Cerrar Sesión").click();
  await expect(app.field("Correo electrónico")).toBeVisible();
  await app.tab("Explorar").click();
  await expect(age).not.toBeChecked();
});

// The second number of each row is how many "next question" buttons must show: 1 when the same
// user returns to an answered case, 0 when another finds it unanswered. The order of the rows
// matters, because the sessions revoked in both rounds are those of the first account, which must
// still be signed in when the second round starts.
test("a quiz whose sign-in expires goes on for the same user, and starts afresh for another", async ({
  app,
  cloud,
}) => {
  await app.open(`/dx/${ids.quiz.fiveCases}`, { as: accounts.complete });
  await app.button("Apendicitis aguda").click();
  for (const [next, answered] of [
    [accounts.complete, 1],
    [accounts.second, 0],
  ] as const) {
    await cloud.revokeSessions(accounts.complete.email);
    // The app asks for the profile again once the network is back.
    await app.setOffline(true);
    await app.setOffline(false);
    await app.button("Ir a perfil").click();
    await signInThroughForm(app, next);
    await app.expectPath(`/dx/${ids.quiz.fiveCases}`);
    await expect(app.button(/^Apendicitis aguda/)).toBeVisible();
    await expect(app.button("Siguiente Pregunta")).toHaveCount(answered);
  }
});

// Runs the same story for a course's evaluation and a diploma's quiz. A renewed sign-in must keep
// the chosen answer, while a sign-out must close the evaluation.
test("an evaluation waits until its student has renewed an expired sign-in, and goes when they leave", async ({
  app,
  cloud,
  page,
}) => {
  const option = page.getByRole("radio").first();
  const course = `/course/${ids.course.flat}`;
  // Five finished lessons, with ids "0" to "4", are stored before the course opens, so that the
  // student has its lessons behind them when taking the evaluation.
  const lessons = Array.from({ length: 5 }, (_, id) => ({ id: String(id), finished: true }));
  await cloud.putRecord("UserCourse", {
    userCourseUserId: student.email,
    userCourseCourseId: ids.course.flat,
    lessons,
  });
  const diploma = `/diploma/${ids.diploma.featured}`;
  // Each row holds the address, the buttons that lead from there to the questions, and the path
  // expected after leaving. The quiz lesson opens on its questions, so it has no buttons to press.
  for (const [address, steps, left] of [
    [course, ["Tomar Evaluación", "Comenzar Evaluación"], course],
    [`${diploma}/lesson/${diplomaLessons.quiz}`, [], `${diploma}/detail`],
  ] as const) {
    await app.open(address, { as: student });
    for (const step of steps) await app.button(step).click();
    await option.click();
    await cloud.revokeSessions(student.email);
    await app.setOffline(true);
    await app.setOffline(false);
    await app.button("Ir a perfil").click();
    await signInThroughForm(app, student);
    // The answer picked before the expiry must still be checked, and the request to sign in must
    // be gone.
    await expect(option).toBeChecked();
    await expect(app.button("Ir a perfil")).toHaveCount(0);

    // Opens the profile on top of the evaluation, so that going back would return to it. After the
    // sign-out, Back must land on the course or the diploma's detail instead.
    await app.openOver("/profile-home");
    await app.button("Cerrar Sesión").click();
    await expect(app.field("Correo electrónico")).toBeVisible();
    await page.goBack();
    await app.expectPath(left);
  }
});

// Each row names the screen, the button that opens the editor, the field to type in and the button
// that leads to the sign-in, which differs between comments and playlists.
test("a comment and a playlist that a user is writing wait until an expired sign-in is renewed", async ({
  app,
  cloud,
  page,
}) => {
  for (const [address, opener, field, renew] of [
    [`/talk/${ids.talk.plain}`, "56 comentarios", "Comentario", "Comentar"],
    [`/playlist/${ids.playlist.allKinds}`, "Editar playlist", "Nombre de la playlist", "Ir a perfil"],
  ] as const) {
    await app.open(address, { as: accounts.complete });
    await app.button(opener).click();
    await app.field(field).fill("Para la guardia");
    await cloud.revokeSessions(accounts.complete.email);
    await app.setOffline(true);
    await app.setOffline(false);
    // Waits until the app has noticed the expiry before pressing the renewal button. It asks only
    // that the text exists in the page, whether or not it can be seen.
    await expect(page.getByText("Ir a perfil").first()).toBeAttached();
    await app.button(renew).click();
    await signInThroughForm(app, accounts.complete);
    await expect(app.field(field)).toHaveValue("Para la guardia");
  }
});

// Two requests to sign in are made, and the first, from the home feed, is abandoned. The sign-in
// must follow the second, to the talk, and a later visit to the profile tab must follow neither.
test("the profile tab sends nobody back to a screen that asked for a sign-in long ago", async ({ app }) => {
  await app.open("/");
  await app.button(/Crear cuenta gratis/).click();
  await app.tab("Inicio").click();
  await app.openOver(`/talk/${ids.talk.plain}`);
  await app.button("Ir a perfil").click();
  await signInThroughForm(app, accounts.complete);
  await app.expectPath(`/talk/${ids.talk.plain}`);
  await app.button("Volver").click();
  await app.tab("Perfil").click();
  await expect(heading(app, "Hola, Mariana")).toBeVisible();
});

// The address carries `fromScreen=true`, and still the notice must be what the user sees after
// signing in.
test("the privacy notice comes before anything else after a sign-in", async ({ app }) => {
  await app.open("/profile-home?fromScreen=true");
  await signInThroughForm(app, accounts.old);
  await expect(heading(app, "Aviso de privacidad")).toBeVisible();
});

test("a forgotten password is replaced with the mailed code", async ({ app, cloud }) => {
  const { email, password } = accounts.second;
  await app.open("/profile-home");
  await app.field("Correo electrónico").fill(email);
  await app.button("Continuar").click();
  await app.button("Recuperar").click();
  // Typed in capitals although the account was entered as it stands in the samples, so the reset
  // must not depend on case.
  await app.field("Usuario").fill(email.toUpperCase());
  await app.button("Enviar código").click();

  await app.field("Código de validación").fill("000");
  await app.field("Nueva Contraseña").fill(newcomer.password);
  await app.button("Cambiar contraseña").click();
  await expect(app.toast("Código invalido")).toBeVisible();
  // As a phone pastes it.
  await app.field("Código de validación").fill(` ${await mailedCode(cloud, email)} `);
  await app.button("Cambiar contraseña").click();
  await dismiss(app, "Nueva contraseña");
  await expectSignedIn(app);
  // The finished change must not stay in the address, where it could be announced again.
  await expect(app.page, "the tab tells of each change once").not.toHaveURL(/passwordChange/);

  await app.button("Cerrar Sesión").click();
  // The old password must fail and the new one work. After the refusal the form is still on the
  // password step, so only that field is filled again.
  await signInThroughForm(app, { email, password });
  await expect(app.toast("Contraseña incorrecta")).toBeVisible();
  await app.field("Contraseña").fill(newcomer.password);
  await app.field("Contraseña").press("Enter");
  await expectSignedIn(app);
});

test("an account that must reset its password is led to the reset", async ({ app, cloud }) => {
  await app.open("/profile-home");
  // Fails the first request for a reset code only. The second press of the button, with the form
  // still filled, gets through and opens the reset screen.
  await cloud.fail("ForgotPassword", { error: "CodeDeliveryFailureException", times: 1 });
  await signInThroughForm(app, accounts.mustReset);
  await expect(app.toast("Error: favor de contactárnos a soporte@ozmi.example")).toBeVisible();
  await app.button("Iniciar Sesión").click();
  await app.expectPath("/change-password");
  // Matching against a list of one also checks its length, so the failed attempt must have left no
  // mail behind.
  expect(await cloud.mailbox(accounts.mustReset.email)).toMatchObject([{ purpose: "password-reset" }]);
});

// Opened directly, the sign-up screen has nothing behind it, so Back must fall to the home path.
// On the landing, opening one panel closes the other.
test("the landing keeps what was typed in a closed panel, and lets go of a signed-in user", async ({ app }) => {
  await app.open("/register-modal");
  await app.button("Volver").click();
  await app.expectPath("/");
  await app.open("/first");
  await app.button("Iniciar Sesión").click();
  await app.field("Usuario").fill(accounts.complete.email);
  await app.button("Regístrate gratis").click();
  await expect(app.field("Usuario")).toBeHidden();
  await app.button("Iniciar Sesión").click();
  await expect(app.field("Apellidos")).toBeHidden();

  // The address is not typed again: Enter and the sign-in below work with what was kept while the
  // panel was closed.
  await app.field("Usuario").press("Enter");
  await expect(app.field("Contraseña")).toBeFocused();
  await app.field("Contraseña").fill(accounts.complete.password);
  await app.button("Ingresar").click();
  await expectSignedIn(app);
  await app.expectPath("/");
});

test("a code entered without the password at hand leads to the sign-in form", async ({ app, cloud }) => {
  await app.open("/sign-up");
  await app.field("Correo").fill(accounts.complete.email);
  await fillNewUser(app);
  await app.button("Crear cuenta").click();
  await expect(app.toast("Hay una cuenta existente con el correo proporcionado")).toBeVisible();
  // Corrects just the address after the refusal; the other fields must have kept their values for
  // the second attempt to pass. The trailing space must be tolerated.
  await app.field("Correo").fill(`${newcomer.email} `);
  await app.button("Crear cuenta").click();
  await app.expectPath("/confirm-sign-up");

  // The reload drops what the page held in memory, the password included, so a correct code cannot
  // sign the user in by itself and the form must ask for it.
  await app.reload();
  await confirm(app, await mailedCode(cloud, newcomer.email));
  await app.field("Usuario").fill(newcomer.email);
  await app.field("Contraseña").fill(newcomer.password);
  await app.button("Ingresar").click();
  await expectSignedIn(app);
});

test("the wizard stays on a step that could not be saved, and never skips one", async ({ app, cloud }) => {
  const { email } = accounts.otherArea;
  // A specialty outside the list is stored behind the prefix "Otro-". The text box must show
  // "Salud-digital", with its own hyphen intact, and saving "Salud-móvil" must put the prefix
  // back.
  await cloud.updateRecord("User", email, { study_area: "Otro-Salud-digital" });
  await app.open("/wizard", { as: accounts.otherArea });
  const specialty = app.page.getByRole("textbox", { name: "Especialidad" });
  await expect(specialty).toHaveValue("Salud-digital");
  await specialty.fill("Salud-móvil");

  // This failure lasts until it is lifted, so the wizard must stay on its step however often it
  // sends the save.
  const failure = await cloud.fail("updateUser");
  await app.button("Siguiente").click();
  await dismiss(app, NOT_SAVED);
  await expect(heading(app, "Datos académicos")).toBeVisible();

  await failure.lift();
  // Forgets the failed saves, so that the count below covers the double click alone. That click
  // must send one save and move on by one step.
  await cloud.clearRequests();
  const held = await cloud.hold("updateUser");
  await app.button("Siguiente").dblclick();
  await held.lift();
  await expect(heading(app, "Datos personales")).toBeVisible();
  expect(await cloud.requests("updateUser")).toHaveLength(1);
  expect(await cloud.record("User", email)).toMatchObject({ study_area: "Otro-Salud-móvil" });

  // Three spaces must count as an empty field.
  await app.field("Institución actual").fill("   ");
  await app.button("Siguiente").click();
  await expect(app.text("Campo requerido")).toBeVisible();
});

// After a failed save the profile must show the earlier country, "México", and not the one picked.
// The second half repeats the pick with a working backend, where the list closes by itself.
test("the field picker saves a country, and takes it back when the save fails", async ({ app, cloud }) => {
  const option = (name: string) => app.page.getByRole("radio", { name, exact: true });
  await app.open("/list-options?itemId=country&current_value=Albania", { as: accounts.complete });
  await expect(option("Albania")).toBeChecked();
  await cloud.fail("updateUser", { times: 1 });
  await option("Andorra").click();
  await dismiss(app, NOT_SAVED);
  await app.button("Volver").click();
  await app.tab("Perfil").click();
  await expect(app.text("México")).toBeVisible();

  await app.open("/list-options?itemId=country");
  await option("Argentina").click();
  await app.expectPath("/");
  await app.open("/profile-home");
  await expect(app.text("Argentina")).toBeVisible();
});

// The save is held while the user moves on to the search. When its answer arrives, the closing
// meant for the list must not close the search instead.
test("a pick that is saved after its list was left closes no other screen", async ({ app, cloud, page }) => {
  await app.open("/list-options?itemId=gender", { as: accounts.complete });
  const held = await cloud.hold("updateUser");
  await page.getByRole("radio", { name: "Prefiero no decir" }).click();
  await app.button("Volver").click();
  await app.button("Buscar").click();
  await app.expectPath("/search");
  // The wait starts before the request is let go, or a fast answer could pass unnoticed. It is
  // awaited only after the lift, since before that no answer can come.
  const saved = page.waitForResponse((response) => /updateUser/.test(response.request().postData() ?? ""));
  await held.lift();
  await (await saved).finished();
  // Using the search after the answer gives a mistaken closing time to show before the path is
  // checked again.
  await app.field("Buscar en el catálogo").fill("apendicectomía");
  await app.button("Borrar búsqueda").click();
  await app.expectPath("/search");
});

// "7 signs" has 7 characters and "8 signos" has 8, one on each side of the minimum. The wrong
// current password is reported only once the new one is long enough.
test("a signed-in user changes the password", async ({ app }) => {
  await app.open("/change-password-in", { as: accounts.complete });
  await app.field("Contraseña Actual").fill("equivocada");
  await app.field("Contraseña Nueva").fill("7 signs");
  await app.button("Guardar").click();
  await expect(app.text("La contraseña debe tener minimo 8 caracteres.")).toBeVisible();
  await app.field("Contraseña Nueva").fill("8 signos");
  await app.button("Guardar").click();
  await dismiss(app, "Contraseña actual incorrecta.");
  await app.field("Contraseña Actual").fill(accounts.complete.password);
  await app.button("Guardar").click();
  await expect(app.dialog("Contraseña modificada exitosamente.")).toBeVisible();
});

test("the update screen's waves move, and its button opens the store", async ({ app, page }) => {
  // Undoes the reduced motion set for the whole file, under which the waves could not be expected
  // to move.
  await page.emulateMedia({ reducedMotion: "no-preference" });
  await app.open("/download-version");
  const waves = page.locator("canvas");
  // Takes one picture and compares new ones with it until a byte differs, which shows movement
  // without fixing how any frame looks.
  const before = await waves.screenshot();
  await expect.poll(async () => (await waves.screenshot()).equals(before)).toBe(false);
  await app.button("Actualizar").click();
  await expect
    .poll(() => app.events("open-link"))
    .toEqual([{ url: expect.stringContaining("/tienda/android"), where: "external" }]);
});

test("the profile tab opens its legal pages in the app, and keeps its form while it is offline", async ({ app }) => {
  await app.open("/profile-home");
  await app.text("Aviso de privacidad").click();
  await expect
    .poll(() => app.events("open-link"))
    .toEqual([{ url: expect.stringContaining("/legal/aviso-de-privacidad"), where: "in-app" }]);

  // Stops halfway, with a password typed but not sent. Going offline hides the form, and coming
  // back must restore both its step and its text.
  await app.field("Correo electrónico").fill(newcomer.email);
  await app.button("Continuar").click();
  await app.field("Contraseña").fill("palabras");
  await app.setOffline(true);
  await expect(app.text("No estás conectado a Ozmi")).toBeVisible();
  await expect(app.field("Contraseña")).toBeHidden();
  await app.setOffline(false);
  await expect(app.field("Contraseña")).toHaveValue("palabras");
});
