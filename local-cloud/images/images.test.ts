/*
 * Tests the image routes over HTTP against one test cloud that both tests share. Uploads are put
 * directly into storage, fetched through imageAddress, and judged by status or by the type and
 * size of the picture that comes back.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import sharp from "sharp";
import { testCloud } from "../testing/testCloud";
import { imageAddress } from "./address";

const cloud = testCloud();

/**
 * Gives the bare status number on failure, otherwise a summary such as "image/png 60x20".
 */
async function describe(address: string) {
  const response = await fetch(address);
  if (!response.ok) return response.status;
  const { width, height } = await sharp(await response.arrayBuffer()).metadata();
  return `${response.headers.get("content-type")} ${width}x${height}`;
}

test("serves an upload by its bytes, resized on request, whatever its address holds", async () => {
  const key = "users/año ???>>>~~~.webp";
  const png = sharp({ create: { width: 60, height: 20, channels: 3, background: "red" } }).png();
  await cloud.controls.putObject(`public/${key}`, await png.toBuffer(), "image/*");
  // Makes sure this key yields base64 with both "/" and "+", the characters that a path could
  // garble.
  assert.match(imageAddress(cloud, key).slice(cloud.settings.hosts.imageCdn.length + 1), /\/.*\+/);

  assert.equal(await describe(imageAddress(cloud, key)), "image/png 60x20");
  const resize = { width: 300, height: 300, fit: "cover" };
  // "cover" fills the whole square, so the 60x20 picture is enlarged and cropped to exactly
  // 300x300.
  assert.equal(await describe(imageAddress(cloud, key, { resize })), "image/png 300x300");
});

test("draws any other key, and refuses what cannot be a picture", async () => {
  await cloud.controls.putObject("public/notes.webp", "text");
  assert.match(String(await describe(imageAddress(cloud, "surgeries/heart.webp"))), /^image\/webp/);
  // The word "missing" in a key turns off the drawing that "heart.webp" gets.
  assert.equal(await describe(imageAddress(cloud, "covers/missing.webp")), 404);
  assert.equal(await describe(imageAddress(cloud, "notes.webp")), 400);
  assert.equal(await describe(`${cloud.settings.hosts.imageCdn}/%%not-base64`), 400);
});
