/*
 * Assembles a head and shoulders in the 200 × 200 box by pushing SVG pieces onto one list, where
 * later pieces cover earlier ones. Words from the key settle sex and patient status; the random
 * source decides the rest, one draw after another. Adding, removing or reordering a draw therefore
 * changes the people that existing seeds give. A bust takes fixed colours and skips several of
 * those draws.
 */
import { COLOURS, PALETTES } from "./palettes";
import { createPen } from "./pen";
import type { Random } from "./random";
import { box, fill, line, mirrored, mix, oval, polar, repeat } from "./svg";

const SKINS = ["#f3c9a8", "#e8b48e", "#d99e75", "#c4865c", "#a56b45", "#7d4e32"];
/**
 * The first colour stands twice in the list, which doubles its chance to two in seven.
 */
const HAIRS = ["#1c1618", "#2b1c17", "#43291b", "#5f3a22", "#1c1618", "#8a5a30", "#8d8f98"];
const SCRUBS = ["#1f9e9a", "#2f6fd6", "#27407d", "#7a4fc9", "#b83d63", "#2c8a5b"];

const FACE = "M100 42C122 42 132 58 131 82C130 106 116 126 100 126S70 106 69 82C68 58 78 42 100 42Z";
const SHOULDERS = "M20 204C22 164 40 154 82 140H118C160 154 178 164 180 204Z";
const PARTED = "M66 88C58 50 76 31 100 31S142 50 134 88C130 72 122 62 110 53C98 66 78 68 66 88Z";
const CENTRED = "M66 92C58 52 76 32 100 32S142 52 134 92C130 70 114 64 100 50C86 64 70 70 66 92Z";

/**
 * Each style has hair behind the body and hair over the forehead. They are painted at opposite
 * ends of the list of layers, so that the head sits between them.
 */
const WOMEN = [
  {
    back: "M100 32C62 32 58 70 58 100C58 124 48 140 56 160H144C152 140 142 124 142 100C142 70 138 32 100 32Z",
    front: PARTED,
  },
  {
    back: "M100 32C62 32 56 70 56 100C56 118 60 130 76 132H124C140 130 144 118 144 100C144 70 138 32 100 32Z",
    front: PARTED,
  },
  { back: oval(100, 28, 17, 15), front: CENTRED },
  { back: repeat(13, (i) => oval(...polar(100, 82, 130 + i * 23.3, 39), 16)), front: CENTRED },
];
const MEN = [
  {
    back: "",
    front:
      "M68 84C60 56 68 38 84 35C96 26 122 28 130 42C138 52 136 68 132 84C128 74 128 64 124 58C108 62 90 60 78 56C72 64 72 74 68 84Z",
  },
  { back: "", front: "M68 82C62 50 78 35 100 35S138 50 132 82C128 72 128 62 122 56Q100 50 78 56C72 62 72 72 68 82Z" },
  { back: "", front: repeat(9, (i) => oval(...polar(100, 68, 185 + i * 21.3, 26), 10.5)) },
];

