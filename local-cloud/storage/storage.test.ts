/*
 * Runs the real Amplify storage client, and plain `fetch`, against a local cloud. The tests cover
 * the spelling of keys, uploads in parts, the owner's rights over protected objects, and unsigned
 * access to public ones. Objects are looked at from both sides: through the client or an address,
 * and through the cloud's controls.
 */
import assert from "node:assert/strict";
import { randomBytes } from "node:crypto";
import { test } from "node:test";
import { downloadData, getProperties, getUrl, uploadData } from "aws-amplify/storage";
import { identityIdOf } from "../identity/ids";
import { DOCTOR, testCloud } from "../testing/testCloud";

const cloud = testCloud();
const readText = async (path: string) => (await downloadData({ path }).result).body.text();

test("a guest writes and reads keys of any spelling, with their headers", async () => {
  // These keys hold what an address would otherwise treat specially: a blank, an accent, "%", "+",
  // "?", "#", a closing slash and an empty segment. Each path is also its own content, so a mix-up
  // of two keys would show in the text.
  for (const path of ["public/uploads/título 100%+1.pdf/", "public/talyx/a@b.co/x?y#z.json", "public/a//b"]) {
    await uploadData({ path, data: path, options: { contentType: "image/*", cacheControl: "max-age=86400" } }).result;
    assert.equal(await readText(path), path);
    assert.deepEqual(await cloud.controls.objectKeys(path), [path]);
    const { headers } = await fetch((await getUrl({ path })).url);
    assert.deepEqual([headers.get("content-type"), headers.get("cache-control")], ["image/*", "max-age=86400"]);
  }
  await assert.rejects(readText("public/missing.json"), { name: "NoSuchKey" });
  // An answer to HEAD has no body, so the error code in the XML cannot reach the client, which
  // reports NotFound instead of NoSuchKey.
  await assert.rejects(getProperties({ path: "public/missing.json" }), { name: "NotFound" });
});

/** As much of a browser's FileReader as the client needs for the checksums of parts. */
class PartReader {
  result?: ArrayBuffer;
  onload?: () => void;
  async readAsArrayBuffer(blob: Blob) {
    this.result = await blob.arrayBuffer();
    // Called after `result` is set, because the handler reads it from there.
    this.onload?.();
  }
}

test("joins the parts of a large upload", async () => {
  Object.assign(globalThis, { FileReader: PartReader });
  // At 11 MiB this is well over the size that goes up in one piece. Random bytes make parts joined
  // in the wrong order fail the comparison.
  const data = randomBytes(11 * 1024 * 1024);
  await uploadData({ path: "public/large.bin", data: new Blob([data]), options: { contentType: "video/mp4" } }).result;
  const stored = await cloud.controls.object("public/large.bin");
  assert.ok(stored?.bytes.equals(data));
  assert.equal(stored?.contentType, "video/mp4");
});

test("keeps protected objects to their owner's writes and to signed reads that expire", async () => {
  const path = `protected/diplomados/x/${identityIdOf(DOCTOR.email)}/tarea.pdf`;
  // Still a guest here, so the doctor's identity id in the key is not the caller's own and the
  // write is refused.
  await assert.rejects(uploadData({ path, data: "ajena" }).result, { name: "AccessDenied" });
  await cloud.signIn();
  // The client fills in the identity id of the signed-in user, which must equal the one computed
  // for `path`, or the read below would find nothing.
  await uploadData({ path: ({ identityId }) => `protected/diplomados/x/${identityId}/tarea.pdf`, data: "mía" }).result;

  const { url } = await getUrl({ path });
  assert.equal(await (await fetch(url)).text(), "mía");
  // Without its query the address carries no signature, and "protected/" is closed to a caller
  // without an identity.
  assert.equal((await fetch(url.origin + url.pathname)).status, 403);
  // Expiry is checked before the caller's rights, so the old date decides the message.
  url.searchParams.set("X-Amz-Date", "20200101T000000Z");
  assert.match(await (await fetch(url)).text(), /<Code>AccessDenied<\/Code><Message>Request has expired/);
});

test("serves public objects unsigned and in ranges, but takes no unsigned write", async () => {
  await cloud.controls.putObject("public/clip uno.mp4", "0123456789");
  const address = `${cloud.settings.hosts.storage}/public/clip uno.mp4`;
  // Both ends of a range count: 2-4 is three bytes, "234", out of ten.
  const part = await fetch(address, { headers: { Range: "bytes=2-4" } });
  assert.deepEqual([part.status, part.headers.get("content-range"), await part.text()], [206, "bytes 2-4/10", "234"]);
  assert.equal((await fetch(address, { method: "PUT", body: "x" })).status, 403);
});
