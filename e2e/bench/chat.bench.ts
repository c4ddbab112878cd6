import { expect, type Locator } from "@playwright/test";
import { accounts } from "../../local-cloud/samples/accounts";
import { ids } from "../../local-cloud/samples/ids";
import type { App } from "../support/App";
import { test } from "../support/fixtures";
import { answerDialog, answers, chooseOption, withoutWaves } from "../support/notebooks";
import { expectRatio, median, slowDown } from "./measure";

declare global {
  interface Window {
    sendPiece: (text: string) => void;
  }
}

const SECTION = `## Manejo inicial

El tratamiento depende de la **estabilidad hemodinámica** del paciente y del tiempo de evolución del cuadro [1].

- Control de la frecuencia con betabloqueadores
- Anticoagulación según el riesgo embólico [2, 3]

`;
const textOfLength = (length: number) => SECTION.repeat(Math.ceil(length / SECTION.length));
const PIECES = textOfLength(1500).match(/.{1,20}/gs) ?? [];

const MESSAGES = Array.from({ length: 100 }, (_, n) => ({
  id: `msg_${n}`,
  timestamp: n,
  ...(n % 2 ? { role: "assistant", content: SECTION } : { role: "user", content: `Pregunta ${n}` }),
}));

/** Runs in the page, and leaves it to the measure when each piece of an answer arrives. */
function takeOverAnswers() {
  const realFetch = window.fetch;
  window.fetch = async (address, options) => {
    if (!String(address).endsWith("/medisearch")) return realFetch(address, options);
    const body = new ReadableStream({
      start(stream) {
        window.sendPiece = (text) => stream.enqueue(new TextEncoder().encode(`0:${JSON.stringify(text)}\n`));
      },
    });
    document.body.dataset.asked = JSON.parse(String(options?.body)).prompt;
    return new Response(body);
  };
}

async function startAnswer(app: App, question: string): Promise<void> {
  await app.field("Pregunta").fill(question);
  await app.field("Pregunta").press("Enter");
  await expect(app.page.locator("body")).toHaveAttribute("data-asked", question);
}

/** Milliseconds from the frame that takes a piece up until it is laid out. The wait for that frame would hide the work. */
function timePieces(answer: Locator, pieces: string[]): Promise<number[]> {
  return answer.evaluate(async (card, pieces) => {
    const times: number[] = [];
    for (const piece of pieces) {
      const started = new Promise<number>((done) => requestAnimationFrame(() => done(performance.now())));
      const laidOut = new Promise<number>((done) => {
        new MutationObserver((_, observer) => {
          observer.disconnect();
          card.getBoundingClientRect();
          done(performance.now());
        }).observe(card, { subtree: true, childList: true, characterData: true });
      });
      window.sendPiece(piece);
      times.push((await laidOut) - (await started));
      await new Promise((done) => setTimeout(done, 30));
    }
    return times;
  }, pieces);
}

test("a streamed piece costs little more at the end of a long answer in a long chat", async ({ app, page }) => {
  await withoutWaves(app);
  await page.addInitScript(takeOverAnswers);
  const stored = {
    ozmi_active_notebook_id: ids.notebook.empty,
    [`talyx_chat_messages_nb_${ids.notebook.empty}`]: JSON.stringify(MESSAGES),
  };
  await app.open("/ai", { as: accounts.complete, stored });
  const streaming = answers(app).and(page.locator("[aria-busy=true]"));

  // The row is drawn only once it is near, and an answer has a minute in all: so the scrolling comes first.
  await app.scrollTo(app.text("Pregunta 98"));
  await startAnswer(app, "Larga");
  await app.scrollTo(streaming);
  await timePieces(streaming, [textOfLength(20_000)]);
  await streaming.getByRole("button", { name: "Copiar" }).scrollIntoViewIfNeeded();
  await slowDown(page);
  const late = await timePieces(streaming, PIECES);

  // The baseline comes second, so that it has the benefit of code that is already warm.
  await chooseOption(app, "Nueva conversación");
  await answerDialog(app, "Nueva conversación", "Nuevo chat");
  await startAnswer(app, "Corta");
  const early = await timePieces(streaming, PIECES);

  expectRatio("Milliseconds for a piece after 20,000 characters and at the start", median(late), median(early), 2);
});
