import type { TextProps } from "react-native";
import { MaskedText } from "@/platform/MaskedText";
import { brandGradient } from "./theme/colors";

/** A text filled with the brand's gradient. On a phone it is a view, so it cannot stand inside another text. */
export function GradientText({ text, ...props }: Omit<TextProps, "children"> & { text: string }) {
  return (
    <MaskedText colors={brandGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} {...props}>
      {text}
    </MaskedText>
  );
}
