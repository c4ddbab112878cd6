/*
 * Draws a tall game cover: a night gradient with coloured glows, faint rings and a controller in
 * front. The rings and the controller are fragments that the cover places over the background, and
 * the cable runs out past the left edge.
 */
import { MINT, SKY } from "../logo";
import { glow, type Picture, sparkle, svg } from "../picture";

const INK = "#0b1f4a";

/**
 * Each ring is fainter than the one inside it, with opacities of 0.2, 0.14 and 0.08. Fill, colour
 * and line width come from the group around them in the cover. The largest spans x = 40 to 860,
 * inside the 900 units.
 */
const rings = [250, 330, 410]
  .map((radius, ring) => `<circle cx="450" cy="760" r="${radius}" stroke-opacity="${0.2 - ring * 0.06}"/>`)
  .join("");

/**
 * Drawn around its own origin and used twice: a blue copy shifted down by 18 gives the pale front
 * its thickness.
 */
const SHELL =
  "M-140-110H140C200-110 226-70 238-10L258 96C272 172 186 204 144 144L104 88H-104L-144 144C-186 204-272 172-258 96L-238-10C-226-70-200-110-140-110Z";

/** A game controller whose cable is a heartbeat. */
const controller = `
  <g transform="translate(450 790) rotate(-7) scale(.9)">
    <path d="M0-104V-170q0-30-30-30H-90l-22 34-34-120-38 150-26-64H-560" fill="none" stroke="${MINT}" stroke-width="12"
      stroke-linecap="round" stroke-linejoin="round"/>
    <path d="${SHELL}" transform="translate(0 18)" fill="#8fb8e8"/><path d="${SHELL}" fill="#f4f9ff"/>
    <path d="M-140-48V32M-180-8H-100" stroke="#fb1e57" stroke-width="34" stroke-linecap="round"/>
    <circle cx="140" cy="-46" r="20" fill="#ffe03d"/><circle cx="178" cy="-8" r="20" fill="#fb1e57"/>
    <circle cx="140" cy="30" r="20" fill="#00c896"/><circle cx="102" cy="-8" r="20" fill="${SKY}"/>
    <path d="M-34-8H-16M16-8H34" stroke="${INK}" stroke-opacity=".35" stroke-width="14" stroke-linecap="round"/>
  </g>`;

// The top and the foot stay dark and empty: titles and menus are written over them in white.
const cover = svg(
  900,
  1600,
  `<linearGradient id="night" x2="0" y2="1">
     <stop stop-color="${INK}"/><stop offset=".5" stop-color="#123c8c"/><stop offset="1" stop-color="#070f2b"/>
   </linearGradient>
   <rect width="900" height="1600" fill="url(#night)"/>
   ${glow(450, 760, 560, SKY, 0.5)}${glow(800, 1040, 380, MINT, 0.2)}${glow(60, 480, 400, "#a855f7", 0.3)}
   <g fill="none" stroke="#fff" stroke-width="3">${rings}</g>
   ${controller}
   ${sparkle(680, 560, 40, "#ffe03d")}${sparkle(600, 490, 18, "#fff")}${sparkle(170, 1020, 26, MINT)}${sparkle(760, 960, 16, "#fff")}`,
);

export const pictures: Picture[] = [{ file: "minGame/portada1.webp", width: 900, svg: cover, opaque: true }];
