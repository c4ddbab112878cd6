/*
 * Checks the daily case, medals, houses and leaderboard through the screens, the values stored on
 * the device and the records in the local cloud. The daily case is worked out here with the same
 * `dailyCase` function the local cloud's samples offer, so the tests know the right answer without
 * reading it from the page. Days are passed by moving the page's clock, while the test's own clock
 * stays put. Where loading or saving is made to fail, the fault is set first, the error is seen,
 * and the same action is then repeated.
 */
import { expect, type Locator } from "@playwright/test";
import { dailyCase } from "../local-cloud/ai/dailyChallenge";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import { DAY_MS } from "../src/lib/time";
import type { App } from "./support/App";
import { test } from "./support/fixtures";

/**
 * Passed to `cloud.fail` for a refused request; `times` and `match` are spread in beside it where
 * the refusal must be narrower.
 */
const REFUSED = { status: 400 };
/**
 * Opening with null under this key leaves the day unmarked, which lets the case open by itself.
 */
const SHOWN_DAY = "@ozmi_daily_challenge_auto_shown";

/** The case that `accounts.empty`, who has no interests, gets today or on a later day. */
const caseOf = (daysAhead = 0) => dailyCase(new Date(Date.now() + daysAhead * DAY_MS).toISOString().slice(0, 10), []);
/**
 * `exact` matters for string names alone; Playwright ignores it for a regular expression.
 */
const radio = (app: App, name: string | RegExp) => app.page.getByRole("radio", { name, exact: true });
const card = (app: App) => app.button("Reto del Día");
const ownCard = (app: App) => app.page.getByRole("status").filter({ hasText: "TU POSICION" });
const medalCount = (app: App, count: number) => app.page.getByRole("heading", { name: `Tus medallas: ${count}` });

async function swipeLeft(app: App, over: Locator) {
  // The wheel acts on whatever lies under the pointer, so the pointer has to be over the pager
  // first. A positive horizontal delta scrolls to the right, as a swipe to the left would.
  await over.hover();
  await app.page.mouse.wheel(390, 0);
}

async function openHousePage(app: App) {
  await app.scrollTo(app.tab("Casa"));
  await app.tab("Casa").click();
}

test("the daily case opens by itself once, and a right answer earns its points", async ({ app }) => {
  await app.open("/", { as: accounts.empty, stored: { [SHOWN_DAY]: null } });
  await expect(app.text("Caso Clínico del Día")).toBeVisible();
  await radio(app, caseOf().rightAnswer).click();
  await expect(app.text("+1000 pts en el leaderboard")).toBeVisible();
  await expect(app.text("1/1 correctos en total")).toBeVisible();
  // The request for a store review is an event of its own and may come after the verdict, hence
  // the poll.
  await expect.poll(() => app.events("store-review")).toHaveLength(1);
  expect(JSON.parse((await app.stored("@ozmi_streak_data")) ?? "")).toMatchObject({ currentStreak: 1 });
  await app.button("Cerrar el reto").click();
  await app.expectPath("/");

  // The case was shown today, so this time the home page stays in front and its card can be
  // reached.
  await app.reload();
  await app.scrollTo(card(app));
  await expect(card(app)).toContainText(/¡Correcto!.*1\/1/);
  await app.button("Clasificación").click();
  // 1000 points are shown as "1.0k", here and in the historical ranking, since this user has
  // earned nothing else.
  await expect(ownCard(app)).toContainText("1.0k");
  await app.tab("Historico").click();
  await expect(app.text("Ranking mundial historico")).toBeVisible();
  await expect(ownCard(app)).toContainText("1.0k");
});

test("a case that was answered on another device shows its verdict without totals", async ({ app, cloud }) => {
  const { id: caseId } = caseOf();
  const { email } = accounts.empty;
  // Case, UTC day and email make up the id, the same day `caseOf` uses. With another id the app
  // would have no answer to find for today.
  const id = `${caseId} ${new Date().toISOString().slice(0, 10)} ${email}`;
  const results = [{ caseId, correct: true, attempts: 1 }];
  await cloud.putRecord("UserQuiz", { id, quizID: caseId, userId: email, results });
  await app.open("/daily-challenge", { as: accounts.empty });
  await expect(app.text("¡Correcto!")).toBeVisible();
  await expect(app.text(/correctos en total/)).toBeHidden();
  await app.button("Cerrar el reto").click();
  await app.scrollTo(card(app));
  await expect(card(app)).toContainText("¡Correcto!");
  // The device has no totals of its own for this answer; the card must leave them out instead of
  // showing zeros.
  await expect(card(app)).not.toContainText("0/0");
});

