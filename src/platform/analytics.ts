import { warnAs } from "@/lib/log";
import { type EventParams, sendEvent } from "./analyticsService";

/** Returns at once and never fails: delivery belongs to the analytics service. */
export function logEvent(name: string, params: EventParams): void {
  sendEvent(name, params).catch(warnAs("[analytics] an event could not be sent"));
}

/** Something the user did. */
export function Event(name: string, screen: string, purpose: string): void {
  logEvent(name, { name, screen, purpose });
}

/** A milestone in a video's progress. */
export function VideoEvent(name: string, action: string, path: string, percentage: string): void {
  logEvent(name, { action, path, percentage });
}
