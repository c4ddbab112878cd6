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

const EVENT_TYPES = new Map([
  ["video", { label: "Video", color: "#ff6b6b" }],
  ["assignment", { label: "Tarea", color: "#4ecdc4" }],
  ["qia", { label: "QIA", color: "#45b7d1" }],
]);

export const eventTypeLabel = (type: string) => EVENT_TYPES.get(type)?.label ?? "Evento";

export const eventTypeColor = (type: string) => EVENT_TYPES.get(type)?.color ?? CALENDAR_ACCENT;
