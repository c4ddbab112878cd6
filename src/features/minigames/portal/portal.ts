/*
 * Turns loosely typed settings into the bounded values that the portal's layers draw with, and
 * holds the colour and time sums behind them. Missing or unreadable numbers become 1 and the rest
 * are held to their bounds, so the animations can divide by the speed.
 */
import { firstText } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";

export type Portal = ReturnType<typeof readPortal>;

/** The seconds that a vortex set to "pingpong" runs before it turns back. */
const SWING = 10;

/** 1 for anything that is missing, 0 or not a number. */
function factor(value: unknown): number {
  const number = Number(value);
  // A negative number passes through here; the lower bounds in readPortal catch it.
  return (Number.isFinite(number) && number) || 1;
}

/** The leading hexadecimal digits as channels from 0 to 255; null when there are none. */
function readChannels(color: string): number[] | null {
  const digits = color.replace("#", "");
  // A short colour has each digit doubled: 0F0 becomes 00FF00.
  const number = Number.parseInt(digits.length === 3 ? digits.replace(/./g, "$&$&") : digits, 16);
  return Number.isNaN(number) ? null : [(number >> 16) & 255, (number >> 8) & 255, number & 255];
}

export function hexToRgba(color: string, opacity: number): string {
  return `rgba(${(readChannels(color) ?? [0, 255, 170]).join(",")},${opacity})`;
}

/** As fractions, for the shader. */
export function hexToRgb(color: string): number[] {
  return readChannels(color)?.map((channel) => channel / 255) ?? [0, 1, 0.66];
}

export function vortexTime(seconds: number, swings: boolean): number {
  "worklet";
  if (!swings) return seconds;
  const phase = (seconds % SWING) / SWING;
  // Slow at both ends of a leg, so the turn comes without a jolt: 2.5 seconds is phase 0.25, eased
  // to 0.15625, which gives 1.5625.
  const eased = phase * phase * (3 - 2 * phase);
  // Even legs run forward and odd ones back, so neighbouring legs meet at 10 or at 0.
  return (Math.floor(seconds / SWING) % 2 === 0 ? eased : 1 - eased) * SWING;
}

export function readPortal(settings: UnknownRecord, chapterTitle: string) {
  // Only an explicit false switches the first three off. The lower bound on speed holds a turn of
  // the rings to 36 seconds at most: 9000 ms / 0.25.
  return {
    showPresentation: settings.showPresentation !== false,
    showCTA: settings.showCTA !== false,
    interactive: settings.mouseInteractive !== false,
    color: firstText(settings.color, "#00FFAA"),
    speed: Math.max(0.25, factor(settings.speed)),
    scale: Math.max(0.7, factor(settings.scale)),
    opacity: Math.min(1, Math.max(0.2, factor(settings.opacity))),
    reverse: settings.direction === "reverse",
    swings: settings.direction === "pingpong",
    title: firstText(settings.presentationTitle, settings.title, chapterTitle, "Aprendizaje Interactivo"),
    description: firstText(settings.presentationDescription, settings.subtitle, settings.description),
    ctaText: firstText(settings.ctaText, "Pon a prueba tus conocimientos"),
  };
}
