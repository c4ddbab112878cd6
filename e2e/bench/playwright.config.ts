import { defineConfig } from "@playwright/test";
import journeys from "../../playwright.config";

// One at a time, so that no measure competes with another for the processor.
export default defineConfig(journeys, {
  testDir: ".",
  testMatch: "*.bench.ts",
  outputDir: "../../test-results",
  workers: 1,
  timeout: 900_000,
  expect: { timeout: 60_000 },
  use: { actionTimeout: 60_000, screenshot: "off" },
});
