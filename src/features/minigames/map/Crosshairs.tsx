import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";

/** The sign "⌖", as an icon because many system fonts lack the character. */
export function Crosshairs({ size, color }: { size: number; color: string }) {
  return <MaterialCommunityIcons aria-hidden name="crosshairs" size={size} color={color} />;
}
