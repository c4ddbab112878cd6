import { type CSSProperties, type MouseEvent, type PointerEvent, useEffect, useRef, useState } from "react";
import { settleDetent } from "./detents";
import type { SheetFrameProps } from "./types";

/** A browser has no sheets, so this draws them: backdrop, detents, grabber and the drag that resizes or closes. */
export function SheetFrame(props: SheetFrameProps) {
  return props.options.presentation === "transparentModal" ? <Sheet {...props} /> : props.children;
}

function Sheet({ options, onDismiss, children }: SheetFrameProps) {
  const detents = Array.isArray(options.sheetAllowedDetents) ? options.sheetAllowedDetents : [1];
  const dimmed = options.sheetLargestUndimmedDetentIndex !== "last";
  const radius = options.sheetCornerRadius ?? 20;
  const [detentIndex, setDetentIndex] = useState(0);
  const [draggedTo, setDraggedTo] = useState<number | null>(null);
  const panel = useRef<HTMLDivElement>(null);

  useEffect(() => {
    panel.current?.animate({ transform: ["translateY(100%)", "none"] }, { duration: 260, easing: EASING });
  }, []);

  useEffect(() => {
    if (dimmed) return;
    // The stack lays a full-size box around every screen, which would take the touches meant for the one beneath.
    screenBox(panel.current)?.style.setProperty("pointer-events", "none");
  }, [dimmed]);

  const fractionAt = (event: PointerEvent) => 1 - event.clientY / window.innerHeight;

  function release(event: PointerEvent) {
    if (draggedTo === null) return;
    setDraggedTo(null);
    const index = settleDetent(detents, fractionAt(event));
    if (index === null) onDismiss();
    else setDetentIndex(index);
  }

  // The second half of a double press on what opened the sheet lands here.
  const pressBackdrop = (event: MouseEvent) => event.detail < 2 && onDismiss();

  const height = draggedTo ?? detents[detentIndex] ?? detents[0] ?? 1;
  return (
    <>
      {dimmed && <button type="button" aria-label="Descartar hoja" style={styles.backdrop} onClick={pressBackdrop} />}
      <div
        ref={panel}
        role="dialog"
        style={{
          ...styles.panel,
          height: `${height * 100}%`,
          // A share of a short window can be less than a form needs.
          minHeight: dimmed && draggedTo === null ? 360 : undefined,
          borderRadius: `${radius}px ${radius}px 0 0`,
          transition: draggedTo === null ? `height 260ms ${EASING}` : "none",
        }}
      >
        {children}
        <div
          style={styles.handle}
          onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
          onPointerMove={(event) => event.buttons > 0 && setDraggedTo(fractionAt(event))}
          onPointerUp={release}
          onPointerCancel={() => setDraggedTo(null)}
        >
          {options.sheetGrabberVisible && <div style={styles.grabber} />}
        </div>
      </div>
    </>
  );
}

function screenBox(panel: HTMLElement | null): HTMLElement | null {
  let box = panel?.parentElement ?? null;
  while (box && getComputedStyle(box).position !== "absolute") box = box.parentElement;
  return box;
}

const EASING = "cubic-bezier(0.32, 0.72, 0, 1)";

const styles = {
  backdrop: { position: "absolute", inset: 0, border: 0, background: "rgba(0, 0, 0, 0.55)" },
  panel: {
    position: "absolute",
    insetInline: 0,
    bottom: 0,
    maxHeight: "calc(100% - 40px)",
    display: "flex",
    flexDirection: "column",
    overflow: "hidden",
    background: "black",
    boxShadow: "0 -1px 0 rgba(255, 255, 255, 0.16)",
    pointerEvents: "auto",
  },
  handle: { position: "absolute", top: 0, insetInline: "30%", height: 18, cursor: "grab", touchAction: "none" },
  grabber: { width: 36, height: 5, margin: "6px auto 0", borderRadius: 3, background: "rgba(150, 150, 155, 0.7)" },
} satisfies Record<string, CSSProperties>;
