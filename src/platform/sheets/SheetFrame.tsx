import { Platform, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { SheetFrameProps } from "./types";

/** Wraps each screen of the root stack. A sheet's screen can count on starting below the status bar. */
export function SheetFrame({ options, children }: SheetFrameProps) {
  // Android shows a "modal" edge to edge.
  if (Platform.OS !== "android" || options.presentation !== "modal") return children;
  return (
    <SafeAreaView edges={["top"]} style={styles.fill}>
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
