import { expect } from "@playwright/test";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { answerDialog, ask, longPress, openNotebook, withoutWaves } from "./support/notebooks";

const lastReply = (app: App) => app.page.getByRole("article", { name: "Respuesta del paciente" }).last();

async function openPane(app: App, notebook: "full" | "empty") {
  await withoutWaves(app);
  await openNotebook(app, notebook);
  await app.tab("Paciente").click();
}

async function diagnose(app: App, diagnosis: string) {
  await app.tab("Dx").click();
  await app.field("Diagnóstico").fill(diagnosis);
  await app.button("Enviar diagnóstico").click();
}

test("a patient is interviewed, examined and diagnosed, and the case is kept with its score", async ({ app, page }) => {
  await openPane(app, "empty");
  await expect(app.button("Iniciar consulta")).toBeDisabled();
  await page.getByRole("radio", { name: "Cardiología" }).click();
  await app.button("Iniciar consulta").click();
  await app.button(/Rogelio Zamudio · 58 años/).click();
  await expect(app.text("Conductor de autobús")).toBeVisible();

  await ask(app, "Cuénteme qué le pasa");
  await expect(app.text("Conductor de autobús")).toHaveCount(0);
  await app.button("Leer más").click();
  const whole = await lastReply(app).innerText();
  await app.reload();
  await app.tab("Paciente").click();
  await app.button("Leer más").click();
  await expect(lastReply(app)).toHaveText(whole, { useInnerText: true });

  await app.tab("Estudios").click();
  await app.button("Revelar Electrocardiograma").click();
  await app.button("Revelar Troponina I ultrasensible").click();
  await expect(app.text("410 ng/L")).toBeVisible();
  await expect(app.tab("Estudios 2")).toBeVisible();

  await diagnose(app, "Infarto agudo de miocardio");
  await expect(app.text("Excelente")).toBeVisible();
  const score = Number.parseInt(await app.field(/^\d+ de 100$/).innerText(), 10);
  await app.button("Nuevo caso").click();
  await app.button(new RegExp(`^Rogelio Zamudio.*2 msgs ${score}$`)).click();
  await expect(app.field(`${score} de 100`)).toBeVisible();
});

test("a failed evaluation falls back to the rubric, and an expired case returns to the setup", async ({
  app,
  cloud,
}) => {
  await openPane(app, "full");
  await app.button(/Pendiente$/).click();
  await cloud.fail("virtual-patient", { match: "evaluate", status: 500 });
  await diagnose(app, "Lumbalgia");
  await expect(app.text("Evaluación de respaldo")).toBeVisible();
  await expect(app.text("Necesita mejorar")).toBeVisible();

  await app.button("Consulta").click();
  await cloud.vary("virtual-patient", "expired");
  await app.field("Pregunta").fill("¿Sigue igual?");
  await app.field("Pregunta").press("Enter");
  await expect(app.toast("El caso clínico ha expirado. Inicia un nuevo caso para continuar.")).toBeVisible();
  await expect(app.button("Iniciar consulta")).toBeVisible();
});

test("a question is dictated, and a saved case is deleted from its menu", async ({ app, page }) => {
  await openPane(app, "full");
  await app.button(/Borrador$/).click();
  await app.button("Dictar").click();
  await expect(page.getByRole("timer")).not.toHaveText("0:00");
  await app.button("Detener grabación").click();
  await expect(lastReply(app)).toHaveAttribute("aria-busy", "false");

  await app.button("Reiniciar caso").click();
  await answerDialog(app, "Nuevo caso", "Nuevo caso");
  const resumed = app.button(/2 msgs En curso$/);
  await longPress(app, resumed, app.dialog(/./));
  await answerDialog(app, /./, "Eliminar");
  await expect(resumed).toHaveCount(0);
});
