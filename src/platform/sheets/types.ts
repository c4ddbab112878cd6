import type { NativeStackNavigationOptions } from "expo-router";
import type { ReactElement } from "react";

export type SheetFrameProps = {
  options: NativeStackNavigationOptions;
  onDismiss: () => void;
  children: ReactElement;
};
