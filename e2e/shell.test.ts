/*
 * Checks the frame around the screens: first launch, tabs, privacy notice, loss of network, links
 * from outside, sign-in on demand, sheets and screens that throw. Each test opens the app through
 * the app fixture, as a guest unless an account is named, and follows it by path and by visible
 * text. The greeting serves in many places as the sign of a signed-in session. Changes that must
 * last are checked again after a reload or in the cloud's own record.
 */
import { expect } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { signInThroughForm } from "./support/signIn";

const TALK = `/talk/${ids.talk.quiet}`;
const GREETING = /^Buen[ao]s (dias|tardes|noches), /;

async function expectTabs(app: App, names: string[]) {
  // A screen may have tab lists of its own, so the main one is picked by the tab Explorar inside
  // it. The labels are compared as a whole list, so a surplus tab or another order fails.
  const tabs = app.page.getByRole("tablist").filter({ has: app.tab("Explorar") });
  await expect.poll(() => tabs.getByRole("tab").evaluateAll((all) => all.map((tab) => tab.ariaLabel))).toEqual(names);
}
const ALL_TABS = ["Inicio", "Explorar", "AI", "Guardado", "Perfil"];

test("a first launch opens the tutorial, and a later one the tabs of a guest", async ({ app }) => {
  // The address of a talk is asked for, but on a first launch the tutorial comes before it.
  await app.open(TALK, { firstLaunch: true });
  await app.expectPath("/tutorial");
  await app.button("Omitir").click();
  await app.expectPath("/");

  await app.reload();
  // The tabs are awaited first. A count of 0 would also hold on a page not yet drawn, and the two
  // checks for a guest below would then prove nothing.
  await expectTabs(app, ALL_TABS);
  await expect(app.button("Buscar")).toBeVisible();
  await expect(app.text(GREETING)).toHaveCount(0);
  await expect(app.button("Mi cuenta")).toHaveCount(0);
});

test("an old account reaches nothing until it accepts the privacy notice", async ({ app, page }) => {
  await app.open("/", { as: accounts.old });
  await app.expectPath("/accept-terms");
  // An address inside the app must not lead around the notice either.
  await app.open(TALK);
  await app.expectPath("/accept-terms");

  // Pressed once without the tick, which only brings up the message; the tick and a second press
  // let the account in.
  await app.button("Aceptar").click();
  await expect(app.text(/^Debe aceptar el nuevo aviso/)).toBeVisible();
  await page.getByRole("checkbox").click();
  await app.button("Aceptar").click();
  await expect(app.text(GREETING)).toContainText("Ernesto");
  // The consent has to outlive the running app, or the notice would be back after the reload.
  await app.reload();
  await expect(app.text(GREETING)).toContainText("Ernesto");
});

test("offline leaves two tabs and no actions, and all returns with the network", async ({ app, page }) => {
  await app.open("/", { as: accounts.complete });
  await expect(app.text(GREETING)).toBeVisible();
  await app.setOffline(true);
  await expectTabs(app, ["Explorar", "Guardado"]);
  // Neither has been opened yet, so whatever they fetch on first use is out of reach.
  await app.tab("Explorar").click();
  await app.expectPath("/categories");
  await app.tab("Guardado").click();
  await app.expectPath("/downloads");
  await app.setOffline(false);
  await expectTabs(app, ALL_TABS);
  await expect(app.text(GREETING)).toContainText("Mariana");

  await app.open(TALK);
  // The talk must be on screen before the network goes, as the test is about its actions leaving
  // and coming back.
  await expect(app.button("Compartir")).toBeVisible();
  await app.setOffline(true);
  await expect(page.getByRole("img", { name: "Sin conexión" })).toBeVisible();
  await expect(app.button("Compartir")).toHaveCount(0);
  await app.setOffline(false);
  await expect(app.button("Compartir")).toBeVisible();
});

test("a link from the web site opens its talk and is counted once; an unknown one says so", async ({ app, page }) => {
  await app.open(`/es/pm/${ids.talk.quiet}?ref=mail`);
  await app.expectPath(TALK);
  await expect(app.button("Compartir")).toBeVisible();
  // A list is matched by length too, so a second screen_view, say one for the address of the web
  // site, would fail here.
  expect(app.analytics("screen_view")).toMatchObject([{ screen_name: `Talk/${ids.talk.quiet}` }]);

  await app.open("/no-existe");
  await expect(app.text("Esta pantalla no existe.")).toBeVisible();
  await page.getByRole("link", { name: "Ir al inicio" }).click();
  await expectTabs(app, ALL_TABS);
});

