/*
 * Builds the app's launcher icons, splash screens, logos and favicon as SVG strings and lists them
 * with their output names and pixel widths. An icon design pairs a finished background with a
 * function that draws the mark at a given size, so one design yields both the full icon and the
 * smaller adaptive one. The strings are assembled once, when the module loads.
 */
import { MINT, mark, SKY, wordmark } from "../logo";
import { glow, type Picture, sparkle, svg } from "../picture";

const ICON = 1024;
const MIDDLE = ICON / 2;

/**
 * The gradient's id is fixed, so an SVG can hold one backdrop. It is an opaque square and has to
 * come first, under the glows and sparkles.
 */
const backdrop = (top: string, bottom: string) => `
  <linearGradient id="backdrop" x2="1" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
  <rect width="100%" height="100%" fill="url(#backdrop)"/>`;

const ICON_DESIGNS = {
  classic: {
    back: backdrop("#07141b", "#000000") + glow(400, 400, 520, SKY, 0.16) + glow(640, 640, 520, MINT, 0.16),
    front: (size: number) => mark(MIDDLE, MIDDLE, size),
  },
  ozmi2: {
    back: backdrop("#ff8fb8", "#7c4dff") + glow(180, 140, 620, "#ffe0b3", 0.55),
    front: (size: number) => mark(MIDDLE, MIDDLE, size, "#ffffff", "#ffeaf6"),
  },
  vorla: {
    back: [
      backdrop("#241663", "#07051c"),
      glow(MIDDLE, MIDDLE, 560, "#7a4dff", 0.4),
      sparkle(842, 186, 62, "#ffe9a8"),
      sparkle(168, 836, 40, "#ffe9a8"),
      sparkle(178, 196, 22, "#c9baff"),
      sparkle(866, 820, 22, "#c9baff"),
    ].join(""),
    front: (size: number) => mark(MIDDLE, MIDDLE, size, "#ffe58a", "#ff8a3d"),
  },
};

type Design = (typeof ICON_DESIGNS)[keyof typeof ICON_DESIGNS];

/**
 * At the default 660 the mark is scaled by 3.3 and reaches about 327 pixels from the middle of the
 * 1024 square. At 450 it reaches about 223.
 */
const icon = (file: string, { back, front }: Design, size = 660): Picture => ({
  file,
  width: ICON,
  opaque: true,
  svg: svg(ICON, ICON, back + front(size)),
});

/** Android's launchers crop an adaptive icon to its middle 61 %. */
const ADAPTIVE_MARK = 450;

const plainMark = svg(200, 200, mark(100, 100, 200));

/** Two units are a point at start-up, where Android shows only a circle of 192 points. */
const splashLogo = (middle: number) => mark(middle, middle - 56, 200) + wordmark(middle, middle + 120, 192, "#ffffff");

// Shown wider than a phone and cropped on cards, so everything stays near the middle.
const splash = svg(
  1200,
  1200,
  `<rect width="1200" height="1200"/>
   ${glow(540, 480, 440, SKY, 0.15)}${glow(660, 590, 440, MINT, 0.13)}
   ${splashLogo(600)}`,
);

const aiMark = svg(
  200,
  200,
  `<g fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round">
     <path d="M34.3 82.4A68 68 0 0 1 128.7 38.4M165.7 117.6A68 68 0 0 1 71.3 161.6"/>
   </g>
   ${sparkle(100, 100, 50, "#fff")}${sparkle(155, 62, 17, "#fff")}${sparkle(45, 138, 17, "#fff")}`,
);

/**
 * The Android splash maps 576 units to 1152 pixels. Its logo stays inside the visible circle,
 * whose radius is 192 units: the lower corners of the name, the farthest part, lie about 172 from
 * the centre.
 */
export const pictures: Picture[] = [
  { file: "splash.png", width: 1200, svg: splash, opaque: true },
  { file: "splash-android.png", width: 1152, svg: svg(576, 576, splashLogo(288)) },
  { file: "logos/mark.png", width: 384, svg: plainMark },
  { file: "logos/Logo2.png", width: 128, svg: plainMark },
  { file: "logos/LogoOzmi4.png", width: 128, svg: svg(200, 200, mark(100, 100, 200, "#ffffff", "#b8c4c8")) },
  { file: "AI/aiicon_white.png", width: 256, svg: aiMark },
  { file: "favicon.png", width: 64, svg: plainMark },
  icon("icon.png", ICON_DESIGNS.classic),
  icon("icons/ozmi2.png", ICON_DESIGNS.ozmi2),
  icon("icons/vorla.png", ICON_DESIGNS.vorla),
  icon("adaptive-icon.png", ICON_DESIGNS.classic, ADAPTIVE_MARK),
  icon("icons/ozmi2-adaptive.png", ICON_DESIGNS.ozmi2, ADAPTIVE_MARK),
  icon("icons/vorla-adaptive.png", ICON_DESIGNS.vorla, ADAPTIVE_MARK),
];
