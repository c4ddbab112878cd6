import { expect, type Locator } from "@playwright/test";
import { accounts } from "../../local-cloud/samples/accounts";
import { ids } from "../../local-cloud/samples/ids";
import type { App } from "./App";

/** Without a graphics card the wave takes the page's whole time, so only a journey about it lets its engine load. */
export async function withoutWaves(app: App): Promise<void> {
  // Not a held request: the app would give up on that after a while.
  await app.page.addInitScript(() => {
    const send = window.fetch;
    window.fetch = (input, init) =>
      String(input).endsWith("canvaskit.wasm") ? new Promise(() => {}) : send(input, init);
  });
}

/** Opens the AI tab of the complete account, in one of its sample notebooks. */
export async function openNotebook(app: App, notebook: "full" | "empty"): Promise<void> {
  await app.open("/ai", { as: accounts.complete, stored: { ozmi_active_notebook_id: ids.notebook[notebook] } });
  await expect(app.tab("Chat")).toBeVisible();
}

export const answers = (app: App): Locator => app.page.getByRole("article", { name: "Respuesta" });

export async function ask(app: App, question: string): Promise<void> {
  await app.field("Pregunta").fill(question);
  await app.field("Pregunta").press("Enter");
  await expect(app.text(question)).toBeVisible();
}

export async function answerEnds(app: App): Promise<void> {
  await expect(answers(app).last()).toHaveAttribute("aria-busy", "false");
}

/** Presses a button of the open dialog or menu. */
export async function answerDialog(app: App, title: string | RegExp, button: string): Promise<void> {
  await app.dialog(title).getByRole("button", { name: button, exact: true }).click();
}

export async function chooseOption(app: App, option: string): Promise<void> {
  await app.button("Más opciones").click();
  await answerDialog(app, /./, option);
}

type Files = string | string[] | { name: string; mimeType: string; buffer: Buffer };

export async function pickSources(app: App, button: "ARCHIVO" | "GALERÍA", files: Files): Promise<void> {
  const chooser = app.page.waitForEvent("filechooser");
  await app.button(button).click();
  await (await chooser).setFiles(files);
}

export const sourceRow = (app: App, name: string): Locator => app.page.getByRole("group", { name, exact: true });

export const tickBox = (app: App, name: string): Locator => app.page.getByRole("checkbox", { name, exact: true });

/** Holds the mouse down on something until what a long press brings up shows. */
export async function longPress(app: App, target: Locator, result: Locator): Promise<void> {
  await target.hover();
  await app.page.mouse.down();
  await expect(result).toBeVisible();
  await app.page.mouse.up();
}
