import Ionicons from "@expo/vector-icons/Ionicons";
import { Platform, Pressable, StyleSheet } from "react-native";
import { HOME, type Route } from "./routes";
import { useNavigate } from "./useNavigate";

type Props = { color?: string; fallback?: Route; icon?: "chevron-back" | "arrow-down" };

export function BackButton({ color = "white", fallback = HOME, icon = "chevron-back" }: Props) {
  const navigate = useNavigate();
  return (
    <Pressable
      role="button"
      aria-label="Volver"
      hitSlop={8}
      onPress={() => navigate.backOr(fallback)}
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