test("a case that failed to load is tried again, and the next day brings another", async ({ app, cloud, page }) => {
  const outage = await cloud.fail("daily-challenge", { status: 500 });
  await app.open("/", { as: accounts.empty });
  await app.scrollTo(card(app));
  await expect(card(app)).toContainText("No pudimos cargar el caso de hoy.");
  await card(app).click();
  await expect(app.text("Revisa tu conexión e intenta de nuevo.")).toBeVisible();
  await outage.lift();
  await app.button("Reintentar").click();

  const { answers, rightAnswer } = caseOf();
  // Any option other than the right one will do; its own explanation is expected below.
  const wrong = answers.items.find(({ answer }) => answer !== rightAnswer);
  await radio(app, wrong?.answer ?? "").click();
  // Taking part earns 100 points, against 1000 for a right answer.
  await expect(app.text("+100 pts en el leaderboard")).toBeVisible();
  await expect(app.text(wrong?.explanation ?? "")).toBeVisible();
  // After the verdict the right option's accessible name grows by ". Respuesta correcta", and it
  // can no longer be chosen.
  await expect(radio(app, `${rightAnswer}. Respuesta correcta`)).toBeDisabled();

  // This moves the clock of the page. `Date.now()` in the test still gives today, so the page's
  // new day is `caseOf(1)` here.
  await page.clock.setSystemTime(Date.now() + DAY_MS);
  await app.open("/");
  await expect(radio(app, caseOf(1).rightAnswer)).toBeEnabled();
  await app.button("Cerrar el reto").click();
  await app.scrollTo(card(app));
  // The totals carry over: yesterday's wrong answer counts as 0 of 1, while the card already
  // offers the new case.
  await expect(card(app)).toContainText(/Ver Reto del Día.*0\/1 correctos/);
});

test("a case that is open at midnight stays for its verdict, and gives way once it is closed", async ({
  app,
  page,
}) => {
  await app.open("/daily-challenge", { as: accounts.empty, stored: { [SHOWN_DAY]: null } });
  const rightOption = radio(app, caseOf().rightAnswer);
  await expect(rightOption).toBeVisible();
  await expect.poll(() => app.stored(SHOWN_DAY), "a case that was seen is not offered").not.toBeNull();
  // The day changes between seeing the case and answering it. The right option of `caseOf()` must
  // still be there and still count.
  await page.clock.setSystemTime(Date.now() + DAY_MS);
  await rightOption.click();
  await expect(app.text("1/1 correctos en total")).toBeVisible();

  await app.button("Cerrar el reto").click();
  // Closing is what brings in the next day's case, and the stored case shows it without a visit to
  // the card.
  await expect.poll(() => app.stored("@ozmi_daily_challenge")).toContain(caseOf(1).id);
});

test("a new medal is claimed by a tap, and stays new while that fails", async ({ app, cloud }) => {
  await cloud.fail("createUserMedal", { ...REFUSED, times: 1 });
  await app.open("/profile-home", { as: accounts.complete });
  // The name ends in ", nueva" until the medal is claimed, so finding this button again after the
  // first tap proves that the refused claim left it new.
  const fresh = app.button("Medalla Residente, nueva");
  await app.scrollTo(fresh);
  await fresh.click();
  await app.text("5 contenidos").click();
  await expect(app.button(/Tu constancia ya se nota/)).toBeVisible();
  await app.button("Cerrar").click();

  await fresh.click();
  await app.button("Cerrar").click();
  await expect(app.button("Medalla Residente")).toBeVisible();

  // With the count of finished content refused, the medals already held must still add up to
  // three.
  await cloud.fail("medalsByFinishedTotalContent", REFUSED);
  await app.button("Clasificación").click();
  await expect(medalCount(app, 3)).toBeVisible();
  await cloud.liftFaults();
  await app.reload();
  await expect(medalCount(app, 3)).toBeVisible();
  // Three medals are held and four are still hidden; none is new after the claim, even with the
  // faults gone.
  await expect(app.text("Nueva")).toHaveCount(0);
  await expect(app.text("???")).toHaveCount(4);
});

