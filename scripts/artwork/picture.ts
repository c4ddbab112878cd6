export type Picture = {
  /** Under assets/images. The ending picks the format: .png, .webp or .jpg. */
  file: string;
  /** In pixels; the height follows from the drawing. */
  width: number;
  svg: string;
  /** The stores refuse app icons that have an alpha channel. */
  opaque?: boolean;
};

export function svg(width: number, height: number, body: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
}

/** A soft disc of light that fades to nothing at its rim. */
export function glow(x: number, y: number, radius: number, color: string, opacity: number): string {
  const id = `glow-${x}-${y}-${radius}`;
  const stops = [1, 0.72, 0.36, 0.1, 0]
    .map((share, index) => `<stop offset="${index / 4}" stop-color="${color}" stop-opacity="${share * opacity}"/>`)
    .join("");
  return `<radialGradient id="${id}">${stops}</radialGradient><circle cx="${x}" cy="${y}" r="${radius}" fill="url(#${id})"/>`;
}

/** A four-pointed star. */
export function sparkle(x: number, y: number, radius: number, fill: string): string {
  const outline = "M0-1C.1-.36.36-.1 1 0C.36.1.1.36 0 1C-.1.36-.36.1-1 0C-.36-.1-.1-.36 0-1Z";
  return `<path transform="translate(${x} ${y}) scale(${radius})" d="${outline}" fill="${fill}"/>`;
}
