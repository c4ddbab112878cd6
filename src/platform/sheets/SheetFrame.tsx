import { Platform, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { SheetFrameProps } from "./types";

/** Wraps each screen of the root stack. A sheet's screen can count on starting below the status bar. */
export function SheetFrame({ options: { presentation }, isFirst, children }: SheetFrameProps) {
  const isSheet = presentation === "modal" || presentation === "formSheet";
  // A stack's first screen is never presented as a sheet, and Android shows every "modal" edge to edge.
  const fillsWindow = isFirst || (Platform.OS === "android" && presentation === "modal");
  if (!isSheet || !fillsWindow) return children;
  return (
    <SafeAreaView edges={["top"]} style={styles.fill}>
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
