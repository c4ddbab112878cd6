import type { NativeStackNavigationOptions } from "expo-router";

/** The system draws sheets from these options as they are. */
export function presentAsSheet(options: NativeStackNavigationOptions): NativeStackNavigationOptions {
  return options;
}
