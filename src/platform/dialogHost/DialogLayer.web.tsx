import { useEffect, useEffectEvent, useRef } from "react";
import { createPortal } from "react-dom";
import type * as Phone from "./DialogLayer";

export const DialogLayer: typeof Phone.DialogLayer = ({ label, onRequestClose, children }) => {
  const element = useRef<HTMLDialogElement>(null);

  const closeOnEscape = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== "Escape") return;
    // A sheet underneath listens for the same key.
    event.stopPropagation();
    event.preventDefault();
    onRequestClose();
  });

  useEffect(() => {
    const dialog = element.current;
    if (!dialog) return;
    const onKeyDown = (event: KeyboardEvent) => closeOnEscape(event);
    // The browser's top layer is above any sheet, and makes the rest of the page inert.
    dialog.showModal();
    (dialog.querySelector("input") ?? dialog).focus();
    dialog.animate({ opacity: [0, 1] }, 140);
    window.addEventListener("keydown", onKeyDown, true);
    return () => {
      window.removeEventListener("keydown", onKeyDown, true);
      dialog.close();
    };
  }, []);

  return createPortal(
    <dialog
      ref={element}
      role="alertdialog"
      aria-label={label}
      tabIndex={-1}
      // A sheet underneath closes on any press outside it.
      onPointerDown={(event) => event.nativeEvent.stopPropagation()}
      style={WHOLE_WINDOW}
    >
      {children}
    </dialog>,
    document.body,
  );
};

const WHOLE_WINDOW = {
  display: "flex",
  width: "100%",
  height: "100%",
  maxWidth: "none",
  maxHeight: "none",
  padding: 0,
  border: 0,
  outline: 0,
  background: "none",
  pointerEvents: "auto",
} as const;
