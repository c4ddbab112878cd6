/*
 * Draws a certificate with a heartbeat, a ribbon and a gold seal, and lists it as a single
 * picture.
 */
import { glow, type Picture, sparkle, svg } from "../picture";

const MINT = "#00ffd1";
const GOLD = "#ffc933";

/**
 * Painted from back to front. The ribbon tails come before the seal, whose disc of radius 16 hides
 * their upper ends. The sheet is 114 units wide and leaves 18 on either side of the 150-unit box
 * for the glow and sparkles.
 */
const certificate = `
  ${glow(75, 75, 75, MINT, 0.3)}
  <rect x="18" y="32" width="114" height="80" rx="7" fill="#f4f8fa"/>
  <rect x="24" y="38" width="102" height="68" rx="3" fill="none" stroke="#38bdf8" stroke-width="1.5"/>
  <path d="M52 53h46" stroke="#1d2433" stroke-width="5" stroke-linecap="round"/>
  <path d="M40 66h70M46 75h58" stroke="#b6c2cc" stroke-width="3" stroke-linecap="round"/>
  <path d="M35 94h9l4-8 5 14 4-9 2 3h11" fill="none" stroke="#00b89a" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="m97 106-7 26 9-4 5 8 5-26ZM115 106l7 26-9-4-5 8-5-26Z" fill="#f14362"/>
  <circle cx="106" cy="100" r="16" fill="${GOLD}"/><circle cx="106" cy="100" r="11.5" fill="#e09a12"/>
  <path d="m100 100 4.5 4.5 8-9" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>
  ${sparkle(22, 18, 7, GOLD)}${sparkle(130, 19, 5, MINT)}${sparkle(44, 128, 5, MINT)}`;

export const pictures: Picture[] = [{ file: "courses/certificate.png", width: 450, svg: svg(150, 150, certificate) }];
