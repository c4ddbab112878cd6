/*
 * Draws what a laboratory looks at or handles: cells, a DNA helix, virus particles and pills. Most
 * shapes are built by a local helper around the origin and then placed by a transform, so one
 * outline serves several sizes. Depth comes from painting order alone, with far parts first and
 * the largest item last.
 */
import { COLOURS } from "../palettes";
import type { Motif } from "../pen";
import { box, fill, group, line, oval, polar, repeat } from "../svg";

const { artery, fat, white, bone, tissue, steel } = COLOURS;

export const cells: Motif = ({ palette, random, solid, ball, tube, gloss }) => {
  // Builds a cell about 50 units in radius at the origin, so scale 1.14 gives about 57. The five
  // inner bodies sit 72 degrees apart with up to 30 of random turn, which leaves at least 42
  // between neighbours.
  const cell = (x: number, y: number, scale: number, colour: string) =>
    group(
      `translate(${x} ${y}) scale(${scale})`,
      solid(
        "M0 -50C30 -54 52 -28 50 2C50 30 28 52 -2 50C-30 52 -52 28 -50 -2C-52 -28 -28 -48 0 -50Z",
        colour,
        14,
        repeat(26, (i) =>
          fill(oval(...polar(0, 0, i * 47, random.between(24, 44)), random.between(0.7, 2)), white, 0.5),
        ),
        repeat(5, (i) => group(`rotate(${i * 72 + random.between(0, 30)})`, tube("M31 -6q4 6 0 12", fat, 5.5))),
        line(oval(-2, -2, 23), white, 1.4, 0.4, "18 6"),
      ),
      ball(-2, -2, 18, "#6a3fd0"),
      ball(1, -4, 5.5, tissue),
      gloss("M-38 -20C-33 -31 -24 -38 -14 -41", 2.4),
    );
  return [
    cell(160, 44, 0.56, palette.spark),
    cell(36, 158, 0.52, palette.spark),
    cell(34, 38, 0.34, tissue),
    cell(164, 160, 0.42, tissue),
    cell(98, 100, 1.14, "#f283b4"),
  ];
};

export const dna: Motif = ({ palette, tube, ball }) => {
  // Makes two beads for each of 56 steps, one per strand, half a turn apart. Index 5 is step 2 on
  // strand 1, at y -2. The cosine serves as depth, from -1 at the back to 1 at the front, and
  // sorting by it lets nearer beads cover farther ones.
  const beads = Array.from({ length: 112 }, (_, index) => {
    const step = Math.floor(index / 2);
    const angle = step * 0.19 + (index % 2) * Math.PI;
    return { x: 100 + 36 * Math.sin(angle), y: -10 + step * 4, near: Math.cos(angle), strand: index % 2 };
  }).sort((a, b) => a.near - b.near);
  // Depth also sets the size: the radius runs from 4.4 at the back to 8 at the front.
  const draw = ({ x, y, near, strand }: (typeof beads)[number]) =>
    ball(x, y, 6.2 + near * 1.8, strand ? palette.glow : "#ff6f9c");
  // The rungs go between the back and front halves of the beads, so the strands seem to wind
  // around them.
  return [
    group(
      "rotate(32 100 100)",
      ...beads.filter(({ near }) => near < 0).map(draw),
      repeat(19, (rung) => {
        // A rung spans three bead steps: 0.57 is 3 * 0.19 and 12 is 3 * 4. Rung 1 therefore ends
        // level with step 3, at y 2 and about 19.4 either side of the axis. Changing the twist or
        // spacing of the beads means changing both numbers here. A negative reach swaps the sides,
        // so the colours follow their strands.
        const [reach, y] = [36 * Math.sin(rung * 0.57), -10 + rung * 12];
        return tube(`M100 ${y}h${reach}`, fat, 4) + tube(`M100 ${y}h${-reach}`, steel, 4);
      }),
      ...beads.filter(({ near }) => near >= 0).map(draw),
    ),
  ];
};

export const microbe: Motif = ({ palette, random, solid, tube, ball }) => {
  const spike = (degrees: number, from: number, to: number) =>
    tube(`M${polar(0, 0, degrees, from)}L${polar(0, 0, degrees, to)}`, tissue, 4.4) +
    ball(...polar(0, 0, degrees, to), 5.6, artery);
  // The outer spikes start at radius 48 and are painted before the body of 54, which hides their
  // roots. The spikes on the face come afterwards and lengthen with distance from the centre, so
  // the first, of zero length, points straight at the viewer. The square root spreads specks and
  // spikes evenly over the disc; the last speck lies at about 52.
  const virion = (x: number, y: number, scale: number) =>
    group(
      `translate(${x} ${y}) scale(${scale})`,
      repeat(18, (i) => spike(i * 20, 48, random.between(66, 72))),
      solid(
        oval(0, 0, 54),
        palette.spark,
        20,
        repeat(60, (i) => fill(oval(...polar(0, 0, i * 137.5, 6.8 * Math.sqrt(i)), 1.5), white, 0.3)),
      ),
      repeat(13, (i) => spike(i * 137.5, 11 * Math.sqrt(i), 14 * Math.sqrt(i))),
    );
  return [virion(174, 30, 0.3), virion(24, 172, 0.24), virion(100, 102, 1.04)];
};

export const medicine: Motif = ({ palette, solid, gloss, shade }) => {
  // The coloured half has a radius of 19 over a shell of 18, so it overlaps the pale half like a
  // cap.
  const capsule = (transform: string, colour: string) =>
    group(
      transform,
      solid(box(-48, -18, 96, 36, 18), bone, 10),
      solid("M2 -19H-30A19 19 0 0 0 -30 19H2Z", colour, 10),
      gloss("M-32 -10H30", 2.6),
    );
  // The score line joins two points 180 degrees apart, so it passes through the centre; for radius
  // 21 it reaches 14.7 to either side.
  const tablet = (x: number, y: number, radius: number, colour: string) =>
    solid(oval(x, y, radius), colour, 7) +
    line(`M${polar(x, y, 140, radius * 0.7)}L${polar(x, y, -40, radius * 0.7)}`, shade(colour, 0.6), 2);
  return [
    capsule("translate(48 44) rotate(24) scale(.66)", palette.spark),
    tablet(166, 118, 21, fat),
    tablet(30, 104, 15, tissue),
    capsule("translate(134 168) rotate(168) scale(.76)", palette.glow),
    capsule("translate(104 94) rotate(-42) scale(1.5)", artery),
  ];
};
