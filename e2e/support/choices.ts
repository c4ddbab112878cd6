import { expect } from "@playwright/test";
import type { App } from "./App";

/** Picks an option of a profile selector. Its list draws further rows only as it scrolls. */
export async function choose(app: App, selector: string, option: string): Promise<void> {
  await app.button(selector).click();
  const row = app.page.getByRole("radio", { name: option, exact: true });
  await expect(async () => {
    if ((await row.count()) === 0) await app.page.getByRole("radio").last().scrollIntoViewIfNeeded();
    await expect(row).toBeAttached({ timeout: 200 });
  }).toPass({ intervals: [50] });
  await row.click();
  await expect(row).toBeHidden();
}

export async function toggleInterests(app: App, names: string[]): Promise<void> {
  await app.button("Selecciona tus intereses").click();
  for (const name of names) await app.page.getByRole("checkbox", { name, exact: true }).click();
  await app.button("Listo").click();
  await expect(app.button("Listo")).toBeHidden();
}
