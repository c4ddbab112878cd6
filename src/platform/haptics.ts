/*
 * Turns a kind of feedback into its expo-haptics call by way of one table. The table's type
 * demands a player for each `HapticKind`, so a new kind does not compile without one.
 */
import * as Haptics from "expo-haptics";
import { ignore } from "@/lib/errors";

export type HapticKind = "light" | "medium" | "heavy" | "selection" | "success" | "warning" | "error";

/**
 * These are functions so that nothing plays until `haptic` picks one.
 */
const PLAYERS: Record<HapticKind, () => Promise<void>> = {
  light: () => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light),
  medium: () => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium),
  heavy: () => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Heavy),
  selection: () => Haptics.selectionAsync(),
  success: () => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success),
  warning: () => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning),
  error: () => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error),
};

/** Fire and forget: feedback never fails what it accompanies. */
export function haptic(kind: HapticKind): void {
  // No caller gets the promise, so a failure not caught here would become an unhandled rejection.
  PLAYERS[kind]().catch(ignore);
}
