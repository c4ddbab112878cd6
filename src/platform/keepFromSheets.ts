/** In a browser an open sheet closes on any press outside it. Presses on this element must not count as such. */
export function keepFromSheets(element: HTMLElement | null): void {
  element?.addEventListener("pointerdown", stopHere);
}

function stopHere(event: Event) {
  event.stopPropagation();
}
