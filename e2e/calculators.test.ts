import { expect } from "@playwright/test";
import type { App } from "./support/App";
import { test } from "./support/fixtures";

const openCalculator = (app: App, id: string) => app.open(`/categories/calculator-detail?calculatorId=${id}`);
const result = (app: App) => app.page.getByRole("status", { name: "Resultado" });
const toggle = (app: App, name: string) => app.page.getByRole("switch", { name, exact: true });
const choice = (app: App, name: string) => app.page.getByRole("radio", { name, exact: true });
const textBox = (app: App, name: string) => app.page.getByRole("textbox", { name, exact: true });
const cards = (app: App) => app.page.getByRole("link").filter({ hasText: "BETA" });

test("signed out and offline, the clearance is computed and an impossible entry is refused", async ({ app }) => {
  await app.open("/");
  await app.setOffline(true);
  await app.tab("Explorar").click();
  await app.button("Calculadoras").click();
  await expect(cards(app)).toHaveCount(22);
  await cards(app).first().click();

  await textBox(app, "Edad").fill("55");
  await textBox(app, "Peso").fill("70");
  await textBox(app, "Creatinina sérica").fill("0");
  await choice(app, "Masculino").click();
  await app.button("Calcular").click();
  await expect(app.text("Entre 0.1 y 30")).toBeVisible();
  await expect(result(app)).toBeHidden();

  await textBox(app, "Creatinina sérica").fill("1.2");
  await expect(app.text("Entre 0.1 y 30")).toBeHidden();
  await app.button("Calcular").click();
  await expect(result(app)).toContainText("68.9mL/minDeterioro leve");
  const legend = result(app).getByRole("listitem");
  await expect(legend.filter({ hasText: "Deterioro leve" })).toHaveCSS("background-color", /251, 191, 36/);
  await expect(legend.filter({ hasText: "Normal" })).toHaveCSS("background-color", "rgba(0, 0, 0, 0)");
  expect(app.events("haptic")).toEqual([{ kind: "light" }, { kind: "success" }]);
});

test("a searched checklist scores its toggles, and clearing it leaves the about panel open", async ({ app }) => {
  await app.open("/categories/calculators");
  await choice(app, "Cardiología").click();
  await textBox(app, "Buscar calculadora").fill("sangrado");
  await expect(cards(app)).toHaveText([/HAS-BLED/]);
  await cards(app).click();

  for (const name of ["Hipertensión", "INR lábil", "Fármacos"]) await toggle(app, name).click();
  await app.button("Calcular").click();
  await expect(result(app)).toContainText("3puntosRiesgo alto de sangrado");

  await app.button("Acerca de esta calculadora").click();
  await app.button("Limpiar").click();
  await expect(result(app)).toBeHidden();
  await expect(toggle(app, "INR lábil")).not.toBeChecked();
  await expect(app.text("Limitaciones")).toBeVisible();
});

test("one toggle of an exclusive pair turns the other off", async ({ app }) => {
  await openCalculator(app, "cha2ds2-vasc");
  await toggle(app, "Edad 65-74 años").click();
  await toggle(app, "Edad >= 75 años").click();
  await expect(toggle(app, "Edad 65-74 años")).not.toBeChecked();
  await app.button("Calcular").click();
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
  await expect(result(app)).toContainText("Riesgo bajo");
  await choice(app, "Menor de 2 años").click();
  await expect(toggle(app, "Fractura craneal palpable")).toContainText("Sí");
});

test("APACHE II is filled with Enter and asks for the three responses", async ({ app, page }) => {
  await openCalculator(app, "apache-ii");
  await textBox(app, "Temperatura").click();
  for (const entry of ["39.5", "65", "120", "30", "135", "3.2", "2.5", "35", "18", "7.30", "", "70"]) {
    await page.keyboard.type(entry);
    await page.keyboard.press("Enter");
  }
  await app.button("Calcular").click();
  await expect(app.text("Requerido")).toHaveCount(3);

  for (const name of ["Al habla", "Confuso", "Localiza dolor"]) await choice(app, name).click();
  await app.button("Calcular").click();
  await expect(result(app)).toContainText("23puntosRiesgo alto");
});
