import { lessonKind } from "../program/lessonKinds";

/** A dated lesson of a class. Dates are YYYY-MM-DD and times HH:MM, both in the device's time zone. */
export interface CalendarEvent {
  /** Several events may share it. */
  id: string;
  title: string;
  type: string;
  startDate: string;
  endDate: string;
  startTime: string;
  endTime: string;
  /** An ISO-8601 instant. */
  deadline: string | null;
  description: string;
  lessonId: string | null;
}

export const CALENDAR_ACCENT = "#00ffd0";

export const eventTypeLabel = (type: string) => lessonKind(type).event?.label ?? "Evento";

export const eventTypeColor = (type: string) => lessonKind(type).event?.color ?? CALENDAR_ACCENT;
