/*
 * Turns a number of seconds into a clock reading or a spoken-style duration.
 */
import { twoDigits } from "@/lib/time";

function minutesAndSeconds(time: number) {
  // Fractions are dropped, and NaN and negative times become 0.
  const whole = Math.max(0, Math.floor(time) || 0);
  return { minutes: Math.floor(whole / 60), seconds: whole % 60 };
}

export function formatTime(time = 0): string {
  const { minutes, seconds } = minutesAndSeconds(time);
  return `${minutes}:${twoDigits(seconds)}`;
}

/**
 * Gives "45 seg" for 45, "2 min" for 120 and "2 min 5 seg" for 125.
 */
export function formatDuration(time: number): string {
  const { minutes, seconds } = minutesAndSeconds(time);
  if (minutes === 0) return `${seconds} seg`;
  return seconds === 0 ? `${minutes} min` : `${minutes} min ${seconds} seg`;
}
