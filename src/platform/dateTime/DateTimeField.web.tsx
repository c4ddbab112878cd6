/*
 * Draws the browser's own date or time input and turns its text back into a `Date`. An edit
 * replaces the half that `mode` names and takes the other from `value`.
 */
import { twoDigits } from "@/lib/time";
import type * as Phone from "./DateTimeField";

export const DateTimeField: typeof Phone.DateTimeField = ({ mode, label, value, onChange }) => {
  // Built from local parts, because `toISOString` gives the UTC day, which can be a different one.
  const day = `${String(value.getFullYear()).padStart(4, "0")}-${twoDigits(value.getMonth() + 1)}-${twoDigits(value.getDate())}`;
  const time = `${twoDigits(value.getHours())}:${twoDigits(value.getMinutes())}`;

  // Seconds are dropped: with 5 March 2024 09:07:30, picking 2024-03-06 reports 6 March 09:07:00.
  const report = (text: string) => {
    // With a time of day and no zone, the text is read as local time.
    const picked = new Date(mode === "date" ? `${text}T${time}` : `${day}T${text}`);
    // A cleared input gives an invalid date, so the caller keeps its last value.
    if (!Number.isNaN(picked.getTime())) onChange(picked);
  };

  return (
    <input
      type={mode}
      aria-label={label}
      defaultValue={mode === "date" ? day : time}
      onChange={(event) => report(event.target.value)}
      style={FIELD}
    />
  );
};

const FIELD = {
  margin: "0 20px 20px",
  padding: "12px 14px",
  border: "1px solid rgb(0,255,209)",
  borderRadius: 12,
  outline: 0,
  background: "#0e0f11",
  color: "white",
  colorScheme: "dark",
  font: "20px system-ui, sans-serif",
} as const;
