export const BRUSH_RADIUS = 18;
export const REVEAL_THRESHOLD = 0.51;

const CELL = 2;
/** Between the points that are cleared along one movement, however fast the finger was. */
const LONGEST_STEP = 9.9;

export type Point = { x: number; y: number };

/** Knows which cells of a card have been rubbed away. */
export function createCoverage(width: number, height: number) {
  const columns = Math.max(1, Math.ceil(width / CELL));
  const rows = Math.max(1, Math.ceil(height / CELL));
  const cells = new Uint8Array(columns * rows);
  let cleared = 0;

  function clearAt(x: number, y: number) {
    if (x < 0 || y < 0 || x > width || y > height) return;
    const first = (centre: number) => Math.max(0, Math.floor((centre - BRUSH_RADIUS) / CELL));
    const lastColumn = Math.min(columns - 1, Math.ceil((x + BRUSH_RADIUS) / CELL));
    const lastRow = Math.min(rows - 1, Math.ceil((y + BRUSH_RADIUS) / CELL));
    for (let row = first(y); row <= lastRow; row++) {
      for (let column = first(x); column <= lastColumn; column++) {
        const cell = row * columns + column;
        if (cells[cell] || (column * CELL - x) ** 2 + (row * CELL - y) ** 2 > BRUSH_RADIUS ** 2) continue;
        cells[cell] = 1;
        cleared++;
      }
    }
  }

  return {
    /** Gives the number of cells that were still covered. */
    clearAlong(from: Point, to: Point): number {
      const before = cleared;
      const [across, down] = [to.x - from.x, to.y - from.y];
      const steps = Math.max(1, Math.ceil(Math.hypot(across, down) / LONGEST_STEP));
      for (let step = 0; step <= steps; step++)
        clearAt(from.x + (across * step) / steps, from.y + (down * step) / steps);
      return cleared - before;
    },
    /** From 0 to 1. */
    share: () => cleared / cells.length,
  };
}

const written = (x: number, y: number) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** Everything that the finger has drawn, as a path, and where it last was. */
export type Trail = { path: string; finger: Point };

/** Starts with a dot, so that a mere tap leaves its mark. */
export function startStroke(earlierPath: string, { x, y }: Point): Trail {
  return { path: `${earlierPath} M ${written(x, y)} L ${written(x + 0.1, y)}`, finger: { x, y } };
}

/** Curves through the midpoints between touches, which rounds off their corners. */
export function extendStroke({ path, finger }: Trail, { x, y }: Point): Trail {
  const midpoint = written((finger.x + x) / 2, (finger.y + y) / 2);
  return { path: `${path} Q ${written(finger.x, finger.y)} ${midpoint}`, finger: { x, y } };
}

/** The curve stops half a movement short, so a straight end keeps the erased part under the finger. */
export function pathToFinger({ path, finger }: Trail): string {
  return `${path} L ${written(finger.x, finger.y)}`;
}
