/*
 * Checks the sample records against each other and against the files they name. One hook opens a
 * cloud and gathers the records of every model into `rows`; the tests share both and only read
 * them, so they don't depend on their order.
 */
import assert from "node:assert/strict";
import { before, test } from "node:test";
import { PDFDocument } from "@cantoo/pdf-lib";
import { loadRecords } from "../../src/backend/schema/loadRecords";
import { ignore } from "../../src/lib/errors";
import type { Cloud } from "../cloud";
import { openCloud } from "../lifecycle";
import { clipOf } from "../video/clips";
import { ids, pdfKeys } from "./ids";

let cloud: Cloud;
let rows: Record<string, unknown>[];

before(async () => {
  cloud = await openCloud("http://127.0.0.1:4100", undefined, ignore);
  rows = [...loadRecords().records.values()].flatMap((model) => cloud.records.all(model));
});

test("every named sample exists, and nothing points at a record that does not", () => {
  // A record is known by its `id`, else its `productId`, else its `mail`. The last lets a `userID`
  // that holds an email find its user.
  const keys = new Set(rows.map((row) => row.id ?? row.productId ?? row.mail));
  // Matches the whole field name, with either ending: `userID` and `userId` count, but `clientID`
  // doesn't. A new kind of link is checked only once its name is added here.
  const pointer = /^(product|quiz|case|teacher|lesson|module|course|video|trailer|playlist|house|tag|medal|user)I[Dd]$/;
  const targets = rows
    .filter((row) => row.playlistID !== ids.playlist.odd)
    .flatMap((row) => Object.entries(row).flatMap(([field, value]) => (pointer.test(field) ? [value] : [])));
  // `ids` is two levels deep, groups of named ids, so one flattening step is enough.
  const named = Object.values(ids).flatMap((group) => Object.values(group));
  assert.deepEqual(
    [...named, ...targets].filter((id) => !keys.has(id)),
    [],
  );
});

test("every case has exactly one right option", () => {
  const answers = cloud.records.all("Answer");
  for (const { id, rightAnswer } of cloud.records.all("Case")) {
    // No match fails as well as two, and the message is the id of the case.
    assert.equal(answers.filter(({ caseID, answer }) => caseID === id && answer === rightAnswer).length, 1, id);
  }
});

test("every video plays, but for the one that is meant to be missing", () => {
  // Rows without a video have no string in either field and are passed over.
  const unplayable = rows.filter(({ videoID, trailerID }) =>
    [videoID, trailerID].some((video) => typeof video === "string" && !clipOf(video)),
  );
  assert.deepEqual(
    unplayable.map(({ id, productId }) => id ?? productId),
    [ids.surgery.missingStream],
  );
});

test("the sample documents are real PDFs", async () => {
  const cases = [
    [pdfKeys.onePage, 1],
    [pdfKeys.long, 10],
    [`${ids.course.flat}/certificado.pdf`, 1],
  ] as const;
  for (const [key, pages] of cases) {
    // Objects are stored under `public/`, which the sample keys leave out.
    const stored = await cloud.objects.get(`public/${key}`);
    assert.equal((await PDFDocument.load(stored?.bytes ?? "")).getPageCount(), pages, key);
  }
});
