import Ionicons from "@expo/vector-icons/Ionicons";
import { type Href, router } from "expo-router";
import { Pressable } from "react-native";
import { safeBack } from "./safeBack";

type Props = { color?: string; fallback?: Href; icon?: "chevron-back" | "arrow-down" };

export function BackButton({ color = "white", fallback, icon = "chevron-back" }: Props) {
  return (
    <Pressable role="button" aria-label="Volver" hitSlop={8} onPress={() => safeBack(router, fallback)}>
      <Ionicons name={icon} size={30} color={color} />
    </Pressable>
  );
}
