import { expect } from "@playwright/test";
import type { App } from "./App";

/** The picture of the player in view. A browser's own controls are out of a journey's reach, so this stands in. */
export function videoOf(app: App) {
  const element = app.page.locator("video").filter({ visible: true });
  const ready = () =>
    expect.poll(() => element.evaluate((video: HTMLVideoElement) => video.readyState)).toBeGreaterThan(1);
  return {
    element,
    ready,
    position: () => element.evaluate((video: HTMLVideoElement) => video.currentTime),

    async playFrom(second: number): Promise<void> {
      await ready();
      await element.evaluate((video: HTMLVideoElement, from) => {
        video.currentTime = from;
        return video.play();
      }, second);
    },

    /** Keeps a playing video at one second, so that the player meets it however busy the machine is. */
    async standAt(second: number): Promise<void> {
      await ready();
      await element.evaluate((video: HTMLVideoElement, at) => {
        video.playbackRate = 0;
        video.currentTime = at;
      }, second);
    },
  };
}
