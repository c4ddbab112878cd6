/*
 * Tests the AI endpoints of the local cloud, for the most part through real HTTP requests, while
 * flashcards, scoring and the daily case are also called directly as functions. The helpers build
 * on each other: post signs in and sends, json and lines read the reply, and streamed takes a chat
 * stream apart. One cloud serves all the tests, so a variant or a cut set through its controls has
 * to be confined to the requests meant for it, by a match or by its place in the order.
 */
import assert from "node:assert/strict";
import { readFileSync } from "node:fs";
import { basename } from "node:path";
import { test } from "node:test";
import sharp from "sharp";
import { DOCTOR, testCloud } from "../testing/testCloud";
import { dailyCase } from "./dailyChallenge";
import { evaluate } from "./patient/evaluation";
import { oversizedPdf, sampleFiles } from "./sampleFiles";
import { makeFlashcards } from "./studio/flashcards";
import { TOPICS, topicIn } from "./topics/topics";

const cloud = testCloud();

/**
 * Opens a fresh session for each request. A negative lifetime gives a token that has already run
 * out.
 */
async function post(path: string, body: object, lifetimeSeconds?: number) {
  const { idToken } = await cloud.controls.openSession(DOCTOR.email, lifetimeSeconds);
  const headers = { Authorization: `Bearer ${idToken}` };
  return fetch(`${cloud.settings.hosts.ai}/${path}`, { method: "POST", headers, body: JSON.stringify(body) });
}
const json = async (path: string, body: object) => (await post(path, body)).json();
const lines = async (path: string, body: object) => (await (await post(path, body)).text()).trim().split("\n");

/**
 * Splits a chat stream into its text and its record. Lines that start with "0:" each carry a JSON
 * string, and these are joined in order; the first "data:" line carries the record. The stream
 * must close with [DONE], so one that ends early fails here.
 */
async function streamed(path: string, body: object) {
  const all = await lines(path, body);
  assert.equal(all.at(-1), "[DONE]");
  // The array around each parsed value lets flatMap drop the lines with another prefix, yet keeps
  // a value whole if it is an array itself.
  const values = (prefix: string) =>
    all.flatMap((line) => (line.startsWith(prefix) ? [JSON.parse(line.slice(prefix.length))] : []));
  return { text: values("0:").join(""), record: values("data:")[0] };
}

test("refuses an expired token and a request of the wrong shape", async () => {
  // The body is valid here, so only the token can be the cause of the 401. The next request has a
  // good token and a number for its text.
  assert.equal((await post("tts", { text: "hola" }, -10)).status, 401);
  assert.equal((await post("tts", { text: 1 })).status, 400);
});

test("streams a chat answer that quotes its sources and suggests videos of the catalog", async () => {
  const banner_mobile_img = { bucket: "b", region: "r", key: "k" };
  // Only published items with a picture are suggested, so the record needs both status 1 and the
  // image to be sure of a match on its title.
  await cloud.controls.putRecord("Surgery", { title: "Apendicectomía", status: 1, banner_mobile_img });
  // Two sources in the form that quoteSources splits. The second has no full stop and must be
  // quoted all the same.
  const context = "--- a.pdf ---\nEl apéndice mide en promedio nueve centímetros.\n\n--- b.png ---\nNota breve";
  const [answer, long, none] = await Promise.all([
    streamed("medisearch", { prompt: "¿Qué es la APENDICITIS?", context }),
    streamed("medisearch", { prompt: "Dame bibliografía" }),
    streamed("medisearch", { prompt: "Hola" }),
  ]);
  // The s flag lets a dot cross line breaks, so one pattern checks that the parts come in this
  // order.
  assert.match(
    answer.text,
    /^## Apendicitis aguda\n\n.*\[1\].*\[2, 3\].*a\.pdf.*nueve centímetros.*b\.png.*Nota breve/s,
  );
  assert.match(String((await cloud.controls.record("Surgery", answer.record.videos[0].ozmiID))?.title), /apendic/i);
  // A topic brings four references, the reading list four for each of six topics, so 24, and a
  // greeting none.
  assert.deepEqual(
    [answer, long, none].map(({ record }) => record.references.length),
    [4, 24, 0],
  );

  // Set only after the three answers above are complete, so that it cannot cut one of them.
  await cloud.controls.cut("medisearch", { afterPieces: 2 });
  // The request itself has to succeed, since post is awaited before assert.rejects is called. Only
  // reading the body may fail.
  await assert.rejects((await post("medisearch", { prompt: "asma" })).text());
});

test("streams a podcast of real MP3 segments, or stops with an error on demand", async () => {
  // The match keeps the error to the notes that contain "falla", so both podcasts can run at the
  // same time.
  await cloud.controls.vary("podcast", "error-after-two", { match: "falla" });
  const events = async (noteContent: string) =>
    (await lines("podcast", { noteContent })).map((line) => JSON.parse(line));
  const [whole, broken] = await Promise.all([events("notas"), events("falla")]);
  assert.equal(whole.map(({ type }) => type).join(" "), `status script ${"segment ".repeat(6)}done`);
  assert.equal(broken.map(({ type }) => type).join(" "), "status script segment segment error");

  const audio = whole.flatMap((event) => (event.audio ? [Buffer.from(event.audio, "base64")] : []));
  // An ID3 tag followed by the Info header that encoders write into MP3 files of constant bit
  // rate.
  assert.match(audio[0]?.toString("latin1", 0, 200) ?? "", /^ID3.*Info/s);
  // Bytes times 8 over 32,000 bits per second gives seconds, so 45 seconds need more than 180,000
  // bytes.
  assert.ok((Buffer.concat(audio).length * 8) / 32_000 > 45, "over 45 seconds at 32 kbit/s");
});

