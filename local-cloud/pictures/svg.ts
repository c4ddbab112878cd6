/**
 * Builds SVG as plain strings. `oval`, `box`, `polar` and `star` compute geometry, `fill` and
 * `line` wrap path data in elements, and `group`, `mirrored` and `svgDocument` wrap those in turn.
 * Values go into the markup as they are, without escaping, so callers must pass text that is valid
 * there.
 */
export interface Size {
  width: number;
  height: number;
}

export function svgDocument({ width, height }: Size, body: string, viewBox = `0 0 ${width} ${height}`) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}"
    stroke-linecap="round" stroke-linejoin="round">${body}</svg>`;
}

export function repeat(count: number, draw: (index: number) => string) {
  return Array.from({ length: count }, (_, index) => draw(index)).join("");
}

export function group(transform: string, ...parts: string[]) {
  return `<g transform="${transform}">${parts.join("")}</g>`;
}

/** The drawing and its mirror image across the middle of the 200 × 200 box. */
export function mirrored(...parts: string[]) {
  // The matrix turns x into 200 - x, so 69 lands on 131. The parts are written twice, including
  // any ids inside them; both copies define the same thing, so references still find the right
  // content.
  return parts.join("") + group("matrix(-1 0 0 1 200 0)", ...parts);
}

export function fill(path: string, colour: string, opacity = 1) {
  return `<path d="${path}" fill="${colour}" fill-opacity="${opacity}"/>`;
}

export function line(path: string, colour: string, width: number, opacity = 1, dashes = "none") {
  return `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${opacity}" stroke-dasharray="${dashes}"/>`;
}

/**
 * Two half arcs, because a single arc cannot end where it starts. `oval(100, 50, 10)` goes from x
 * = 90 to 110 and back.
 */
export function oval(x: number, y: number, across: number, down = across) {
  return `M${x - across} ${y}a${across} ${down} 0 1 0 ${2 * across} 0a${across} ${down} 0 1 0 ${-2 * across} 0Z`;
}

/**
 * Runs clockwise from the top left. The radius may be at most half the shorter side, or the
 * straight parts turn negative. A 21 × 16 box with radius 6 has straight sides of 9 and 4.
 */
export function box(x: number, y: number, width: number, height: number, radius = 0) {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx * radius} ${dy * radius}`;
  const across = width - 2 * radius;
  const down = height - 2 * radius;
  return `M${x + radius} ${y}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}Z`;
}

/**
 * As y grows downwards in SVG, angles turn clockwise: 0 points right, 90 down and -90 up.
 */
export function polar(x: number, y: number, degrees: number, distance: number): [number, number] {
  const angle = (degrees * Math.PI) / 180;
  return [x + Math.cos(angle) * distance, y + Math.sin(angle) * distance];
}

export function star(x: number, y: number, points: number, outer: number, inner: number) {
  // Corners alternate between outer and inner, starting at the top. Five points make ten corners,
  // 36° apart.
  const corner = (index: number) => polar(x, y, (index * 180) / points - 90, index % 2 ? inner : outer);
  return `M${repeat(points * 2, (index) => `${corner(index)} `)}Z`;
}

/** Blends two "#rrggbb" colours; a share of 0 gives the first. */
export function mix(from: string, to: string, share: number) {
  // Needs six hex digits after the "#", and a share from 0 to 1 to stay within two digits per
  // channel. Black and white at 0.5 give 127.5, rounded to 128: "#808080".
  const channel = (colour: string, index: number) => Number.parseInt(colour.slice(1 + index * 2, 3 + index * 2), 16);
  return `#${repeat(3, (index) =>
    Math.round(channel(from, index) * (1 - share) + channel(to, index) * share)
      .toString(16)
      .padStart(2, "0"),
  )}`;
}
