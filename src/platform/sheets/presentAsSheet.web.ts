import type { NativeStackNavigationOptions } from "expo-router";

/** Keeps the screen beneath in view, so that `SheetFrame` can draw the sheet over it. */
export function presentAsSheet(options: NativeStackNavigationOptions): NativeStackNavigationOptions {
  return {
    ...options,
    presentation: "transparentModal",
    contentStyle: { backgroundColor: "transparent" },
  };
}
