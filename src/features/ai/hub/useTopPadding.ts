import { StatusBar } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** The AI tab has no app header, so its screens keep clear of the status bar themselves. */
export function useTopPadding(): number {
  return Math.max(useSafeAreaInsets().top, StatusBar.currentHeight ?? 0);
}
