/*
 * Draws a pressable header above a Collapsible body. It keeps no state of its own: a press only
 * calls `onToggle`, and the body moves once the caller passes a new `open`, which is also what a
 * screen reader is told.
 */
import type { ReactNode } from "react";
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { Collapsible } from "./Collapsible";

type Props = {
  open: boolean;
  onToggle: () => void;
  /** What a screen reader calls the header. */
  label: string;
  header: ReactNode;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function AccordionSection({ open, onToggle, label, header, style, headerStyle, children }: Props) {
  return (
    <View style={style}>
      <Pressable role="button" aria-label={label} aria-expanded={open} onPress={() => onToggle()} style={headerStyle}>
        {header}
      </Pressable>
      <Collapsible open={open}>{children}</Collapsible>
    </View>
  );
}