/** An invented physician or "patient"; as a `bust`, in sepia and period dress on a clear ground. */
export function person(words: string[], random: Random, bust: boolean) {
  const palette = random.pick(PALETTES);
  const { glow, fade, clip, tube, ball } = createPen(palette, random);
  // A female word wins over a male one. The random draw happens only when neither kind is present,
  // so such a word also shifts the draws that follow.
  const woman =
    words.some((word) => /^(dra|woman|doctora)$/.test(word)) ||
    (!words.some((word) => /^(dr|man|doctor)$/.test(word)) && random.chance(0.5));
  const skin = bust ? "#e6d3b8" : random.pick(SKINS);
  const hair = bust ? "#7c6a58" : random.pick(HAIRS);
  const shirt = bust ? "#f3ead9" : random.pick(SCRUBS);
  const shadow = mix(skin, "#5a2420", 0.3);
  const style = random.pick(woman ? WOMEN : MEN);
  const coat = bust ? "#4d4238" : "#f5f8fc";
  const layers = [
    fill(style.back, mix(hair, "#000000", 0.2)),
    fade(SHOULDERS, shirt, mix(shirt, "#000000", 0.25)),
    fade("M86 110H114V140L100 162L86 140Z", shadow, skin),
    line("M84 140L100 164L116 140", mix(shirt, "#000000", 0.25), 3),
  ];
  const isPatient = words.includes("patient");
  // A bust is given its coat without a draw, and a patient never gets one. For others the chance
  // is 70%.
  if (bust || (!isPatient && random.chance(0.7))) {
    layers.push(
      mirrored(
        fade("M20 204C22 164 40 154 82 138C82 164 90 186 97 204Z", coat, mix(coat, "#51678a", 0.25)),
        line("M78 141L66 162L77 168L72 176L90 202", mix(coat, "#22324d", 0.3), 1.2),
      ),
    );
  }
  // Comes after the coat, to lie over it, and before the face. It does not depend on the coat, so
  // it can also hang over a plain shirt.
  if (!bust && !isPatient && random.chance(0.65)) {
    layers.push(
      tube("M82 138C66 146 64 164 66 180M118 138C134 146 136 160 134 172", COLOURS.graphite, 4),
      tube("M134 172c-9 3-9 14-7 22M134 172c9 3 9 14 7 22", COLOURS.steel, 2.2),
      ball(66, 185, 7, COLOURS.steel),
    );
  }
  // The ears come first because the face hides their inner halves. Mirroring puts the second ear
  // at x = 131.
  layers.push(
    mirrored(fill(oval(69, 88, 5, 8), mix(skin, shadow, 0.5)), woman ? fill(oval(68, 97, 2), COLOURS.gold) : ""),
    fill(FACE, skin),
    clip(
      FACE,
      fill("M116 40C130 70 128 108 100 128H140V40Z", shadow, 0.35),
      glow(82, 99, 12, "#e8605a", 0.25),
      glow(118, 99, 12, "#e8605a", 0.25),
    ),
  );
  // The beard covers the whole jaw, then an oval of skin opens it again around the place where the
  // mouth is drawn later.
  if (!woman && random.chance(0.55)) {
    layers.push(
      fill(
        "M69 86C70 112 84 131 100 131S130 112 131 86C127 98 122 103 116 103Q100 96 84 103C78 103 73 98 69 86Z",
        hair,
        0.88,
      ),
      fill(oval(100, 110, 12, 6), skin),
    );
  }
  // The pupils sit at 87 and, mirrored, at 113. The white glints are placed by hand at 88 and 114
  // instead, so both lie to the right of their pupil and seem to come from one light. The front
  // hair is last, to fall over the forehead.
  layers.push(
    mirrored(
      fill("M80 84Q87 77.5 94 84Q87 88.5 80 84Z", "#ffffff"),
      fill(oval(87, 83.2, 3.1), "#2a1a14"),
      line("M79.5 84Q87 77.5 94 83.5", "#2a1a14", woman ? 1.5 : 1),
      line("M79 75Q86 71 94 74", hair, woman ? 1.7 : 2.8),
    ),
    fill(oval(88, 82, 0.9) + oval(114, 82, 0.9), "#ffffff"),
    line("M95.5 98Q100 101.5 104.5 98", shadow, 1.6),
    fill("M89 107Q100 109 111 107Q107 116 100 116T89 107Z", woman && !bust ? "#b8434f" : mix(shadow, "#8a3034", 0.5)),
    fill("M91.5 108.200Q100 109.8 108.5 108.200Q100 114.5 91.5 108.200Z", "#ffffff"),
    fade(style.front, mix(hair, "#ffffff", 0.1), hair),
  );
  // Each half of the bridge runs from the lens at x = 97 to the middle at 100, where it meets its
  // mirror image.
  if (random.chance(0.35)) layers.push(mirrored(line(`${box(76, 76, 21, 16, 6)}M97 82h3M76 81l-7 -1`, "#20242e", 1.5)));
  // A bust gets no background: outside the rounded clip path the picture stays transparent.
  if (bust) return clip("M0 0H200V150C180 186 140 200 100 200S20 186 0 150Z", ...layers);
  return (
    fade(box(0, 0, 200, 200), palette.wash, palette.deep) + glow(100, 80, 120, palette.glow, 0.7) + layers.join("")
  );
}
