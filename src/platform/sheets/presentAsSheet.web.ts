import type { NativeStackNavigationOptions } from "expo-router";

/** Keeps the screen beneath in view, so that `SheetFrame` can draw the sheet over it. */
export function presentAsSheet(options: NativeStackNavigationOptions): NativeStackNavigationOptions {
  return {
    ...options,
    presentation: "transparentModal",
    // As on a phone, only a form sheet rests at its detents; a "modal" takes the window's height.
    sheetAllowedDetents: options.presentation === "formSheet" ? options.sheetAllowedDetents : [1],
    contentStyle: { backgroundColor: "transparent" },
  };
}
