import type { PropsWithChildren } from "react";
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle>; contentStyle?: StyleProp<ViewStyle> }>;

/** Centres its content, and scrolls once that is taller than its room, as with large text on a small phone. */
export function CentredScroll({ style, contentStyle, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // The same at both ends, so that what fits stands in the middle of the screen.
  const room = Math.max(24, top + 8, bottom + 8);
  return (
    <ScrollView
      alwaysBounceVertical={false}
      style={style}
      contentContainerStyle={[styles.content, { paddingTop: room, paddingBottom: room }, contentStyle]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
});
