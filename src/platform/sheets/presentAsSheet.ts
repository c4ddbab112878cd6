import type { NativeStackNavigationOptions } from "expo-router";
import { SHEETS_RESIZE } from "./detents";

/** The system draws sheets from these options. One that cannot resize opens at the height that it is laid out for. */
export function presentAsSheet(options: NativeStackNavigationOptions): NativeStackNavigationOptions {
  const detents = options.sheetAllowedDetents;
  return SHEETS_RESIZE || !Array.isArray(detents)
    ? options
    : { ...options, sheetAllowedDetents: [Math.max(...detents)] };
}
