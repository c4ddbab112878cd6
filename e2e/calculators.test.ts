/*
 * Drives the calculators the way a user does, finding controls by role and Spanish name, filling a
 * form, pressing Calcular and reading the result panel. The locators are looked up afresh at each
 * use, so they still hold after the page redraws. Besides the scores, the tests cover the form's
 * behaviour: a refused or changed entry takes the result away, and a result or refused field is
 * scrolled into view. Expected texts such as 3puntosRiesgo have no spaces between their parts
 * because the text of neighbouring elements is joined directly.
 */
import { expect, type Locator } from "@playwright/test";
import type { App } from "./support/App";
import { test } from "./support/fixtures";

const openCalculator = (app: App, id: string) => app.open(`/categories/calculator-detail?calculatorId=${id}`);
const result = (app: App) => app.page.getByRole("status", { name: "Resultado" });
/**
 * Without exact, a name would also match as part of a longer one, in any letter case.
 */
const toggle = (app: App, name: string) => app.page.getByRole("switch", { name, exact: true });
const choice = (app: App, name: string) => app.page.getByRole("radio", { name, exact: true });
const textBox = (app: App, name: string) => app.page.getByRole("textbox", { name, exact: true });
const cards = (app: App) => app.page.getByRole("link").filter({ hasText: "BETA" });

/** On screen and whole, with none of it under the tab bar that floats over the page. */
async function expectInView(app: App, target: Locator) {
  // Retried, since scrolling may still be under way, and a missing box fails the attempt. A target
  // ending at 700 clears a tab that starts at 760, but not one at 690.
  await expect(async () => {
    const [box, tab] = await Promise.all([target.boundingBox(), app.tab("Explorar").boundingBox()]);
    expect(box && tab && box.y + box.height <= tab.y).toBe(true);
  }).toPass();
  // The check above covers only the lower edge; this one catches a target cut off at the top.
  await expect(target).toBeInViewport({ ratio: 0.99 });
}

test("signed out and offline, the clearance is computed and an impossible entry is refused", async ({ app }) => {
  await app.open("/");
  await app.setOffline(true);
  await app.tab("Explorar").click();
  await app.button("Calculadoras").click();
  await expect(cards(app)).toHaveCount(22);
  await cards(app).first().click();

  await textBox(app, "Edad").fill("55");
  await textBox(app, "Peso").fill("70");
  await textBox(app, "Creatinina sérica").pressSequentially("1,2");
  await choice(app, "Masculino").click();
  await app.button("Calcular").click();
  // The comma is not taken as a decimal point: the entry is refused but left as typed.
  await expect(app.text("Entre 0.1 y 30")).toBeVisible();
  await expect(textBox(app, "Creatinina sérica")).toHaveValue("1,2");
  await expect(result(app)).toBeHidden();

  await textBox(app, "Creatinina sérica").fill("1.2");
  await expect(app.text("Entre 0.1 y 30")).toBeHidden();
  await app.button("Calcular").click();
  // (140 − 55) × 70 / (72 × 1.2) = 68.9, the Cockcroft-Gault clearance for a man.
  await expect(result(app)).toContainText("68.9mL/minDeterioro leve");
  await expectInView(app, result(app));
  const legend = result(app).getByRole("listitem");
  // The verdict's row is coloured, while that of another verdict stays transparent.
  await expect(legend.filter({ hasText: "Deterioro leve" })).toHaveCSS("background-color", /251, 191, 36/);
  await expect(legend.filter({ hasText: "Normal" })).toHaveCSS("background-color", "rgba(0, 0, 0, 0)");
  expect(app.events("haptic")).toEqual([{ kind: "light" }, { kind: "success" }]);
});

test("swapped pressures take the earlier result away, and mending either one clears the message", async ({ app }) => {
  const message = app.text("Debe ser menor que la presión sistólica");
  await openCalculator(app, "mean-arterial-pressure");
  await textBox(app, "Presión sistólica").fill("120");
  await textBox(app, "Presión diastólica").fill("90");
  await app.button("Calcular").click();
  // The mean is 90 + (120 − 90) / 3 = 100.
  await expect(result(app)).toContainText("100mmHgNormal");

  await textBox(app, "Presión sistólica").fill("60");
  await app.button("Calcular").click();
  await expect(message).toBeVisible();
  await expect(result(app)).toBeHidden();

  // Raising the systolic value alone clears the message, without another press.
  await textBox(app, "Presión sistólica").fill("160");
  await expect(message).toBeHidden();
});

