/*
 * Hands out drawing tools bound to one palette and one random source, each returning a piece of
 * SVG as a string. The tools build on each other: `solid` combines `sheen`, `clip` and stacked
 * strokes, and `ball` is a bare `sheen`. They share the counter `ids`, which keeps the names of
 * gradients and clip paths apart, but only among drawings made with the same pen. Because
 * `branches` draws from the random source, calling it earlier or later changes whatever is drawn
 * from that source afterwards.
 */
import { COLOURS, type Palette } from "./palettes";
import type { Random } from "./random";
import { fill, line, mix, oval, polar, repeat } from "./svg";

export type Pen = ReturnType<typeof createPen>;

/** A drawing in a 200 × 200 box, as layers from back to front. */
export type Motif = (pen: Pen) => string[];

const SHADES = 11;

/**
 * Draws lit, rounded forms. Volume comes from stacked strokes, because SVG filters take ten times longer to render.
 */
export function createPen(palette: Palette, random: Random) {
  let ids = 0;
  // A share of 1 does not reach black: the colour moves 40% towards the wash, then 62% towards the
  // deep tone, so shadows keep the tint of the palette.
  const shade = (colour: string, share: number) =>
    mix(colour, mix(mix(colour, palette.wash, 0.4), palette.deep, 0.62), share);
  const light = (colour: string, share: number) => mix(colour, COLOURS.white, share);

  function clip(path: string, ...parts: string[]) {
    const id = `clip${ids++}`;
    return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${parts.join("")}</g>`;
  }

  function glow(x: number, y: number, radius: number, colour: string, opacity: number) {
    const id = `glow${ids++}`;
    // Strength falls from `opacity` at the centre to exactly 0 at the rim, so the disc shows no
    // edge. With an opacity of 0.7, the stop halfway out gets about 0.27.
    const stops = repeat(7, (step) => {
      const strength = opacity * (1 - (step / 6) ** 1.4) ** 2;
      return `<stop offset="${step / 6}" stop-color="${colour}" stop-opacity="${strength}"/>`;
    });
    return `<radialGradient id="${id}">${stops}</radialGradient>${fill(oval(x, y, radius), `url(#${id})`)}`;
  }

  /** Fills a path from top to bottom. */
  function fade(path: string, top: string, bottom: string, topOpacity = 1, bottomOpacity = 1) {
    const id = `fade${ids++}`;
    return `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${top}" stop-opacity="${topOpacity}"/>
      <stop offset="1" stop-color="${bottom}" stop-opacity="${bottomOpacity}"/></linearGradient>${fill(path, `url(#${id})`)}`;
  }

  function sheen(path: string, colour: string) {
    const id = `sheen${ids++}`;
    return `<radialGradient id="${id}" cx=".34" cy=".26" r=".85"><stop stop-color="${light(colour, 0.42)}"/>
      <stop offset=".42" stop-color="${colour}"/><stop offset="1" stop-color="${shade(colour, 0.6)}"/>
      </radialGradient>${fill(path, `url(#${id})`)}`;
  }

  /** A body lit from the top left, `depth` thick, with `details` on its surface. */
  function solid(path: string, colour: string, depth = 14, ...details: string[]) {
    // Strokes straddle the path, so `depth * 2` reaches `depth` inwards. At depth 14 the widths
    // grow from 2.5 to 28; all eleven overlap near the edge, which builds up to about 58% shade
    // there and thins out inwards.
    const edge = repeat(SHADES, (step) => line(path, shade(colour, 1), (depth * 2 * (step + 1)) / SHADES, 0.075));
    // Painted before the body, which covers the inner half of these strokes and leaves a soft dark
    // rim outside.
    const shadow = repeat(3, (step) => line(path, palette.deep, 1.5 + step * 1.6, 0.07));
    return (
      shadow +
      sheen(path, colour) +
      clip(
        path,
        ...details,
        `<g transform="translate(${-depth * 0.16} ${-depth * 0.22})">${edge}</g>`,
        `<g transform="translate(-.5 -.2)">${line(path, palette.glow, 1.3, 0.55)}</g>`,
      )
    );
  }

  function tube(path: string, colour: string, width: number) {
    const steps = width < 3 ? 3 : SHADES;
    return (
      line(path, palette.deep, width * 1.16, 0.2) +
      repeat(steps, (step) => {
        // Height runs from 0 at the broad, dark base to 1 at the narrow ridge, which is 12% of the
        // width. Up to 0.6 the paint clears from shade to the plain colour, then it lightens to
        // about 42% white. The division needs at least two steps.
        const height = step / (steps - 1);
        const paint = height < 0.6 ? shade(colour, 0.8 * (1 - height / 0.6)) : light(colour, (height - 0.6) ** 2 * 2.6);
        const shift = -width * 0.15 * height;
        const stroke = line(path, paint, width * (1 - 0.88 * height ** 1.35));
        return `<g transform="translate(${shift} ${shift})">${stroke}</g>`;
      })
    );
  }

  function ball(x: number, y: number, radius: number, colour: string) {
    return sheen(oval(x, y, radius), colour);
  }

  /** A tree of ever finer twigs: vessels, bronchi, dendrites. */
  function branches(x: number, y: number, degrees: number, length: number, width: number, colour: string, depth = 4) {
    // Twigs are collected by level, so each level becomes one path: overlaps within it do not add
    // up their opacity, and a depth of 4 gives four elements instead of fifteen.
    const levels = Array.from({ length: depth }, () => "");
    const grow = (from: [number, number], heading: number, level: number) => {
      if (level === depth) return;
      const reach = length * 0.74 ** level * random.between(0.8, 1.15);
      const to = polar(...from, heading, reach);
      levels[level] += `M${from}Q${polar(...from, heading + random.between(-22, 22), reach / 2)} ${to}`;
      for (const side of [-1, 1]) grow(to, heading + side * random.between(16, 42), level + 1);
    };
    grow([x, y], degrees, 0);
    return levels.map((path, level) => line(path, colour, width * 0.64 ** level, 1 - level * 0.08)).join("");
  }

  /** The wet highlight on an organ. */
  function gloss(path: string, width = 3) {
    return line(path, COLOURS.white, width * 2.2, 0.1) + line(path, COLOURS.white, width * 0.7, 0.5);
  }

  return { palette, random, shade, light, clip, glow, fade, solid, tube, ball, branches, gloss };
}
