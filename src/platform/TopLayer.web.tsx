import type { ReactNode } from "react";
import { createPortal } from "react-dom";

const LAYER = { position: "fixed", inset: 0, zIndex: 100_000, display: "flex", pointerEvents: "none" } as const;

/** Modals live at the end of the page's body, so this layer has to as well. */
export function TopLayer({ children }: { children: ReactNode }) {
  return createPortal(<div style={LAYER}>{children}</div>, document.body);
}
