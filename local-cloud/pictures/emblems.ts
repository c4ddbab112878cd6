/*
 * Draws crests, medals, logos and signatures as SVG strings from the words of a key and a random
 * source. The first three share one pen, whose wash colour and motif come from the words where
 * they name one and from random picks otherwise. Crest and medal stack metal, face and motif in
 * painting order.
 */
import { ANY_MOTIF, findMotif } from "./motifs/motifs";
import { COLOURS, PALETTES } from "./palettes";
import { createPen } from "./pen";
import type { Random } from "./random";
import { box, fill, group, line, mirrored, mix, oval, polar, repeat, star } from "./svg";

const { gold, white } = COLOURS;
const METALS: Record<string, string> = { bronze: "#d98a4e", silver: "#cfd9e6", gold, platinum: "#a9ecf0" };

/** Six hexadecimal digits in the key choose the colour, so that an emblem can match its house. */
function emblemPen(words: string[], random: Random) {
  const palette = random.pick(PALETTES);
  const digits = words.find((word) => /^[0-9a-f]{6}$/.test(word));
  const wash = digits ? `#${digits}` : palette.wash;
  const pen = createPen(
    { ...palette, wash, deep: mix(wash, "#000000", 0.75), glow: digits ? mix(wash, white, 0.55) : palette.glow },
    random,
  );
  const motif = findMotif(words) ?? random.pick(ANY_MOTIF);
  return {
    ...pen,
    // Scales about the centre (100, 100): at 0.5 the corner (0, 0) lands on (50, 50).
    charge: (size: number) => group(`translate(100 100) scale(${size}) translate(-100 -100)`, ...motif.draw(pen)),
  };
}

/**
 * Nine leaves run from 102 to 202 degrees, each turned 90 degrees past its bearing so that it lies
 * along the ring; the mirror adds the other half.
 */
function laurel(colour: string, radius: number) {
  return mirrored(
    repeat(9, (i) =>
      group(
        `translate(${polar(100, 100, 102 + i * 12.5, radius)}) rotate(${192 + i * 12.5})`,
        fill("M0 0Q5 -10 16 -8Q11 1 0 0Z", colour),
        fill("M0 0Q7 9 16 5Q10 -3 0 0Z", mix(colour, "#000000", 0.2)),
      ),
    ),
  );
}

export function crest(words: string[], random: Random) {
  const { palette, solid, clip, glow, fade, charge } = emblemPen(words, random);
  // Serves whole in gold, then at nine tenths for the face and its clip, which leaves a gold rim.
  const shield = "M100 22C118 34 140 36 162 34C166 104 154 154 100 182C46 154 34 104 38 34C60 36 82 34 100 22Z";
  return [
    laurel(gold, 88),
    solid(shield, gold, 5),
    group(
      "translate(10 10) scale(.9)",
      fade(shield, palette.wash, palette.deep),
      clip(shield, fill("M100 0H200V100H0V200H100Z", white, 0.09), glow(100, 96, 70, palette.glow, 0.6), charge(0.48)),
    ),
    solid(star(100, 14, 5, 13, 5.5), gold, 2),
  ].join("");
}

export function medal(words: string[], random: Random) {
  const { palette, solid, clip, glow, fade, charge } = emblemPen(words, random);
  // A plain object also answers to inherited names, so the word "constructor" finds a function;
  // the string test skips it and gold remains.
  const metal = words.map((word) => METALS[word]).find((found) => typeof found === "string") ?? gold;
  // Ends at 65 inside a disc of 87, leaving a band for the stars at 76 and the laurel at 88 × 0.86
  // ≈ 76.
  const face = oval(100, 100, 65);
  return [
    solid(star(100, 100, 28, 98, 91), metal, 5),
    solid(oval(100, 100, 87), mix(metal, "#000000", 0.22), 6),
    group("translate(14 14) scale(.86)", laurel(mix(metal, white, 0.55), 88)),
    repeat(3, (i) => fill(star(...polar(100, 100, 252 + i * 18, 76), 5, 7, 3), mix(metal, white, 0.7))),
    fade(face, palette.wash, palette.deep),
    clip(face, glow(100, 96, 66, palette.glow, 0.6), charge(0.5)),
    line(face, mix(metal, white, 0.4), 3),
  ].join("");
}

export function logo(words: string[], random: Random) {
  const { palette, fade } = emblemPen(words, random);
  const petals = random.whole(4, 8);
  const petal = random.pick([
    "M100 100C72 76 80 44 100 30C120 44 128 76 100 100Z",
    oval(100, 62, 24, 30),
    box(86, 32, 40, 58, 14),
  ]);
  // A corner radius of 96 on a side of 192 makes a circle, 44 a rounded square.
  return [
    fade(box(4, 4, 192, 192, random.pick([44, 96])), palette.wash, palette.deep),
    repeat(petals, (i) =>
      group(`rotate(${(i * 360) / petals} 100 100)`, fill(petal, i % 2 ? palette.spark : palette.glow, 0.7)),
    ),
    fill("M93 78h14v15h15v14h-15v15h-14v-15h-15v-14h15Z", white),
  ].join("");
}

/** Drawn in a box of 200 × 80. */
export function signature(_words: string[], random: Random) {
  // Steps are relative, so letters join up. Each rises by `height` and comes back 0.6 short, which
  // makes the writing climb; -20 draws a loop below the line.
  const letter = () => {
    const height = random.pick([9, 12, 10, 28, -20]);
    return `c9 0 ${random.between(12, 17)} ${-height} 8 ${-height}s-4 ${height} ${random.between(1, 4)} ${height - 0.6}`;
  };
  const capital = "c22 -8 34 -46 20 -44s-16 58 -20 48s8 -12 14 -6";
  return line(
    `M14 58${capital}${repeat(5, letter)}m8 4${capital}${repeat(5, letter)}M34 70Q110 54 188 60`,
    "#1d2433",
    1.5,
  );
}
