/*
 * Draws the thumbnail of an interactive video: a dark frame with a heartbeat, a question card and
 * a timeline. The played part of the timeline ends at x = 48 + 250 = 298, on the middle marker.
 */
import { MINT, SKY } from "../logo";
import { glow, type Picture, svg } from "../picture";

/**
 * The bar standing in for text is 8 high and starts 13 down, which centres it in the 34-unit
 * button. Buttons are placed 44 apart, leaving gaps of 10.
 */
const option = (y: number, chosen: boolean) => `
  <rect x="372" y="${y}" width="204" height="34" rx="10" fill="${chosen ? MINT : "#fff"}" opacity="${chosen ? 0.9 : 0.1}"/>
  <rect x="388" y="${y + 13}" width="${chosen ? 120 : 150}" height="8" rx="4" fill="${chosen ? "#04221d" : "#fff"}" opacity=".6"/>`;

/** A paused lesson with a question beside it. */
const still = `<rect width="640" height="360" fill="#071319"/>${glow(170, 160, 280, SKY, 0.3)}${glow(500, 260, 260, MINT, 0.14)}
  <path d="M0 176h70l22-30 26 62 34-140 36 190 26-104 18 22h110" fill="none" stroke="${MINT}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>
  <rect x="356" y="52" width="236" height="220" rx="18" fill="#0c2029" stroke="#fff" stroke-opacity=".14"/>
  <path d="M378 80h180M378 100h120" stroke="#fff" stroke-width="10" stroke-linecap="round" opacity=".85"/>
  ${option(130, false)}${option(174, true)}${option(218, false)}
  <path d="M48 306h544" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".2"/>
  <path d="M48 306h250" stroke="${MINT}" stroke-width="5" stroke-linecap="round"/>
  ${[150, 298, 470].map((x) => `<circle cx="${x}" cy="306" r="8" fill="#fff"/>`).join("")}`;

export const pictures: Picture[] = [{ file: "video_thumbnails/qia.jpg", width: 1120, svg: svg(640, 360, still) }];
