import { shortCount } from "@/lib/shortCount";
import { MONTHS } from "@/lib/time";

type Name = string | null | undefined;
export type Person = { first_name: Name; last_name: Name } | null;

export const getCurrentMonthName = (now: Date) => MONTHS[now.getMonth()] ?? "";

export const formatScore = shortCount;

export function getInitials(firstName: Name, lastName: Name): string {
  return `${firstName?.[0] ?? ""}${lastName?.[0] ?? ""}`.toUpperCase() || "??";
}

export const firstWord = (name: Name) => name?.split(" ")[0] ?? "";

export const displayName = (user: Person) => `${firstWord(user?.first_name)} ${firstWord(user?.last_name)}`;

/** Places lost since the backend last ranked the entry: negative for a climb, 0 when it was never ranked. */
export function positionChange(rank: number, lastPosition: number | null): number {
  return lastPosition ? rank - lastPosition : 0;
}
