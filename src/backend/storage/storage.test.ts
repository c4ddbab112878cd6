import { setUpCloud } from "@testing/cloud";
import { settings } from "../settings/settings";
import { getOptimizedCloudFrontImage, getStaticUrlImg } from "./addresses";
import { createJsonReader, getStaticConentFile, getStaticUrlPdf, uploadFileInS3 } from "./objects";

const cloud = setUpCloud();

test("an image address is the Base64 text of its request in UTF-8", () => {
  const requestOf = (address: string) =>
    Buffer.from(address.replace(`${settings.hosts.imageCdn}/`, ""), "base64").toString();
  const start = '{"bucket":"ozmilocal-produ","key":"public/cirugía 1.webp"';
  const resize = { width: 300, height: 300, fit: "cover" } as const;

  expect(requestOf(getStaticUrlImg("cirugía 1.webp"))).toBe(`${start}}`);
  expect(requestOf(getOptimizedCloudFrontImage("cirugía 1.webp", { resize }))).toBe(
    `${start},"edits":{"resize":{"width":300,"height":300,"fit":"cover"}}}`,
  );
  expect([getStaticUrlImg(""), getStaticUrlImg(null)]).toEqual(["", ""]);
});

test("a guest reads content files and gets signed addresses", async () => {
  await cloud.putObject("public/faq.json", '[{"q":"¿Cuándo?"}]');
  await cloud.putObject("public/guía final.pdf", "%PDF");
  const files = await Promise.all(["faq.json", "guía final.pdf", "absent.json", ""].map(getStaticConentFile));
  expect(files).toEqual([[{ q: "¿Cuándo?" }], null, null, ""]);
  expect(await (await fetch(String(await getStaticUrlPdf("guía final.pdf")))).text()).toBe("%PDF");
});

test("an object is downloaded again once it has changed, or when nobody can tell", async () => {
  const read = createJsonReader();
  const readTwice = async () => [await read("guía.json"), await read("guía.json")];
  await cloud.putObject("public/guía.json", "1");
  expect(await readTwice()).toEqual([1, 1]);
  await cloud.putObject("public/guía.json", "2");
  expect(await readTwice()).toEqual([2, 2]);
  // Two downloads, and a look before each read but the first.
  expect(await cloud.requests("s3.get")).toHaveLength(5);
  await cloud.fail("s3.get", { times: 1 });
  expect(await readTwice()).toEqual([2, 2]);
});

test("a phone whose clock is an hour slow reads stored files", async () => {
  await cloud.putObject("public/guía.pdf", "%PDF");
  jest.useFakeTimers({ now: Date.now() - 3_600_000, advanceTimers: true });
  const address = await getStaticUrlPdf("guía.pdf").finally(jest.useRealTimers);
  expect(await (await fetch(String(address))).text()).toBe("%PDF");
});

test("an uploaded file's key is its whole path, with the level and the uploader's identity", async () => {
  await cloud.signIn(await cloud.addUser("ana"));
  const headers = { contentType: "application/pdf", cacheControl: "max-age=86400" };
  const plain = await uploadFileInS3("a", "uploads/título.pdf", headers);
  const work = await uploadFileInS3("b", "diplomados/d1", { ...headers, level: "protected", suffix: "lessons/1.pdf" });

  expect(plain?.key).toMatch(/^public\/uploads\/título\.pdf\/us-east-1:[\w-]+\/$/);
  expect(work?.key).toMatch(/^protected\/diplomados\/d1\/us-east-1:[\w-]+\/lessons\/1\.pdf$/);
  expect(await cloud.object(String(work?.key))).toMatchObject({ contentType: "application/pdf" });
});
