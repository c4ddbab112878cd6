/*
 * Checks how class lessons turn into calendar events, day marks and the upcoming list. Dates are
 * built in local time and stored as ISO instants, as the code under test reads them, so the
 * expected days hold in whatever time zone the tests run.
 */
import { calendarEvents, createMarkedDates, upcomingEvents } from "./classEvents";

/**
 * Months count from zero, so 4 is May 2030. The hour defaults to noon.
 */
const at = (day: number, hour = 12, minute = 0) => new Date(2030, 4, day, hour, minute);

/**
 * Without a start, the lesson starts and ends at the same instant. The product id is the same for
 * each, so the events made from these share one id.
 */
const classLesson = (id: string, end: Date, start = end) => ({
  productID: "shared",
  status: "ACTIVE",
  startDate: start.toISOString(),
  endDate: end.toISOString(),
  deadline: null,
  lesson: { id, title: id, type: "live", description: "" },
});

test("events keep their local days at both ends of a day, and broken ones are skipped", () => {
  const whole = classLesson("tarea", at(5, 23, 59), at(1, 0, 5));
  const items = [{ ...whole, lesson: null }, { ...whole, endDate: "pronto" }, whole];
  expect(calendarEvents({ items })).toMatchObject([
    {
      startDate: "2030-05-01",
      startTime: "00:05",
      endDate: "2030-05-05",
      endTime: "23:59",
      description: "Sin descripción",
    },
  ]);
});

test("an assignment is described without its markdown marks", () => {
  const lesson = { id: "x", title: "x", type: "assignment", description: "Entrega **un informe**:\n- Tiempos" };
  const [event] = calendarEvents({ items: [{ ...classLesson("x", at(5)), lesson }] });
  expect(event?.description).toBe("Entrega un informe:\n• Tiempos");
});

// The four lessons start on 1 May but end on the 5th, 6th, 6th and 6th, so the 1st gets no mark.
// The three on the 6th are cut to two dots, and the chosen 2nd is marked with none.
test("a day has a dot for each event that ends on it, up to two", () => {
  const items = [5, 6, 6, 6].map((day) => classLesson("x", at(day), at(1)));
  const marks = Object.entries(createMarkedDates(calendarEvents({ items }), "2030-05-02"));
  expect(marks.map(([day, { dots, selected }]) => [day, dots.length, selected])).toEqual([
    ["2030-05-02", 0, true],
    ["2030-05-05", 1, false],
    ["2030-05-06", 2, false],
  ]);
});

test("the upcoming events are the first three to end within seven days", () => {
  const listed = (...ends: Date[]) =>
    upcomingEvents({ items: ends.map((end) => classLesson("x", end)) }, at(1)).map(({ date }) => date);
  // The window runs from noon on 1 May to noon on 8 May with both ends included, so a minute
  // outside either end drops a lesson.
  expect(listed(at(1, 11, 59), at(8, 12, 1), at(8), at(1))).toEqual([at(1), at(8)]);
  expect(listed(at(5), at(4), at(3), at(2))).toEqual([at(2), at(3), at(4)]);
});

// Both lessons run from 12:00 to 14:00, and the live one comes first although it is second in the
// input, because sorting follows the shown date.
test("an upcoming session stands at its start, and an assignment at its end", () => {
  const lesson = { id: "x", title: "x", description: "" };
  const items = ["assignment", "live"].map((type) => ({
    ...classLesson("x", at(2, 14), at(2, 12)),
    lesson: { ...lesson, type },
  }));
  expect(upcomingEvents({ items }, at(1)).map(({ date }) => date)).toEqual([at(2, 12), at(2, 14)]);
});