test("a result comes into view at every press, and goes with the first changed entry", async ({ app }) => {
  await openCalculator(app, "caprini");
  // The first factor stays on in the second round, so the score goes from 1 to 1 + 2 = 3.
  for (const [factor, verdict] of [
    ["Edad 41 - 60 años", "1puntosBajo riesgo"],
    ["Cirugía mayor abierta (> 45 min)", "3puntosRiesgo alto"],
  ] as const) {
    await toggle(app, factor).click();
    await expect(result(app)).toBeHidden();
    // Puts the button back mid-screen, so that it is the press that has to bring the result into
    // view.
    await app.button("Calcular").evaluate((button) => button.scrollIntoView({ block: "center" }));
    await app.button("Calcular").click();
    await expect(result(app)).toContainText(verdict);
    await expectInView(app, result(app));
  }
});

test("the first refused field of a long form comes into view", async ({ app }) => {
  await openCalculator(app, "apache-ii");
  // This is 39.5 with its point left out, which the field refuses.
  await textBox(app, "Temperatura").fill("395");
  await app.button("Calcular").click();
  await expectInView(app, textBox(app, "Temperatura"));
  await expectInView(app, app.text(/^Entre \d+ y \d+$/));
});

test("a searched checklist scores its toggles, and clearing it leaves the about panel open", async ({ app }) => {
  await app.open("/categories/calculators");
  await choice(app, "Cardiología").click();
  await textBox(app, "Buscar calculadora").fill("sangrado");
  await expect(cards(app)).toHaveText([/HAS-BLED/]);
  await cards(app).click();

  for (const name of ["Hipertensión. PAS > 160 mmHg", "Antecedente de ACV", "Edad > 65 años"])
    await toggle(app, name).click();
  await app.button("Calcular").click();
  await expect(result(app)).toContainText("3puntosRiesgo alto de sangrado");

  await app.button("Acerca de esta calculadora").click();
  await app.button("Limpiar").click();
  await expect(result(app)).toBeHidden();
  await expect(toggle(app, "Antecedente de ACV")).not.toBeChecked();
  await expect(app.text("Limitaciones")).toBeVisible();
});

test("one toggle of an exclusive pair turns the other off", async ({ app }) => {
  await openCalculator(app, "cha2ds2-vasc");
  await toggle(app, "Edad 65-74 años").click();
  await toggle(app, "Edad >= 75 años").click();
  await expect(toggle(app, "Edad 65-74 años")).not.toBeChecked();
  await app.button("Calcular").click();
  // The two ages are worth 1 and 2 points, so leaving both on would give 3.
  await expect(result(app)).toContainText("2puntos");
});

test("the steroid conversion needs a drug, then lists all eight", async ({ app }) => {
  await openCalculator(app, "steroid-conversion");
  await textBox(app, "Dosis").fill("40");
  await app.button("Calcular").click();
  await expect(app.text("Requerido")).toBeVisible();
  await expect(result(app)).toBeHidden();

  await choice(app, "Prednisona").click();
  await app.button("Calcular").click();
  await expect(result(app)).toContainText("Equivalencias");
  await expect(result(app).getByRole("row").filter({ hasText: /x$/ })).toHaveCount(8);
  // Name, dose and factor run together: 40 mg of prednisone equal 6 mg of dexamethasone, at 25x.
  await expect(result(app).getByRole("row").filter({ hasText: "Dexametasona" })).toHaveText("Dexametasona625x");
});

test("PECARN reads only the chosen age group's findings and remembers the other's", async ({ app }) => {
  await openCalculator(app, "pecarn");
  await choice(app, "Menor de 2 años").click();
  await toggle(app, "Fractura craneal palpable").click();
  await app.button("Calcular").click();
  await expect(result(app)).toContainText("Alto riesgo — Fractura palpable");

  await choice(app, "2 años o mayor").click();
  await app.button("Calcular").click();
  // The palpable fracture is still on for the younger group, but must not count here.
  await expect(result(app)).toContainText("Riesgo bajo");
  await choice(app, "Menor de 2 años").click();
  await expect(toggle(app, "Fractura craneal palpable")).toContainText("Sí");
});

test("APACHE II is filled with Enter and asks for the three responses", async ({ app, page }) => {
  await openCalculator(app, "apache-ii");
  await textBox(app, "Temperatura").click();
  // Enter moves to the next field, so the entries follow the order of the form. The empty one
  // leaves its field blank, and the count of three below shows that it is not required.
  for (const entry of ["39.5", "65", "120", "30", "135", "3.2", "2.5", "35", "18", "7.30", "", "70"]) {
    await page.keyboard.type(entry);
    await page.keyboard.press("Enter");
  }
  await app.button("Calcular").click();
  await expect(app.text("Requerido")).toHaveCount(3);

  // These responses score 3 + 4 + 5 = 12 on the Glasgow scale, which adds 15 − 12 = 3 to the
  // total.
  for (const name of ["Al habla", "Confuso", "Localiza dolor"]) await choice(app, name).click();
  await app.button("Calcular").click();
  await expect(result(app)).toContainText("23puntosRiesgo alto");
});
