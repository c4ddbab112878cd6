/*
 * Composes the game's map from reusable fragments. Terrain outlines are written in map
 * coordinates, while mountains, trees, waves, towns and boats are drawn around an origin and put
 * in place by `at` or `scatter`. The map paints sea, land, river, roads and towns first and the
 * scattered pieces after them, so that order decides what covers what.
 */
import { type Picture, svg } from "../picture";

// A board-game landscape rather than a true map. Its three towns lie under the demonstration's points.

type Place = [x: number, y: number];

/**
 * The same coordinates are written into `ROADS`, so moving a town means moving the road's points
 * too.
 */
const TOWNS: Place[] = [
  [564, 522],
  [576, 324],
  [744, 612],
];

/**
 * Runs 40 units past the canvas where the land meets its edge, which keeps the shore line out of
 * sight there. It is stroked 80 wide for the shallows, then filled with a narrower sandy edge.
 */
const LAND =
  "M-40-40H800C770 60 850 130 815 230C785 320 830 400 900 450C980 505 1060 470 1100 400C1130 350 1200 360 1240 380V940H1010C960 840 870 800 760 800C620 800 520 750 430 680C350 615 370 520 300 440C230 360 200 250 110 200C50 165 0 170-40 150Z";
const ROADS =
  "M470-10C470 130 600 190 576 324S520 450 564 522S690 560 744 612S960 640 1210 730M564 522C500 540 450 560 404 590M576 324C660 330 730 300 790 300";
/**
 * Stroked in the sea's colour over the land, and before the roads so that they cross above it.
 */
const RIVER = "M330 40C380 130 330 200 400 270S420 400 345 470";

/**
 * Scaling comes after the move, so a drawing grows around its own origin and stays on its place.
 */
const at = ([x, y]: Place, drawing: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;
/**
 * Sizes cycle through 0.85, 1.01 and 1.17 by position in the list, so inserting a place resizes
 * those after it.
 */
const scatter = (places: Place[], drawing: string) =>
  places.map((place, index) => at(place, drawing, 0.85 + (index % 3) * 0.16)).join("");

/**
 * The origin is the middle of the foot, so a place marks where it stands.
 */
const mountain = `<path d="M-52 0L0-78L52 0Z" fill="#b9a183"/><path d="M0-78L52 0H8Z" fill="#9a8267"/>
  <path d="M0-78L18-51L6-56L-4-47L-17-53Z" fill="#fff"/>`;
const tree = `<path d="M0 0V-14" stroke="#7a5b3a" stroke-width="5"/><circle cy="-26" r="16" fill="#4fae6d"/>
  <circle cx="-5" cy="-30" r="8" fill="#6cc687"/>`;
const wave = `<path d="M-30 0q15-14 30 0t30 0" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="5" stroke-linecap="round"/>`;
/**
 * `y` is the foot of the building. Dashes on two vertical lines make the windows: with y = 20 and
 * a height of 44, they run from -16 to 14, room for three dashes of 5 with gaps of 6.
 */
const block = (x: number, y: number, height: number, color: string) =>
  `<rect x="${x}" y="${y - height}" width="24" height="${height}" rx="3" fill="${color}"/>
   <path d="M${x + 7} ${y - height + 8}V${y - 6}M${x + 17} ${y - height + 8}V${y - 6}" stroke="#fff" stroke-width="4" stroke-dasharray="5 6"/>`;
/**
 * The buildings stay at least 62 units to either side, which leaves the middle of the disc free.
 */
const town = `<circle r="78" fill="#fbf3dc"/>${block(-112, 20, 44, "#f0876a")}${block(-86, 4, 66, "#6b83c9")}
  ${block(62, -4, 60, "#e9b44c")}${block(88, 14, 40, "#6b83c9")}`;
const boat = `<path d="M-34 0H34L22 16H-22Z" fill="#e4572e"/><path d="M2-4V-58L34-4ZM-4-4V-42L-28-4Z" fill="#fff"/>`;

const map = svg(
  1200,
  900,
  `<rect width="1200" height="900" fill="#a5dcf2"/>
   <path d="${LAND}" fill="none" stroke="#c4eaf8" stroke-width="80"/>
   <path d="${LAND}" fill="#cfe8b0" stroke="#f6e7b8" stroke-width="24"/>
   <path d="${RIVER}" fill="none" stroke="#a5dcf2" stroke-width="14" stroke-linecap="round"/>
   <g fill="none"><path d="${ROADS}" stroke="#fff" stroke-width="18"/>
     <path d="${ROADS}" stroke="#e9b44c" stroke-width="4" stroke-dasharray="16 14"/></g>
   ${TOWNS.map((place) => at(place, town)).join("")}
   ${scatter(
     [
       [160, 110],
       [250, 150],
       [270, 250],
       [640, 130],
       [715, 190],
       [570, 710],
       [1050, 830],
       [1130, 860],
     ],
     mountain,
   )}
   ${scatter(
     [
       [420, 170],
       [560, 70],
       [700, 420],
       [745, 450],
       [470, 440],
       [900, 580],
       [960, 560],
       [1100, 560],
       [1150, 490],
       [1060, 620],
       [690, 750],
       [850, 740],
       [900, 730],
       [470, 650],
     ],
     tree,
   )}
   ${scatter(
     [
       [90, 380],
       [170, 540],
       [80, 720],
       [380, 820],
       [620, 870],
       [950, 110],
       [1110, 200],
       [930, 330],
     ],
     wave,
   )}
   ${at([230, 700], boat)}${at([1030, 260], boat, 0.8)}`,
);

export const pictures: Picture[] = [{ file: "minGame/mapa.webp", width: 1200, svg: map, opaque: true }];
