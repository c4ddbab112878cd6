import { expect } from "@playwright/test";
import type { CaseRow } from "../../local-cloud/samples/builders/quizzes";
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

/** A quiz shows its questions and their options in no fixed order. These find an option of whichever is asked. */
export function optionsOf(questions: CaseRow[]): { right: RegExp; wrong: RegExp } {
  const options = (isWanted: (index: number, right: number) => boolean) =>
    questions.flatMap((question) =>
      question.options.flatMap(([answer], index) => (isWanted(index, question.right) ? answer : [])),
    );
  return {
    right: new RegExp(options((index, right) => index === right).join("|")),
    wrong: new RegExp(options((index, right) => index !== right).join("|")),
  };
}

export async function toggleInterests(app: App, names: string[]): Promise<void> {
  await app.button("Selecciona tus intereses").click();
  for (const name of names) await app.page.getByRole("checkbox", { name, exact: true }).click();
  await app.button("Listo").click();
  await expect(app.button("Listo")).toBeHidden();
}
