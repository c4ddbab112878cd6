import { availableParallelism } from "node:os";
import { defineConfig } from "@playwright/test";
import { findChromium } from "./scripts/chromium";

export default defineConfig({
  testDir: "e2e",
  fullyParallel: true,
  forbidOnly: true,
  workers: Math.max(1, Math.floor(availableParallelism() * 0.6)),
  // A step of a second or two takes half a minute on a machine that is busy with other work.
  timeout: 360_000,
  expect: { timeout: 60_000 },
  reporter: "list",
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: "es-MX",
    timezoneId: "America/Mexico_City",
    actionTimeout: 60_000,
    screenshot: "only-on-failure",
    launchOptions: {
      executablePath: findChromium(),
      args: [
        "--disable-quic",
        "--use-fake-device-for-media-stream",
        // The headless shell cannot ask for the microphone, and would refuse it.
        "--use-fake-ui-for-media-stream",
        // Skia needs WebGL, and a test machine has no graphics card.
        "--enable-unsafe-swiftshader",
      ],
    },
  },
});