test("the survey gives the house that most answers stand for, once it is stored", async ({ app, cloud, page }) => {
  await app.open("/profile-home", { as: accounts.second });
  await openHousePage(app);
  await app.button("Explorar casa").click();
  await app.button("Comenzar encuesta").click();
  for (const answer of [/vivan sanas/, /Lo estudio a fondo/, /Docendo discimus/, /campaña de prevención/]) {
    await radio(app, answer).click();
    await app.button("Siguiente").click();
    // The next question offers no "Siguiente" until it is answered. Waiting for the button to go
    // keeps the next round from acting on the old question.
    await expect(app.button("Siguiente")).toHaveCount(0);
  }

  // The tie is broken by the last answer, of which only the second try counts.
  await cloud.fail("updateUser", { ...REFUSED, times: 1, match: "houseID" });
  // `match` limits the refusal to the update that carries the house. The survey must stay on its
  // last question after the error, so that another answer can be chosen.
  await radio(app, /Mantener a todos al día/).click();
  await app.button("Revelar mi casa").click();
  await app.dialog("Error al cargar los datos").getByRole("button").click();
  await radio(app, /Promover hábitos/).click();
  await app.button("Revelar mi casa").click();

  await app.button("Conocer más").click();
  await swipeLeft(app, app.text("Bienvenido a la Casa"));
  await expect(page.getByRole("img", { name: "Tarjeta 2 de 3" })).toBeVisible();
  await swipeLeft(app, app.text("Miembros destacados"));
  await app.button("Terminar").click();
  // One haptic tick for each of the two swipes; the tap on "Terminar" adds none.
  expect(app.events("haptic").filter(({ kind }) => kind === "selection")).toHaveLength(2);

  await app.button("Volver").click();
  await expect(app.button("Explorar Casa Vitalis")).toBeVisible();
  await app.reload();
  await app.scrollTo(app.tab("Casa"));
  // The swipe starts on a medal, so it also proves that the medals page passes a sideways swipe on
  // to the tabs.
  await swipeLeft(app, app.button("Medalla bloqueada").first());
  await expect(app.tab("Casa")).toHaveAttribute("aria-selected", "true");
  await expect(app.button("Explorar Casa Vitalis")).toBeVisible();
});

test("skipping the survey gives a house by chance, once the houses can be loaded", async ({ app, cloud }) => {
  const outage = await cloud.fail("listHouses", REFUSED);
  await app.open("/house-picker", { as: accounts.second });
  await app.button("Omitir").click();
  await app.dialog("Error al cargar los datos").getByRole("button").click();
  await outage.lift();
  await app.button("Omitir").click();
  await expect(app.text("Tu casa es:")).toBeVisible();
  // The house is drawn by chance, so the expected name is read from the stored user and not
  // written down here.
  const user = await cloud.record("User", accounts.second.email);
  const house = await cloud.record("House", String(user?.houseID));
  await expect(app.text(String(house?.name))).toBeVisible();
});

test("a user beyond the hundred sees the podium, the rows and a card of her own", async ({ app, cloud, page }) => {
  const outage = await cloud.fail("listLeaderboards", REFUSED);
  await app.open("/leaderboard", { as: accounts.otherArea });
  await expect(app.text("No pudimos cargar la clasificación.")).toBeVisible();
  await outage.lift();
  await app.button("Reintentar").click();
  await expect(page.getByRole("group", { name: "Podio" })).toContainText("Diego");
  await expect(ownCard(app)).toContainText(/Paula Escobedo.*Casa Scientia/);
  const mariana = page.getByRole("listitem").filter({ hasText: "Mariana Robles" });
  // The row's text begins with the rank, seventh.
  await expect(mariana).toContainText(/^7/);

  // Forgets the requests of the first load. The last line then proves that switching to the
  // historical ranking asked for no leaderboard again.
  await cloud.clearRequests();
  await app.tab("Historico").click();
  await expect(app.text("Ranking mundial historico")).toBeVisible();
  const [entry] = await cloud.records("UserLeaderboard", {
    leaderboardID: ids.leaderboard.global,
    userID: accounts.complete.email,
  });
  // The score is shown in thousands with one decimal: 12340 would read "12.3k".
  await expect(mariana).toContainText(`${(Number(entry?.score) / 1000).toFixed(1)}k`);
  await app.scrollTo(page.getByRole("listitem").filter({ hasText: /^100/ }));
  // Her card has to stay in view even with the list scrolled to its hundredth row.
  await expect(ownCard(app)).toBeInViewport();
  expect(JSON.stringify(await cloud.requests())).not.toMatch(/leaderboard/i);
});
