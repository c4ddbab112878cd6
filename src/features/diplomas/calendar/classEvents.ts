import { plainMarkdown } from "@/features/interactive-kit/markdown/gameMarkdown";
import { twoDigits } from "@/lib/time";
import { lessonKind } from "../program/lessonKinds";
import type { DiplomaClass } from "../program/progressRecord";
import { CALENDAR_ACCENT, type CalendarEvent } from "./calendarEvent";

type ClassLessons = DiplomaClass["classLessons"] | null | undefined;

const UPCOMING_DAYS = 7;
const UPCOMING_SHOWN = 3;
const MOST_DOTS = 2;

export interface UpcomingEvent {
  /** Several events may share it. */
  id: string;
  title: string;
  /** When a live session starts, and when anything else is due. */
  date: Date;
  description: string;
  type: string;
  lessonId: string;
}

/** YYYY-MM-DD in the device's time zone. */
export const localDay = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

const localTime = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;

/** Null for a date that is missing or unreadable. */
export function instantOf(stored: string | null | undefined): Date | null {
  const date = new Date(stored ?? "");
  return Number.isNaN(date.getTime()) ? null : date;
}

/** A class lesson that has lost its lesson, or has no end, has no place on a calendar. */
function datedLessons(classLessons: ClassLessons) {
  return (classLessons?.items ?? []).flatMap(({ lesson, productID, startDate, endDate, deadline }) => {
    const end = instantOf(endDate);
    if (!lesson || !end) return [];
    // An assignment's instructions are markdown, and an event shows plain text.
    const description = lessonKind(lesson.type).hasMarkdown
      ? plainMarkdown(lesson.description ?? "")
      : lesson.description;
    const about = {
      id: productID ?? lesson.id,
      title: lesson.title ?? "",
      description: description || "Sin descripción",
      type: lesson.type ?? "",
      lessonId: lesson.id,
    };
    return [{ about, start: instantOf(startDate) ?? end, end, deadline }];
  });
}

export function calendarEvents(classLessons: ClassLessons): CalendarEvent[] {
  return datedLessons(classLessons).map(({ about, start, end, deadline }) => ({
    ...about,
    startDate: localDay(start),
    endDate: localDay(end),
    startTime: localTime(start),
    endTime: localTime(end),
    deadline,
  }));
}

/** The first few events that end within a week. */
export function upcomingEvents(classLessons: ClassLessons, now: Date): UpcomingEvent[] {
  const horizon = new Date(now);
  horizon.setDate(now.getDate() + UPCOMING_DAYS);
  return datedLessons(classLessons)
    .filter(({ end }) => end >= now && end <= horizon)
    .map(({ about, start, end }) => ({ ...about, date: lessonKind(about.type).happensAtStart ? start : end }))
    .sort((a, b) => a.date.getTime() - b.date.getTime())
    .slice(0, UPCOMING_SHOWN);
}

/** An event is listed on the day it ends. */
export const getEventsForDate = (events: CalendarEvent[], day: string) =>
  events.filter(({ endDate }) => endDate === day);

function markOf(count: number, selected: boolean) {
  const dot = { color: CALENDAR_ACCENT, selectedDotColor: "black" };
  const activities = count === 0 ? "sin actividades" : `${count} ${count === 1 ? "actividad" : "actividades"}`;
  return {
    selected,
    selectedColor: CALENDAR_ACCENT,
    dots: Array.from({ length: Math.min(count, MOST_DOTS) }, (_, place) => ({ ...dot, key: String(place) })),
    // The calendar would describe a mark in English.
    accessibilityLabel: selected ? `seleccionado, ${activities}` : activities,
  };
}

export function createMarkedDates(events: CalendarEvent[], chosenDay: string) {
  const days = [chosenDay, ...events.map(({ endDate }) => endDate)];
  return Object.fromEntries(days.map((day) => [day, markOf(getEventsForDate(events, day).length, day === chosenDay)]));
}
