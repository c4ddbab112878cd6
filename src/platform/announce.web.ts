type Announcement =
  | "analytics"
  | "app-icon"
  | "haptic"
  | "notification"
  | "open-link"
  | "orientation"
  | "photo-library"
  | "print"
  | "share"
  | "store-review";

/** For web twins only: tells the page what a phone would have done, as the DOM event "ozmi". */
export function announce(name: Announcement, detail: Record<string, unknown> = {}): void {
  window.dispatchEvent(new CustomEvent("ozmi", { detail: { name, detail } }));
}
