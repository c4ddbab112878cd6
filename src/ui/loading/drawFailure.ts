import { warn } from "@/lib/log";

/** Every error boundary reports here. A boundary is a last resort: the route tests and all journeys fail on this line. */
export function reportDrawFailure(screen: string, error: unknown): void {
  warn("[boundary] a screen could not be drawn", { screen, error });
}
