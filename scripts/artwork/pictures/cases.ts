/*
 * Draws the pictures for a case's result, one each for the wrong, medium and congrats files. Each
 * drawing is a fragment in a 200-unit box that `badge` sets on a white disc and outlines in ink,
 * so the fragments state only their fills and any thinner stroke.
 */
import { type Picture, sparkle, svg } from "../picture";

const INK = "#1d2433";
const GOLD = "#ffc933";
const BLUE = "#6ba2fc";

/** An outlined drawing on a white disc, which reads on each of the three result colours. */
const badge = (drawing: string) =>
  svg(
    200,
    200,
    `<circle cx="100" cy="100" r="98" fill="#fff" opacity=".3"/><circle cx="100" cy="100" r="84" fill="#fff"/>
    <g stroke="${INK}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round">${drawing}</g>`,
  );

/**
 * The white pages close at the top of the gutter, and the `v66` after the `Z` then draws the spine
 * from y = 72 to 138.
 */
const book = `
  <path d="M42 74v68h46q12 9 24 0h46V74Z" fill="${BLUE}"/>
  <path d="M100 72Q80 56 52 62v68q28-6 48 8 20-14 48-8V62q-28-6-48 10Zv66" fill="#fff"/>
  <path d="M64 80q13-1 24 5M64 95q13-1 24 5M64 110q13-1 24 5M112 100q11-6 24-5M112 115q11-6 24-5" fill="none" stroke-width="3"/>
  <path d="M120 62v24l7-6 7 4V61Z" fill="#ff6347" stroke-width="3"/>`;

const climb = `
  <path d="M54 144v-24h24v24Z" fill="#e0f1f2"/><path d="M88 144v-42h24v42Z" fill="${BLUE}"/>
  <path d="M122 144V82h24v62Z" fill="#09efc8"/>
  <path d="M46 144h108M54 100l24-22 14 8 30-30m-18-1h19v19" fill="none"/>`;

/**
 * The sparkles switch the stroke off because they are scaled paths: the inherited outline of 4
 * would grow to 36 on the one with radius 9.
 */
const trophy = `
  <path d="M70 64H52q-2 32 26 36M130 64h18q2 32-26 36" fill="none"/>
  <path d="M93 116h14v18H93Z" fill="${GOLD}"/><path d="M68 52h64v32a32 33 0 0 1-64 0Z" fill="${GOLD}"/>
  <path d="M78 134h44l6 18H72Z" fill="${BLUE}"/>
  <path d="M95 68h10v9h9v10h-9v9H95v-9h-9V77h9Z" fill="#fff" stroke-width="3"/>
  <g stroke="none">${sparkle(50, 122, 9, GOLD)}${sparkle(152, 118, 7, BLUE)}${sparkle(100, 35, 7, GOLD)}</g>`;

export const pictures: Picture[] = [
  { file: "cases/wrong.png", width: 600, svg: badge(book) },
  { file: "cases/medium.png", width: 600, svg: badge(climb) },
  { file: "cases/congrats.png", width: 600, svg: badge(trophy) },
];
