/*
 * Lays out a heading, the caller's children and a closing cross in one row. The cross goes back in
 * navigation, so the header belongs on a screen that was opened on top of another.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { PropsWithChildren } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "./theme/colors";
import { textStyles } from "./theme/text";

type Props = PropsWithChildren<{ title: string; color?: string; closeColor?: string }>;

/** A sheet's title, any controls of its own, and the cross that closes it. */
export function SheetHeader({ title, color = colors.white, closeColor = color, children }: Props) {
  const navigate = useNavigate();
  return (
    <View style={styles.header}>
      <Text role="heading" style={[textStyles.heading, styles.title, { color }]}>
        {title}
      </Text>
      {children}
      <Pressable role="button" aria-label="Cerrar" hitSlop={12} onPress={navigate.back}>
        <Ionicons name="close" size={28} color={closeColor} />
      </Pressable>
    </View>
  );
}

/**
 * The title takes all the spare width, which pushes the children and the cross to the far end.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: 14,
  },
  title: { flex: 1 },
});
