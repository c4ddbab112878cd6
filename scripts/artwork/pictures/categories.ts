/*
 * Draws one square tile per category, with white shapes on a coloured gradient. `TILES` gives each
 * category two colours and a function that returns its shapes, and the small helpers turn
 * coordinates and paint attributes into SVG elements. The final map wraps those shapes in the
 * shared ground, glow and shadow, and takes the file name from the category's key. The shapes
 * depend on that wrapper, since the white paint refers to a gradient defined there.
 */
import { glow, type Picture, sparkle, svg } from "../picture";

// Each subject is drawn in a 200 × 200 box: white shapes, a translucent one behind, and details in the tile's dark ink.
const WHITE = 'fill="url(#paper)"';
/**
 * Needs no gradient: the low opacity lets the tile's colours show through.
 */
const GHOST = 'fill="#fff" opacity=".32"';
/**
 * Returns attributes rather than an element, so a caller can append others, such as an opacity. It
 * already sets `fill`, and a second one would be malformed XML, which is why the play triangle
 * under `playlists` spells out its own paint.
 */
const stroke = (color: string, width: number) =>
  `fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;
const box = (x: number, y: number, width: number, height: number, radius: number, paint: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${paint}/>`;
const disc = (x: number, y: number, radius: number, paint: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" ${paint}/>`;
const path = (outline: string, paint: string) => `<path d="${outline}" ${paint}/>`;
/**
 * Turns the shapes together about the centre of the 200-unit box, so they can be laid out upright
 * first.
 */
const turned = (degrees: number, ...shapes: string[]) =>
  `<g transform="rotate(${degrees} 100 100)">${shapes.join("")}</g>`;

/**
 * `draw` receives the tile's own dark colour as its ink, so details on the white shapes match the
 * ground behind them.
 */
type Tile = [light: string, dark: string, draw: (ink: string) => string[]];

/**
 * A key becomes a file name, so renaming one renames its picture. Shapes are painted in array
 * order, later ones on top. The calculator's keys come from a grid: row 2, column 2 starts at x =
 * 65 + 50 = 115 and y = 92 + 42 = 134, and ends at x = 135, level with the display's right edge.
 */
const TILES: Record<string, Tile> = {
  surgeries: [
    "#ff6b8b",
    "#b3124a",
    (ink) => [
      path("M44 152q46 14 112-8", `${stroke("#fff", 5)} opacity=".45" stroke-dasharray="1 13"`),
      turned(
        42,
        box(90, 16, 21, 92, 10, WHITE),
        box(94, 104, 13, 14, 2, GHOST),
        path("M90 116h21v22q0 26-21 44z", WHITE),
        path("M96 74h9M96 83h9M96 92h9M99 124v18", stroke(ink, 3)),
      ),
    ],
  ],
  calculators: [
    "#5cd2ff",
    "#1560d4",
    (ink) => [
      box(54, 38, 92, 124, 16, WHITE),
      box(65, 50, 70, 32, 8, `fill="${ink}"`),
      path("M72 67h14l6-10 8 19 6-9h22", stroke("#9ff5e6", 3.5)),
      ...[0, 1, 2].flatMap((row) =>
        [0, 1, 2].map((column) =>
          box(65 + column * 25, 92 + row * 21, 20, 15, 5, `fill="${ink}" opacity="${column === 2 ? 0.9 : 0.25}"`),
        ),
      ),
    ],
  ],
  courses: [
    "#ffc857",
    "#e2621b",
    (ink) => [
      path("M60 102v28q40 26 80 0v-28z", GHOST),
      path("M100 54l72 33-72 33-72-33z", WHITE),
      path("M100 87l50 11v30", stroke(ink, 4)),
      box(144, 126, 12, 22, 5, WHITE),
      disc(100, 87, 6, `fill="${ink}"`),
    ],
  ],
  diplomados: [
    "#b79cff",
    "#5326c9",
    (ink) => [
      box(36, 48, 128, 92, 12, WHITE),
      path("M56 72h88M56 90h54M56 106h38", `${stroke(ink, 6)} opacity=".4"`),
      path("M118 128l-5 38 17-10 17 10-5-38z", 'fill="#ffd479"'),
      disc(130, 120, 20, 'fill="#ffb63d"'),
      sparkle(130, 120, 13, "#fff"),
    ],
  ],
  interactive: [
    "#4ef0b0",
    "#058a73",
    (ink) => [
      path(
        "M66 64h68q24 0 30 30l6 32q2 20-16 20-10 0-18-12l-6-8H70l-6 8q-8 12-18 12-18 0-16-20l6-32q6-30 30-30z",
        WHITE,
      ),
      path("M68 84v24M56 96h24", stroke(ink, 8)),
      disc(124, 102, 7, `fill="${ink}"`),
      disc(141, 89, 7, 'fill="#ff6b8b"'),
    ],
  ],
  notebooks: [
    "#2fe6dc",
    "#1a63b8",
    (ink) => [
      turned(-12, box(52, 46, 84, 112, 12, GHOST)),
      turned(
        5,
        box(64, 42, 86, 116, 12, WHITE),
        path("M80 42v116", `${stroke(ink, 4)} opacity=".3"`),
        sparkle(114, 86, 23, ink),
        path("M96 124h38M96 137h24", `${stroke(ink, 5)} opacity=".35"`),
      ),
    ],
  ],
  webinars: [
    "#8ea2ff",
    "#2d35a8",
    (ink) => [
      path("M100 38l64 40H36z", WHITE),
      disc(100, 63, 7, `fill="${ink}"`),
      ...[50, 78, 106, 134].map((x) => box(x, 86, 16, 50, 4, WHITE)),
      box(40, 142, 120, 9, 4, WHITE),
      box(32, 155, 136, 8, 4, GHOST),
    ],
  ],
  talks: [
    "#ff9f6b",
    "#d42f3f",
    (ink) => [
      path("M124 38h36q12 0 12 12v18q0 12-12 12h-16l-14 13V80q-18 0-18-12V50q0-12 12-12z", GHOST),
      path("M142 50v18M133 59h18", stroke("#fff", 5)),
      disc(80, 82, 24, WHITE),
      path("M34 162q0-50 46-50t46 50z", WHITE),
      path("M66 116v14a14 14 0 0028 0v-14M80 144v6", stroke(ink, 4)),
      disc(80, 153, 5, `fill="${ink}"`),
    ],
  ],
  playlists: [
    "#ff8ad8",
    "#9a1fb4",
    (ink) => [
      box(64, 42, 72, 9, 4, GHOST),
      box(52, 57, 96, 9, 4, 'fill="#fff" opacity=".6"'),
      box(40, 73, 120, 84, 16, WHITE),
      path("M89 98l30 17-30 17z", `fill="${ink}" stroke="${ink}" stroke-width="7" stroke-linejoin="round"`),
    ],
  ],
  quizzes: [
    "#b8e65c",
    "#1f8f3d",
    (ink) => [
      path("M58 44h-8v36a30 30 0 0060 0V44h-8", stroke("#fff", 9)),
      path("M80 112v16a31 31 0 0062 0v-14", stroke("#fff", 9)),
      disc(142, 98, 26, GHOST),
      disc(142, 98, 18, WHITE),
      disc(142, 98, 8, `fill="${ink}"`),
    ],
  ],
  podcasts: [
    "#7d8aa5",
    "#222a3d",
    (ink) => [
      path("M44 66q-10 22 0 44M156 66q10 22 0 44", stroke("#5cf2d6", 6)),
      box(79, 38, 42, 78, 21, WHITE),
      path("M91 62h18M91 74h18M91 86h18", `${stroke(ink, 4)} opacity=".5"`),
      path("M65 94a35 35 0 0070 0M100 130v28M80 160h40", stroke("#fff", 8)),
    ],
  ],
};

/**
 * The unpainted 200-unit box inside the filtered group still counts towards the group's bounding
 * box, from which SVG derives the filter's region. It stretches that region to the whole tile plus
 * a tenth on each side; without it, the shadow of a small subject could be cut off. The fixed ids
 * do not clash because each tile is an SVG of its own.
 */
export const pictures: Picture[] = Object.entries(TILES).map(([name, [light, dark, draw]]) => ({
  file: `categories/${name}.webp`,
  width: 360,
  svg: svg(
    200,
    200,
    `<linearGradient id="ground" x1=".08" y1=".04" x2=".94" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
    <linearGradient id="paper" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#e6ecf5"/></linearGradient>
    <filter id="lift"><feDropShadow dy="6" stdDeviation="6" flood-opacity=".28"/></filter>
    ${box(0, 0, 200, 200, 0, 'fill="url(#ground)"')}${glow(40, 20, 130, "#fff", 0.28)}
    <g filter="url(#lift)">${box(0, 0, 200, 200, 0, 'fill="none"')}${draw(dark).join("")}</g>`,
  ),
}));
