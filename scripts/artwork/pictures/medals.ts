/*
 * Draws a row of three medals with sparkles between and around them. Each medal is built in units
 * of its own radius and then scaled, so one drawing serves both sizes.
 */
import { type Picture, sparkle, svg } from "../picture";

type Metal = [light: string, dark: string];

const BRONZE: Metal = ["#f0b183", "#b3642c"];
const SILVER: Metal = ["#f1f5fa", "#97a4b5"];
const GOLD: Metal = ["#ffe58a", "#e09a12"];

/** A medal on its ribbon, hanging from the top edge. */
function medal(x: number, y: number, radius: number, [light, dark]: Metal, ribbon: string): string {
  // `side` is 1 or -1 and mirrors the band. The top is at -y / radius, which scaling turns back
  // into the picture's upper edge: for y = 64 and radius 33, about -1.94 × 33 = -64.
  const band = (side: number) =>
    `<path d="M${side * 0.35} ${-y / radius}H${side}L${side * 0.3} -.8H${side * -0.3}Z" fill="${ribbon}" opacity="${side < 0 ? 1 : 0.72}"/>`;
  // The gradient's id contains only `x`, so medals in one picture need different x positions.
  return `
    <linearGradient id="metal-${x}" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
    <g transform="translate(${x} ${y}) scale(${radius})">
      ${band(1)}${band(-1)}
      <circle r="1" fill="url(#metal-${x})"/>
      <circle r=".76" fill="${dark}" fill-opacity=".45" stroke="${light}" stroke-width=".06"/>
      <path d="M-.15-.46h.3v.31h.31v.3h-.31v.31h-.3v-.31h-.31v-.3h.31Z" fill="#fff" stroke="#fff" stroke-width=".06" stroke-linejoin="round"/>
    </g>`;
}

const row = [
  medal(56, 56, 25, SILVER, "#38bdf8"),
  medal(204, 56, 25, BRONZE, "#7c4dff"),
  medal(130, 64, 33, GOLD, "#00c9a7"),
  sparkle(16, 44, 6, GOLD[1]),
  sparkle(90, 88, 4, GOLD[1]),
  sparkle(172, 30, 5, GOLD[1]),
  sparkle(244, 78, 6, GOLD[1]),
];

export const pictures: Picture[] = [{ file: "Medal/medals.png", width: 780, svg: svg(260, 100, row.join("")) }];
