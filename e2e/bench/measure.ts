/*
 * Slows a page down, reduces timings to a median and holds a figure to a multiple of its baseline.
 */
import { type CDPSession, expect, type Page } from "@playwright/test";

/** Makes the processor about as slow as a modest phone's. */
export const SLOWDOWN = 4;

export async function slowDown(page: Page): Promise<CDPSession> {
  const tools = await page.context().newCDPSession(page);
  await tools.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  return tools;
}

/**
 * Of an even count it takes the upper middle value: [4, 1, 3, 2] gives 3. An empty list gives NaN,
 * which no limit accepts.
 */
export function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

export function expectRatio(measure: string, value: number, baseline: number, limit: number): void {
  const ratio = value / baseline;
  const round = (figure: number) => Number(figure.toFixed(2));
  // Only the printed figures are rounded: 1.504 shows as 1.5 yet fails a limit of 1.5.
  console.log(`${measure}: ${round(value)} against ${round(baseline)}, ${round(ratio)}× (limit ${limit}×)`);
  expect.soft(ratio, measure).toBeLessThanOrEqual(limit);
}
