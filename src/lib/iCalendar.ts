export interface Appointment {
  title: string;
  notes: string;
  startDate: Date;
  endDate: Date;
}

const LINE_BYTES = 75;

const instant = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, "");

const escaped = (text: string) => text.replace(/[\\;,]/g, "\\$&").replace(/\r\n?|\n/g, "\\n");

/** A long line goes on in others that begin with a space, and is never cut inside a character. */
function folded(line: string): string {
  const encoder = new TextEncoder();
  let result = "";
  let bytes = 0;
  for (const character of line) {
    const size = encoder.encode(character).length;
    if (bytes + size > LINE_BYTES) {
      result += "\r\n ";
      bytes = 1;
    }
    result += character;
    bytes += size;
  }
  return result;
}

/** The text of an .ics file (RFC 5545) with one event. */
export function toICalendar(appointment: Appointment, { uid, now }: { uid: string; now: Date }): string {
  return [
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//Ozmi//Ozmi//ES",
    "BEGIN:VEVENT",
    `UID:${uid}`,
    `DTSTAMP:${instant(now)}`,
    `DTSTART:${instant(appointment.startDate)}`,
    `DTEND:${instant(appointment.endDate)}`,
    `SUMMARY:${escaped(appointment.title)}`,
    `DESCRIPTION:${escaped(appointment.notes)}`,
    "END:VEVENT",
    "END:VCALENDAR",
  ]
    .map((line) => `${folded(line)}\r\n`)
    .join("");
}
