/*
 * Wraps an icon in a labelled button for a card's actions, calling `onPress` without the press
 * event so that handlers get no argument.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";

export function CardAction({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={10}
      onPress={() => onPress()}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.8 } });
