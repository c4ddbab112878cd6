/*
 * Shows the title and an optional description in a scroll view that takes touches only when there
 * is something to scroll. Two measured heights decide that: the frame's and the content's.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, Text } from "react-native";
import { MEASURED } from "@/ui/theme/text";
import type { Portal } from "./portal";

/** They scroll where they do not fit, and else leave every touch to the vortex. */
export function PortalTexts({ portal: { title, description } }: { portal: Portal }) {
  const [room, setRoom] = useState(0);
  const [height, setHeight] = useState(0);
  // Both heights start at 0, so touches pass through until layout has reported. The extra point
  // absorbs rounding: 300.4 in a room of 300 is no overflow, 480 is.
  return (
    <ScrollView
      alwaysBounceVertical={false}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      onContentSizeChange={(_, contentHeight) => setHeight(contentHeight)}
      style={[styles.frame, { pointerEvents: height > room + 1 ? "auto" : "none" }]}
      contentContainerStyle={styles.texts}
    >
      <Text role="heading" maxFontSizeMultiplier={MEASURED} style={[styles.text, styles.title]}>
        {title}
      </Text>
      {description ? <Text style={[styles.text, styles.description]}>{description}</Text> : null}
    </ScrollView>
  );
}

/**
 * Without flexGrow 0 the frame would stretch over free space instead of ending with its texts.
 */
const styles = StyleSheet.create({
  frame: { flexGrow: 0 },
  texts: { gap: 12, paddingTop: 70, paddingHorizontal: 28 },
  text: { textAlign: "center", textShadowColor: "rgba(5,7,13,0.8)", textShadowRadius: 10 },
  title: { fontSize: 38, lineHeight: 44, fontWeight: "900", color: "#FFFFFF" },
  description: { fontSize: 17, lineHeight: 24, fontWeight: "600", color: "#E5E7EB" },
});
