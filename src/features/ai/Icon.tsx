/*
 * Wraps the icon set with the accent as default colour and hides the glyph from screen readers.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import type { ComponentProps } from "react";
import { aiColors } from "./look";

/**
 * Taken from the icon component's own props, so an unknown name fails type checking.
 */
export type IconName = ComponentProps<typeof MaterialCommunityIcons>["name"];

/** Decorative: whatever holds it carries the label. */
export function Icon({ name, size, color = aiColors.accent }: { name: IconName; size: number; color?: string }) {
  return <MaterialCommunityIcons aria-hidden name={name} size={size} color={color} />;
}
