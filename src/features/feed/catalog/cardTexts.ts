import { twoDigits } from "@/lib/time";

export function millisToMinutesAndSeconds(milliseconds: number): string {
  const seconds = Math.round(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
}

/** Only articles of version 1 have a description short enough to show whole. */
export function articleSummary(description: string | null, version: number | null): string | null {
  if (!description || description === "nulo") return null;
  return version === 1 ? description : `${description.split(".")[0]}.`;
}
