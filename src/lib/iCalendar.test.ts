/*
 * Checks escaping and line folding in the calendar text.
 */
import { toICalendar } from "./iCalendar";

test("texts cannot add lines of their own, and long ones fold between characters", () => {
  const now = new Date(0);
  const notes = "ñ".repeat(100);
  const file = toICalendar({ title: "a,b;c\\\r\nEND:VEVENT", notes, startDate: now, endDate: now }, { uid: "1", now });
  expect(file).toContain("SUMMARY:a\\,b\\;c\\\\\\nEND:VEVENT\r\n");
  // Each ñ takes two bytes, so a continuation line holds its space and 37 of them: 1 + 74 = 75.
  expect(Math.max(...file.split("\r\n").map((line) => Buffer.byteLength(line)))).toBe(75);
  expect(file.replaceAll("\r\n ", "")).toContain(`DESCRIPTION:${notes}\r\n`);
});
