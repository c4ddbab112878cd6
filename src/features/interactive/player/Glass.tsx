import { BlurView } from "expo-blur";
import { createContext, type ReactNode, type RefObject, use } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

/** The `BlurTargetView` that lies behind the glass. Android blurs only a view that it is given, and else just tints. */
export const BehindGlassContext = createContext<RefObject<View | null> | undefined>(undefined);

type Props = { tint?: string; style: StyleProp<ViewStyle>; children: ReactNode };

/** Frosted dark glass, which reads on a chapter of any colour. */
export function Glass({ tint = "rgba(11,16,32,0.52)", style, children }: Props) {
  const behind = use(BehindGlassContext);
  return (
    <View style={[styles.glass, style]}>
      <BlurView
        intensity={42}
        tint="dark"
        blurTarget={behind}
        // Before Android 12 a blur would redraw the chapter in software at every frame.
        blurMethod={behind ? "dimezisBlurViewSdk31Plus" : "none"}
        style={StyleSheet.absoluteFill}
      />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: tint }]} />
      <View style={[StyleSheet.absoluteFill, styles.sheen]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  glass: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 999,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.18)",
  },
  sheen: { bottom: "50%", backgroundColor: "rgba(255,255,255,0.08)" },
});