test("a guest's like asks for a sign-in, and counts afterwards", async ({ app, cloud }) => {
  const before = Number((await cloud.record("Talk", ids.talk.quiet))?.likes);
  await app.open(TALK);
  // This like is not counted: it only leads to the sign-in. After the return it has to be given
  // again, and the total is one above the start, not two.
  await app.button(/^Me gusta/).click();
  await app.expectPath("/profile-home");
  await signInThroughForm(app, accounts.empty);
  await app.expectPath(TALK);
  await expect(app.button("Ir a perfil")).toHaveCount(0);

  await app.button(/^Me gusta/).click();
  await expect.poll(() => cloud.record("Talk", ids.talk.quiet)).toMatchObject({ likes: before + 1 });
  await app.reload();
  await expect(app.button(`Quitar me gusta, ${before + 1}`)).toBeVisible();
});

test("a sheet lies over its screen, moves between its heights and closes when pulled down", async ({ app, page }) => {
  await app.open("/");
  await app.button("Ver demo de Pacientes").click();
  const sheet = page.getByRole("dialog");
  // Gives NaN while there is no sheet, which equals no height, so the polls go on waiting.
  // Rounding takes away fractions left by the movement.
  const top = async () => Math.round((await sheet.boundingBox())?.y ?? Number.NaN);
  async function dragTo(y: number) {
    // Takes hold 8 px below the upper edge wherever the sheet stands. From 68, the pull to 5 goes
    // from 76 up and the sheet rests at 40; from there the pull to 700 starts at 48 and closes it.
    await page.mouse.move(195, (await top()) + 8);
    await page.mouse.down();
    await page.mouse.move(195, y, { steps: 5 });
    await page.mouse.up();
  }

  await expect.poll(top).toBe(68);
  await expect(app.field("Buscar")).toBeVisible();
  await dragTo(5);
  await expect.poll(top).toBe(40);
  await dragTo(700);
  await expect(sheet).toHaveCount(0);
  await app.expectPath("/");
});

test("a screen or a layout that throws offers another try and a way back, and the session lives on", async ({
  app,
  page,
}) => {
  const failure = app.text("No pudimos mostrar esta pantalla.");
  /** Makes a method of dates throw, and with it whatever draws with that method. Gives the way to mend it. */
  async function breakDates(method: "toLocaleDateString" | "getHours") {
    const mend = await page.evaluateHandle((name) => {
      // The sound method is kept in the page, inside the function whose handle comes back to the
      // test. It can be put back only while the same document lives, so no reload may come between
      // breaking and mending.
      const sound = { [name]: Date.prototype[name] };
      Date.prototype[name] = () => {
        throw new Error("broken");
      };
      return () => void Object.assign(Date.prototype, sound);
    }, method);
    return () => mend.evaluate((run) => run());
  }
  await app.open("/downloads", { as: accounts.complete });

  const mendSheet = await breakDates("toLocaleDateString");
  // Opened over the running app, since a fresh document would bring a sound Date of its own.
  await app.openOver("/daily-challenge");
  await expect(failure).toBeVisible();
  await app.button("Volver").click();
  await app.expectPath("/downloads");
  await expect(app.text(GREETING)).toContainText("Mariana");
  // The first failure is left by the way back, this second one by another try. The method is
  // mended before that try, or the screen would throw again.
  await app.openOver("/daily-challenge");
  await expect(failure).toBeVisible();
  await mendSheet();
  await app.button("Reintentar").click();
  await app.button("Cerrar el reto").click();

  await app.tab("AI").click();
  // The header is out of sight while getHours is broken, so the return to Guardado draws it anew
  // and makes it throw.
  await expect(app.text(GREETING)).toBeHidden();
  const mendHeader = await breakDates("getHours");
  await app.tab("Guardado").click();
  await expect(failure).toBeVisible();
  await mendHeader();
  await app.button("Reintentar").click();
  await expect(app.text(GREETING)).toContainText("Mariana");

  // splice(0) takes the errors out of the list as it reads them. An error of another form gives
  // undefined and fails the comparison, which expects two from the sheet, opened twice, and one
  // from the layout of the tabs.
  const reported = app.errors.splice(0).map((error) => /screen: (\S+), error: broken/.exec(error)?.[1]);
  expect(reported).toEqual(["(modals)/daily-challenge", "(modals)/daily-challenge", "(tabs)"]);
});
