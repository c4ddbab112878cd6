import type { ReactNode } from "react";
import { createPortal } from "react-dom";

const LAYER = { position: "fixed", inset: 0, zIndex: 100_000, display: "flex", pointerEvents: "none" } as const;

/** Sheets and dialogs live at the end of the page's body, so this layer has to as well. */
export function TopLayer({ children }: { children: ReactNode }) {
  return createPortal(
    // A sheet closes on any press outside it, and hides from screen readers whatever is not a live region.
    <div style={LAYER} aria-live="polite" onPointerDown={(event) => event.nativeEvent.stopImmediatePropagation()}>
      {children}
    </div>,
    document.body,
  );
}
