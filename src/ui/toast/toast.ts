import { createStore, type ReadableStore } from "@/lib/store";
import { colors } from "@/ui/theme/colors";

const NAMED_DURATIONS = { short: 2000, long: 3500 };
const DEFAULT_DURATION = 1500;

export type ToastOptions = {
  /** Milliseconds, or a named length. */
  duration?: number | keyof typeof NAMED_DURATIONS;
  position?: "top" | "center" | "bottom";
  /** The text turns black or white to suit it. */
  background?: string;
  shadow?: boolean;
};

export type Toast = Required<ToastOptions> & { id: number; message: string; duration: number };

const showing = createStore<Toast | null>(null);
let lastId = 0;

export const currentToast: ReadableStore<Toast | null> = showing;

export function hideToast(id: number): void {
  if (showing.get()?.id === id) showing.set(null);
}

/** Shows a message above everything, in place of the one showing. It outlives the screen that asked for it. */
export function showToast(message: string, options: ToastOptions = {}): void {
  const { duration = DEFAULT_DURATION, position = "top", background = colors.raised } = options;
  const { shadow = typeof duration === "string" } = options;
  lastId += 1;
  const milliseconds = typeof duration === "number" ? duration : NAMED_DURATIONS[duration];
  showing.set({ id: lastId, message, position, background, shadow, duration: milliseconds });
}

/** A failure that takes a moment to read. */
export function showErrorToast(message: string, background = "red"): void {
  showToast(message, { duration: "long", background });
}

/** For a failure that has no words of its own. */
export const showUnexpectedFailure = () => showErrorToast("Error al procesar tu solicitud.", colors.error);

export function showSuccessToast(message: string, options: ToastOptions = {}): void {
  showToast(message, { background: colors.mint, ...options });
}