test("reads the text of the files that it is given", async () => {
  // Gives the text or else the error, so one table of patterns covers both. An empty text is kept,
  // because ?? passes over only null and undefined; the blank PDF relies on that.
  const extract = async (path: string, field: string, file: string, fileName = basename(file)) => {
    const { text, error } = await json(path, { [field]: readFileSync(file, "base64"), fileName });
    return text ?? error;
  };
  // The requests start while the table is built and run side by side; the loop below only awaits
  // them in turn. The readable PDF is sent twice, and fails under the name "ilegible.pdf".
  const cases: [Promise<string>, RegExp][] = [
    [
      extract("extract-pdf", "pdfBase64", sampleFiles.pdf),
      /^Apendicitis aguda\n.*la causa más frecuente de abdomen agudo.*absceso\.$/s,
    ],
    [extract("extract-pdf", "pdfBase64", sampleFiles.blankPdf), /^$/],
    [extract("extract-pdf", "pdfBase64", sampleFiles.docx), /^No fue posible extraer/],
    [extract("extract-pdf", "pdfBase64", sampleFiles.pdf, "ilegible.pdf"), /^No fue posible extraer/],
    [extract("extract-docx", "docxBase64", sampleFiles.docx), /^Neumonía adquirida en la comunidad\nQué es\n/],
    [extract("ocr", "imageBase64", sampleFiles.wideJpeg), /^Cetoacidosis diabética.*2048×1152/s],
  ];
  for (const [text, expected] of cases) assert.match(await text, expected);
  const large = { pdfBase64: oversizedPdf().toString("base64"), fileName: "vacío.pdf" };
  assert.deepEqual(await json("extract-pdf", large), { text: "" });
});

test("makes as many different flashcards as asked, and an infographic in the asked ratio", async () => {
  const noteContent = "--- a.pdf ---\nEl esternocleidomastoideo gira la cabeza hacia el lado opuesto.";
  for (const difficulty of ["basic", "intermediate", "advanced"] as const) {
    const cards = makeFlashcards({ noteContent, count: 20, difficulty });
    // A set drops repeated fronts, so a size of 20 means that no two cards ask the same.
    assert.equal(new Set(cards.map(({ front }) => front)).size, 20);
    assert.ok(cards.some(({ back }) => back === "esternocleidomastoideo"));
  }
  const { image } = await json("infographic", { noteContent, aspectRatio: "9:16", colorScheme: "red" });
  const { format, width, height } = await sharp(Buffer.from(image, "base64")).metadata();
  // 9 / 16 has an exact binary value, so strict equality holds for sides such as 720 by 1280.
  assert.deepEqual([format, width / height], ["png", 9 / 16]);
});

test("runs a virtual patient from the interview to the evaluation", async () => {
  const { caseToken, caseData } = await json("virtual-patient", { action: "generate-case", specialty: "Cardiología" });
  // The rest of the body is spread last, so a caller can replace the token, as the stale one below
  // does.
  const call = (action: string, more: object) => json("virtual-patient", { action, caseToken, ...more });
  const message = "¿Desde cuándo está así?";
  const fallbackCase = { evaluationRubric: caseData.evaluation, studentDiagnosis: "pericarditis" };
  // These calls need the token from the first request but not each other, so they run together.
  const [reply, { exam }, { feedback }, expired, second] = await Promise.all([
    streamed("virtual-patient", { action: "patient-response", caseToken, message }),
    call("get-exam", { examId: "exam_3" }),
    call("evaluate", { diagnosis: "IAM", history: [{ role: "user", content: message }], examsRequested: ["exam_0"] }),
    call("get-exam", { examId: "exam_0", caseToken: "stale" }),
    streamed("medgemma", { prompt: `Evalúa.\n\n${JSON.stringify(fallbackCase)}` }),
  ]);
  assert.match(reply.text, /^Hace como una hora/);
  assert.deepEqual([exam.id, exam.name], ["exam_3", caseData.availableExams[3]]);
  // One question and one exam go with this diagnosis. The next test gets 82 for a topic's name
  // with neither.
  assert.equal(feedback.score, 88);
  assert.deepEqual(expired, { error: "El caso ha expirado" });
  // The reply is JSON inside a Markdown code fence, which has to come off before parsing.
  assert.equal(JSON.parse(second.text.replace(/^```json|```$/g, "")).score, 55);
});

// Guards the word stems of the topics against overlap: a name must lead back to its own topic, and
// a new topic whose name counts as right for another one would reach 80 and fail. The last
// argument of each assertion names the culprit.
test("every script answers to its own name, and scores it, its differentials and the other illnesses apart", () => {
  for (const topic of TOPICS) {
    const score = (diagnosis: string) => evaluate(topic, diagnosis, [], []).score;
    assert.equal(topicIn(topic.name), topic);
    assert.equal(score(topic.name), 82, topic.name);
    for (const differential of topic.simulation.differentials) assert.equal(score(differential), 55, differential);
    for (const other of TOPICS) assert.ok(other === topic || score(other.name) < 80, other.name);
  }
});

test("the daily case changes each day, leans to the interests and moves its right answer about", () => {
  // Days 10 to 23, which need no padding to make valid dates. Fourteen days in a row hold seven
  // even and seven odd ones, hence the seven cardiology cases.
  const days = Array.from({ length: 14 }, (_, day) => dailyCase(`2026-03-${day + 10}`, ["Cardiología"]));
  assert.equal(new Set(days.map(({ id }) => id)).size, 14);
  assert.equal(days.filter(({ specialty }) => specialty === "Cardiología").length, 7);
  const places = days.map(({ answers, rightAnswer }) =>
    answers.items.findIndex(({ answer }) => answer === rightAnswer),
  );
  assert.deepEqual([...new Set(places)].sort(), [0, 1, 2, 3]);
});
