const SLOP = 8;
const RESISTANCE = 0.5;

/** Follows downward drags that begin while the frame's first child is scrolled to its top. For the browser only. */
export function watchPull(
  frame: HTMLElement,
  onPull: (distance: number) => void,
  onRelease: (distance: number) => void,
): () => void {
  const watching = new AbortController();
  const options = { signal: watching.signal, capture: true, passive: false };
  let origin: { x: number; y: number } | null = null;
  let distance: number | null = null;
  let swallowClick = false;

  const pointOf = (event: MouseEvent | TouchEvent) => ("touches" in event ? event.touches[0] : event);

  const start = (event: MouseEvent | TouchEvent) => {
    const point = pointOf(event);
    const atTop = (frame.firstElementChild?.scrollTop ?? 0) <= 0;
    origin = point && atTop ? { x: point.clientX, y: point.clientY } : null;
    swallowClick = false;
  };

  const move = (event: MouseEvent | TouchEvent) => {
    const point = pointOf(event);
    if (!origin || !point) return;
    const across = Math.abs(point.clientX - origin.x);
    const down = point.clientY - origin.y;
    if (distance === null) {
      if (Math.max(across, Math.abs(down)) < SLOP) return;
      // Sideways belongs to a carousel, upwards to the list itself.
      if (down <= across) {
        origin = null;
        return;
      }
    }
    if (event.cancelable) event.preventDefault();
    window.getSelection()?.removeAllRanges();
    distance = Math.max(0, down * RESISTANCE);
    onPull(distance);
  };

  const end = () => {
    swallowClick = distance !== null;
    if (distance !== null) onRelease(distance);
    origin = null;
    distance = null;
  };

  frame.addEventListener("touchstart", start, options);
  frame.addEventListener("mousedown", start, options);
  frame.addEventListener("touchmove", move, options);
  frame.addEventListener("mousemove", move, options);
  for (const type of ["touchend", "touchcancel", "mouseup"]) window.addEventListener(type, end, options);
  frame.addEventListener("dragstart", (event) => event.preventDefault(), options);
  // A mouse that lets go over the card it started on would also press that card.
  frame.addEventListener("click", (event) => swallowClick && event.stopPropagation(), options);
  return () => watching.abort();
}
