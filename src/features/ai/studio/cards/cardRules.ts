import type { PodcastRecord } from "../../storage/studioRecords";

const DAY_MS = 86_400_000;
const WAVE_BARS = 18;

export const PODCAST_DURATION_LABELS = new Map([
  ["short", "6 min"],
  ["medium", "12 min"],
  ["long", "20 min"],
]);

export const SET_DIFFICULTY_WORDS = new Map([
  ["basic", "Suave"],
  ["intermediate", "Estándar"],
  ["advanced", "Exigente"],
]);

/** How many of the three dots are lit. */
export const SET_DIFFICULTY_LEVELS = new Map([
  ["basic", 1],
  ["intermediate", 2],
  ["advanced", 3],
]);

/** By elapsed time, not by calendar day. */
export function formatRelativeDate(createdAt: number, now: number): string {
  if (!createdAt) return "";
  const days = Math.floor((now - createdAt) / DAY_MS);
  if (days < 1) return "Hoy";
  if (days < 2) return "Ayer";
  if (days < 7) return `Hace ${days}d`;
  return new Date(createdAt).toLocaleDateString("es-MX", { day: "numeric", month: "short" }).toUpperCase();
}

/** The heights of a podcast's bars as fractions. They come from its id (FNV-1a), so they are the same everywhere. */
export function buildWaveHeights(id: string): number[] {
  let hash = 2166136261;
  for (let unit = 0; unit < id.length; unit++) hash = Math.imul(hash ^ id.charCodeAt(unit), 16777619);
  return Array.from({ length: WAVE_BARS }, (_, bar) => {
    hash = Math.imul(hash ^ bar, 2654435761);
    return 0.32 + 0.55 * Math.sin((Math.PI * ((hash >>> 0) % 1000)) / 1000);
  });
}

export const isPlayable = ({ audioUri, hasAudio, segments }: PodcastRecord): boolean =>
  Boolean(audioUri) || hasAudio || segments.some((segment) => segment.audioUri);
