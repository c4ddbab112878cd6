export const MINT = "#00ffd1";
export const SKY = "#38bdf8";

/** The Ozmi mark, centred on a point: an O that opens to let a heartbeat through. */
export function mark(x: number, y: number, size: number, from = SKY, to = MINT): string {
  const id = `mark-${x}-${y}-${size}`;
  return `
    <g transform="translate(${x} ${y}) scale(${size / 200})">
      <linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="-70" y1="-70" x2="70" y2="70">
        <stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>
      </linearGradient>
      <g fill="none" stroke="url(#${id})" stroke-linecap="round" stroke-linejoin="round">
        <path d="M77.3 -37.7A86 86 0 1 0 77.3 37.7" stroke-width="24"/>
        <path d="M-84 0H-42L-21 -40L9 42L30 0H52" stroke-width="18"/>
      </g>
      <circle cx="86" cy="0" r="13" fill="url(#${id})"/>
    </g>`;
}

/** The name, centred on a point. Drawn as strokes, so that it does not depend on the machine's fonts. */
export function wordmark(x: number, y: number, width: number, color: string): string {
  return `
    <g transform="translate(${x} ${y}) scale(${width / 320}) translate(-160 -40)"
       fill="none" stroke="${color}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round">
      <circle cx="40" cy="40" r="33"/>
      <path d="M97 8H149L97 72H149"/>
      <path d="M177 72V33a26 26 0 0 1 52 0V72M229 33a26 26 0 0 1 52 0V72"/>
      <path d="M312 8V72"/>
      <circle cx="312" cy="-20" r="9.5" fill="${MINT}" stroke="none"/>
    </g>`;
}
