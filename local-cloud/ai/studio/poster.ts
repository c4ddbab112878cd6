/*
 * Lays out a poster as SVG: a header with kicker and title, and below it a grid of panels. Sizes
 * come first: the grid gives each panel's room, then the largest text size that suits all panels
 * is searched, and only then is anything drawn. Measuring and drawing share the same styles, so
 * what was found to fit is what appears.
 */
import { lettering, type TextStyle, textWidth, wrap } from "../../pictures/lettering";
import { box, fill, line, mix, oval, type Size, svgDocument } from "../../pictures/svg";

const MARGIN = 72;
const GAP = 28;
const PADDING = 36;
const HEADER = 250;
const NIGHT = "#0b1117";

export interface Poster {
  size: Size;
  colour: string;
  kicker: string;
  title: string;
  panels: [heading: string, text: string][];
  columns: number;
  /** "steps" numbers the panels along a line; "figures" sets their headings large. */
  look?: "steps" | "figures";
}

const linesOf = (text: string, width: number, style: TextStyle) => wrap(text, width, (part) => textWidth(part, style));

/** The largest size, up to `from`, at which something fits. */
function largestSize(from: number, fits: (size: number) => boolean): number {
  // Goes down one unit at a time and stops at 12, which is returned even if the text still does
  // not fit.
  let size = from;
  while (size > 12 && !fits(size)) size -= 1;
  return size;
}

export function posterSvg({ size, colour, kicker, title, panels, columns, look }: Poster): string {
  const rows = Math.ceil(panels.length / columns);
  const indent = look === "steps" ? 110 : 0;
  const fullWidth = size.width - 2 * MARGIN - indent;
  const width = (fullWidth - (columns - 1) * GAP) / columns;
  // For four panels in two columns on a 1536 square, a panel is (1392 - 28) / 2 = 682 wide and
  // (1536 - 250 - 72 - 28) / 2 = 593 high.
  const height = (size.height - HEADER - MARGIN - (rows - 1) * GAP) / rows;
  const room = width - 2 * PADDING;
  const headingScale = look === "figures" ? 2.4 : 1.25;

  const headingStyle = (text: number): TextStyle => ({ face: "display", size: text * headingScale, colour });
  const textSize = largestSize(46, (text) =>
    panels.every(
      ([heading, body]) =>
        textWidth(heading, headingStyle(text)) <= room &&
        text * (headingScale + 1.4 * linesOf(body, room, { size: text }).length) <= height - 1.5 * PADDING,
    ),
  );

  const drawnPanels = panels.map(([heading, body], index) => {
    // The remainder gives the column and the quotient the row: with two columns, index 2 starts
    // the second row.
    const x = MARGIN + indent + (index % columns) * (width + GAP);
    const y = HEADER + Math.floor(index / columns) * (height + GAP);
    // A last panel that would stand alone in its row takes all of it.
    const span = index === panels.length - 1 ? MARGIN + indent + fullWidth - x : width;
    const style = { size: textSize, colour: "#e6edf3" };
    const lines = linesOf(body, span - 2 * PADDING, style);
    // Baseline of the heading, set so that heading and body are centred as one block. With y 250,
    // height 593, text size 40, scale 1.25 and three lines it is 250 + (593 - 130) / 2 = 481.5.
    const top = y + (height + textSize * (headingScale - 1.4 * lines.length - 0.3)) / 2;
    const middle = y + height / 2;
    // The line reaches down to the next panel's middle, which holds for a single column. It comes
    // before the circle because SVG paints later shapes on top.
    const step = [
      index < panels.length - 1 ? line(`M${MARGIN + 40} ${middle}v${height + GAP}`, colour, 6, 0.45) : "",
      fill(oval(MARGIN + 40, middle, 40), colour),
      lettering(String(index + 1), MARGIN + 40, middle + 15, { face: "bold", size: 42, colour: NIGHT, centred: true }),
    ];
    return [
      fill(box(x, y, span, height, 26), mix(NIGHT, colour, 0.14)),
      ...(look === "steps" ? step : []),
      lettering(heading, x + PADDING, top, headingStyle(textSize)),
      ...lines.map((text, row) => lettering(text, x + PADDING, top + (row + 1) * 1.4 * textSize, style)),
    ].join("");
  });

  const titleSize = largestSize(96, (text) => textWidth(title, { face: "display", size: text }) <= fullWidth);
  const page = [
    fill(box(0, 0, size.width, size.height), NIGHT),
    fill(box(0, 0, size.width, 18), colour),
    lettering(kicker.toUpperCase(), MARGIN, 92, { face: "bold", size: 28, colour, tracking: 0.12 }),
    lettering(title, MARGIN, 204, { face: "display", size: titleSize }),
    ...drawnPanels,
    lettering("OzmiIA · Material de estudio", size.width / 2, size.height - 28, {
      size: 20,
      opacity: 0.5,
      centred: true,
    }),
  ];
  return svgDocument(size, page.join(""));
}
