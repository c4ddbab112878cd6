import type { ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

/** A window-sized layer above every screen and sheet that lets touches through. Mount it last in the root view. */
export function TopLayer({ children }: { children: ReactNode }) {
  const layer = <View style={styles.layer}>{children}</View>;
  // iOS presents sheets above the root view; Android draws them inside it.
  if (Platform.OS !== "ios") return layer;
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{layer}</FullWindowOverlay>;
}

const styles = StyleSheet.create({
  layer: { position: "absolute", inset: 0, zIndex: 1000, pointerEvents: "box-none" },
});
