/** Width over height. */
export const CARD_ASPECT = 0.75;
export const CARD_RADIUS = 28;
export const SIDE_MARGIN = 18;

const STACK_OFFSET = 20;
const STACK_SCALE_STEP = 0.05;
/** The steps after which a card moves no further down. */
const STACK_MAX_DEPTH = 2.2;
/** Points a second. */
const FLING_SPEED = 800;

export type DeckGeometry = ReturnType<typeof deckGeometry>;

export function deckGeometry(windowWidth: number) {
  const cardW = windowWidth - 2 * SIDE_MARGIN;
  const cardH = cardW / CARD_ASPECT;
  return {
    cardW,
    cardH,
    height: cardH + STACK_MAX_DEPTH * STACK_OFFSET + 8,
    /** A card that is let go further out than this flies off. */
    threshold: 0.26 * cardW,
    flyOff: 1.25 * windowWidth,
  };
}

/** Where a card lies, `rel` places under the top one. The stack rises by one step as the drag nears the threshold. */
export function placeCard(rel: number, drag: number, { cardW, threshold }: DeckGeometry) {
  "worklet";
  if (rel === 0) {
    const turn = Math.max(-9, Math.min(9, (9 * drag) / cardW));
    return { zIndex: 200, opacity: 1, x: drag, y: 0, turn, scale: 1 };
  }
  const depth = rel - Math.min(Math.abs(drag) / threshold, 1);
  const steps = Math.min(depth, STACK_MAX_DEPTH);
  return {
    zIndex: 200 - 10 * rel,
    opacity: depth > STACK_MAX_DEPTH + 0.3 ? 0 : 1,
    x: 0,
    y: STACK_OFFSET * steps,
    turn: 0,
    scale: 1 - STACK_SCALE_STEP * steps,
  };
}

/** The side to which a released card flies: 1 is right, -1 is left, and 0 springs back. */
export function releaseSide(translation: number, velocity: number, threshold: number): number {
  "worklet";
  if (Math.abs(translation) <= threshold && Math.abs(velocity) <= FLING_SPEED) return 0;
  return translation < 0 ? -1 : 1;
}
