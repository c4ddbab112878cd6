/*
 * Composes one picture around the origin: backdrop, subject, dark foot and, if there is a caption,
 * a heading above. Motif, palette, pose and pen all draw from `look`, in a fixed order that must
 * be the same for each size of a picture. `detail` only moves the subject a little sideways.
 */
import { backdrop } from "./backdrops";
import { type Caption, drawCaption } from "./caption";
import { ANY_MOTIF, findMotif } from "./motifs/motifs";
import { grasper } from "./motifs/theatre";
import { PALETTES } from "./palettes";
import { createPen } from "./pen";
import type { Random } from "./random";
import { box, group, type Size, svgDocument } from "./svg";

interface Scene {
  words: string[];
  size: Size;
  caption?: Caption;
  /** Decides what all sizes of one picture share. */
  look: Random;
  detail: Random;
}

/** A motif on a lit backdrop. */
export function scene({ words, size, caption, look, detail }: Scene) {
  const palette = look.pick(PALETTES);
  const motif = findMotif(words) ?? look.pick(ANY_MOTIF);
  const turn = motif.organ ? look.between(-13, 13) : 0;
  const zoom = motif.organ ? look.between(0.98, 1.16) : 1;
  const pen = createPen(palette, look);
  const ground = backdrop(pen);
  const subject = [
    group(
      `translate(${detail.between(-3, 3)} 0) rotate(${turn}) scale(${zoom}) translate(-100 -100)`,
      ...motif.draw(pen),
    ),
  ];
  if (motif.organ && words.includes("operated")) {
    subject.push(
      grasper(pen, look.between(-44, -22), look.between(14, 40), look.between(118, 160), 500),
      grasper(pen, look.between(22, 44), look.between(-10, 30), look.between(10, 60), 500),
    );
  }

  // The home banner carries text over its lower part, so there the subject stands high.
  const isBanner = words.includes("banner");
  // Pixels per drawing unit. A 896 × 504 picture gets 504 / 246 ≈ 2.05, so the view is 246 units
  // high and about 437 wide.
  const unit = Math.min(size.width, size.height) / (isBanner ? 330 : 246);
  const [width, height] = [size.width / unit, size.height / unit];
  const top = -height * (isBanner ? 0.43 : 0.5);
  const shadeFrom = (y: number, from: number, to: number) =>
    pen.fade(box(-width / 2, y, width, height * 0.35), palette.deep, palette.deep, from, to);
  const foot = shadeFrom(top + height * 0.65, 0, 0.6);
  const viewBox = `${-width / 2} ${top} ${width} ${height}`;
  if (!caption) return svgDocument(size, ground + subject.join("") + foot, viewBox);

  // A square cover is also shown on tall cards, which crop its sides.
  const isTall = height > width;
  const heading = isTall
    ? drawCaption(caption, top + 28, 206, 88, palette.glow)
    : drawCaption(caption, top + 20, 150, 56, palette.glow);
  // What remains below the heading. If the view ends at 123 and the heading at -40, 163 units are
  // left: the subject shrinks to 0.64 and its centre moves to y ≈ 38. It is never enlarged.
  const room = top + height - heading.bottom;
  const placed = `translate(0 ${heading.bottom + room * 0.48}) scale(${Math.min(1, room / 256)})`;
  // Ground and subject get the same placement in separate groups, so that the top shade can darken
  // the ground without dimming the subject.
  return svgDocument(
    size,
    group(placed, ground) + shadeFrom(top, 0.65, 0) + group(placed, ...subject) + foot + heading.svg,
    viewBox,
  );
}
