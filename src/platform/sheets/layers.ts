import { createContext } from "react";
import { createStore } from "@/lib/store";

type Layer = { id: string; kind: "sheet" | "modal"; leaving: boolean };

/** Longer than the system's closing animations. A view that is unmounted never hears of their end. */
const LEAVING_MS = 600;

/** What iOS is presenting over the app, lowest first. It refuses a further one from anything but the topmost. */
export const layers = createStore<readonly Layer[]>([]);

/** The sheet or modal that a view is drawn in. */
export const LayerContext = createContext<string | null>(null);

export const isSheetUp = () => layers.get().some(({ kind, leaving }) => kind === "sheet" && !leaving);

/** The stack does not wait: it dismisses any modal to present a sheet. */
export function presentSheet(id: string): void {
  const others = layers.get().filter((layer) => layer.kind === "sheet" && layer.id !== id);
  layers.set([...others, { id, kind: "sheet", leaving: false }]);
}

/** Does nothing while something is up or leaving above `parent`. */
export function presentModalIfFree(id: string, parent: string | null): void {
  const top = layers.get().at(-1);
  if (!top || (top.id === parent && !top.leaving)) layers.set([...layers.get(), { id, kind: "modal", leaving: false }]);
}

export function forgetIfLeaving(id: string): void {
  layers.set(layers.get().filter((layer) => layer.id !== id || !layer.leaving));
}

export function startLeaving(id: string): void {
  layers.set(layers.get().map((layer) => (layer.id === id ? { ...layer, leaving: true } : layer)));
  setTimeout(() => forgetIfLeaving(id), LEAVING_MS);
}
