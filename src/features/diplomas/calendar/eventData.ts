import type { Appointment } from "@/lib/iCalendar";
import { isRecord, parseJson } from "@/lib/json";
import { textOf } from "@/lib/looseValues";
import type { CalendarEvent } from "./calendarEvent";

/** The event that a route parameter holds as JSON text, if it holds one. */
export function readEventData(eventData: string | undefined): CalendarEvent | null {
  const event = parseJson(eventData);
  if (!isRecord(event)) return null;
  const text = (field: keyof CalendarEvent) => textOf(event[field]) ?? "";
  return {
    id: text("id"),
    title: text("title"),
    type: text("type"),
    startDate: text("startDate"),
    endDate: text("endDate"),
    startTime: text("startTime"),
    endTime: text("endTime"),
    deadline: Number.isNaN(Date.parse(text("deadline"))) ? null : text("deadline"),
    description: text("description"),
    lessonId: text("lessonId") || null,
  };
}

/** Throws when the event's dates make no span of time. */
export function appointmentOf(event: CalendarEvent): Appointment {
  // With a time of day and no zone, the text is read as local time.
  const startDate = new Date(`${event.startDate}T${event.startTime}:00`);
  const endDate = new Date(`${event.endDate}T${event.endTime}:00`);
  if (!(startDate <= endDate)) throw new RangeError("The event has no usable dates");
  return { title: event.title, notes: event.description, startDate, endDate };
}
