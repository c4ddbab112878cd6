import Ionicons from "@expo/vector-icons/Ionicons";
import { type Href, router } from "expo-router";
import { Pressable } from "react-native";
import { safeBack } from "./safeBack";

type Props = { color?: string; fallback?: Href };

export function BackButton({ color = "white", fallback }: Props) {
  return (
    <Pressable role="button" aria-label="Volver" hitSlop={8} onPress={() => safeBack(router, fallback)}>
      <Ionicons name="chevron-back" size={30} color={color} />
    </Pressable>
  );
}
