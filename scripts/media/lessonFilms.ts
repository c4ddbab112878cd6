/*
 * Builds films out of slides. A slide's stage stands still while its points, a clock and either a
 * moving pointer or a pair of instruments are drawn over it. lessonFilm prepares the stages in
 * advance, and both layers look up the current slide in the same way, so they change together.
 * penFor, which picks a palette from a seed, also serves the feature films.
 */
import { backdrop } from "../../local-cloud/pictures/backdrops";
import { lettering } from "../../local-cloud/pictures/lettering";
import { MOTIFS, type MotifName } from "../../local-cloud/pictures/motifs/motifs";
import { grasper } from "../../local-cloud/pictures/motifs/theatre";
import { PALETTES } from "../../local-cloud/pictures/palettes";
import { createPen } from "../../local-cloud/pictures/pen";
import { seededRandom } from "../../local-cloud/pictures/random";
import { box, fill, group, line, oval, polar } from "../../local-cloud/pictures/svg";
import { secondsToMinutesString } from "../../src/lib/time";
import { wordmark } from "../artwork/logo";
import type { Film } from "./encode";

/** Many items share each film, so its words suit any topic. */
export type Slide = [start: number, title: string, motif: MotifName, points: string[]];

const SIZE = { width: 640, height: 360 };
const MINT = "#2ff5d6";

export function penFor(seed: string) {
  const random = seededRandom(seed);
  return createPen(random.pick(PALETTES), random);
}

function stage([, title, motif]: Slide) {
  const pen = penFor(title);
  return [
    group("translate(450 176) scale(1.3)", backdrop(pen), group("translate(-100 -100)", ...MOTIFS[motif].draw(pen))),
    wordmark(70, 40, 68, "#ffffff"),
    lettering(title.toUpperCase(), 36, 124, { face: "display", size: 30 }),
    fill(box(36, 138, 44, 3, 1.5), MINT),
    fill(box(36, 300, 78, 30, 15), "#000000", 0.5),
  ].join("");
}

function instrumentsAt(time: number) {
  // A new pen is made for every frame, and the fixed seed gives the instruments the same look each
  // time.
  const pen = penFor("instrumentos");
  // They work in short bursts, as hands do, which also keeps the file small.
  const phase = Math.floor(time / 4) + (1 - Math.cos(Math.min(1, (time % 4) / 2) * Math.PI)) / 2;
  // phase climbs by one during the first two seconds of every four, then rests: 0.5 at time 1, and
  // 1 from time 2 to 4. It has no jumps, so neither do the instruments.
  return group(
    "translate(450 176) scale(1.3)",
    grasper(pen, -26 + 16 * Math.sin(phase * 2.1), 30 + 14 * Math.cos(phase * 1.3), 112 + 6 * Math.sin(phase), 220),
    grasper(pen, 30 + 18 * Math.cos(phase * 1.7), 10 + 20 * Math.sin(phase * 2.6), 40 + 8 * Math.cos(phase), 240),
  );
}

function pointerAt(time: number) {
  const [x, y] = polar(450, 176, time * 26, 70 + 26 * Math.sin(time * 0.9));
  return line(oval(x, y, 12), MINT, 2, 0.9) + fill(oval(x, y, 4), "#ffffff");
}

export function lessonFilm(seconds: number, slides: [Slide, ...Slide[]], isSurgery = false): Film {
  // Slides must be in ascending order of start, since the last one that has begun wins: with
  // starts 0, 30 and 65, time 40 gives the second.
  const slideAt = (time: number) => slides.findLast(([start]) => start <= time) ?? slides[0];
  // Keyed by the slide array itself, which works because slideAt returns that same array and not a
  // copy.
  const stages = new Map(slides.map((slide) => [slide, stage(slide)]));
  return {
    size: SIZE,
    seconds,
    framesPerSecond: 15,
    hasSound: true,
    background: (time) => stages.get(slideAt(time)) ?? "",
    foreground(time) {
      const [start, , , points] = slideAt(time);
      const bullets = points.map((point, index) => {
        // The first point is fully visible when its slide starts; the second fades in from 0.7 to
        // 1.2 seconds after that, and later ones follow at steps of 1.2.
        const opacity = Math.max(0, Math.min(1, (time - start - index * 1.2) * 2 + 1));
        const y = 178 + index * 32;
        return fill(oval(40, y - 5, 3.5), MINT, opacity) + lettering(point, 54, y, { size: 16, opacity });
      });
      const clock = lettering(secondsToMinutesString(Math.floor(time)), 50, 321, { face: "bold", size: 17 });
      return (isSurgery ? instrumentsAt(time) : pointerAt(time)) + bullets.join("") + clock;
    },
  };
}
