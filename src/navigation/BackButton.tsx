import Ionicons from "@expo/vector-icons/Ionicons";
import { type Href, router } from "expo-router";
import { Platform, Pressable, StyleSheet } from "react-native";
import { safeBack } from "./safeBack";

type Props = { color?: string; fallback?: Href; icon?: "chevron-back" | "arrow-down" };

export function BackButton({ color = "white", fallback, icon = "chevron-back" }: Props) {
  return (
    <Pressable
      role="button"
      aria-label="Volver"
      hitSlop={8}
      onPress={() => safeBack(router, fallback)}
      style={styles.button}
    >
      <Ionicons name={icon} size={30} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // A phone's header insets its controls itself.
  button: { marginLeft: Platform.OS === "web" ? 8 : 0 },
});
