import { backdrop } from "./backdrops";
import { ANY_MOTIF, findMotif } from "./motifs/motifs";
import { grasper } from "./motifs/theatre";
import { PALETTES } from "./palettes";
import { createPen } from "./pen";
import type { Random } from "./random";
import { box, group, type Size, svgDocument } from "./svg";

/** A motif on a lit backdrop. `look` decides what all sizes of one picture share; `detail` decides the rest. */
export function scene(words: string[], size: Size, look: Random, detail: Random) {
  const palette = look.pick(PALETTES);
  const motif = findMotif(words) ?? look.pick(ANY_MOTIF);
  const operated = motif.organ && words.includes("operated");
  const turn = motif.organ ? look.between(-13, 13) : 0;
  const zoom = motif.organ ? look.between(0.98, 1.2) : 1;
  const pen = createPen(palette, look);

  const layers = [
    backdrop(pen),
    group(
      `translate(${detail.between(-3, 3)} 0) rotate(${turn}) scale(${zoom}) translate(-100 -100)`,
      ...motif.draw(pen),
    ),
  ];
  if (operated) {
    layers.push(
      grasper(pen, look.between(-44, -22), look.between(14, 40), look.between(118, 160), 400),
      grasper(pen, look.between(22, 44), look.between(-10, 30), look.between(-30, 60), 400),
    );
  }

  // Tall cards and the home banner carry text over their lower part, so there the subject stands high.
  const banner = words.includes("banner");
  const unit = Math.min(size.width, size.height) / (banner ? 330 : 246);
  const [width, height] = [size.width / unit, size.height / unit];
  const top = -height * (banner || height > width ? 0.43 : 0.5);
  layers.push(pen.fade(box(-width / 2, top + height * 0.7, width, height * 0.3), palette.deep, palette.deep, 0, 0.7));
  return svgDocument(size, layers.join(""), `${-width / 2} ${top} ${width} ${height}`);
}
