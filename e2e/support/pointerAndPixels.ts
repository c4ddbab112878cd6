import type { Locator } from "@playwright/test";
import sharp from "sharp";
import type { App } from "./App";

/** Carries one view onto the middle of another with the mouse, without scrolling on the way. */
export async function dragOnto(source: Locator, target: Locator): Promise<void> {
  const { mouse } = source.page();
  await source.hover();
  const box = await target.boundingBox();
  if (!box) throw new Error("There is nothing to drop on");
  await mouse.down();
  await mouse.move(box.x + box.width / 2, box.y + box.height / 2, { steps: 8 });
  await mouse.up();
}

const pixelsOf = (screenshot: Buffer) => sharp(screenshot).removeAlpha().raw().toBuffer();

/** Red, green and blue of one point of the screen. */
export async function colourAt(app: App, x: number, y: number): Promise<number[]> {
  return [...(await pixelsOf(await app.page.screenshot({ clip: { x, y, width: 1, height: 1 } })))];
}

/** Whether the middle of a view has no colour in it. */
export async function isGrey(view: Locator): Promise<boolean> {
  const box = await view.boundingBox();
  if (!box) return false;
  const clip = { x: box.x + box.width / 3, y: box.y + box.height / 3, width: box.width / 3, height: box.height / 3 };
  const pixels = await pixelsOf(await view.page().screenshot({ clip }));
  return pixels.every((channel, at) => Math.abs(channel - pixels.readUInt8(at - (at % 3))) < 8);
}
