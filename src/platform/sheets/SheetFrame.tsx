import { useEffect, useId } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { isSheetUp, LayerContext, presentSheet, startLeaving } from "./layers";
import type { SheetFrameProps } from "./types";

/** Wraps each screen of the root stack. A sheet's screen can count on starting below the status bar. */
export function SheetFrame(props: SheetFrameProps) {
  const id = useId();
  const { presentation } = props.options;
  const { isFirst } = props;

  useEffect(() => {
    // A screen that opens over a sheet is presented like one.
    const isPresented = presentation !== undefined || isSheetUp();
    if (Platform.OS !== "ios" || isFirst || !isPresented) return;
    presentSheet(id);
    return () => startLeaving(id);
  }, [id, presentation, isFirst]);

  return (
    <LayerContext value={id}>
      <Room {...props} />
    </LayerContext>
  );
}

function Room({ options: { presentation }, isFirst, children }: SheetFrameProps) {
  if (presentation !== "modal" && presentation !== "formSheet") return children;
  // A stack's first screen is never presented as a sheet, and Android shows every "modal" edge to edge.
  if (isFirst || (Platform.OS === "android" && presentation === "modal")) {
    return (
      <SafeAreaView edges={["top"]} style={styles.fill}>
        {children}
      </SafeAreaView>
    );
  }
  if (presentation === "modal") return children;
  // iOS stretches a scroll view that lies directly in a form sheet over the whole of it, header included. Without a
  // native view between them, flattening puts it there.
  return (
    <View collapsable={false} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
