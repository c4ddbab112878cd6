import type { NativeStackNavigationOptions } from "expo-router";
import type { ReactElement } from "react";

export type SheetFrameProps = {
  options: NativeStackNavigationOptions;
  /** No screen lies beneath this one, as when a link or the widget started the app. */
  isFirst: boolean;
  onDismiss: () => void;
  children: ReactElement;
};
