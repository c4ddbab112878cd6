/*
 * Draws the bar that opens an item's comments, with the count above and the user's avatar beside a
 * prompt. The prompt is plain text and not an input: the whole bar is one button, and a press
 * anywhere on it calls `handleSnapPress`. The component neither loads nor holds comments.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { initialsOf } from "@/lib/initials";
import { useUser } from "@/session/UserContext";
import { Avatar } from "@/ui/Avatar";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

type Props = {
  /**
   * Called without the press event, so a handler with optional parameters does not receive it by
   * accident.
   */
  handleSnapPress: () => void;
  number_of_comments?: number | null;
  /** On a light background. */
  isWhite?: boolean;
};

/** The bar under an item that leads to its comments. */
export function OpenCommentButton({ handleSnapPress, number_of_comments, isWhite = false }: Props) {
  const { user, offlineMode } = useUser();
  // Offline the bar disappears altogether, leaving no gap, since its margins go with it.
  if (offlineMode) return null;

  // An absent count is shown as zero.
  const count = number_of_comments ?? 0;
  // Only 1 takes the singular: 0 gives "0 comentarios" and 1 gives "1 comentario". The text is
  // also the button's spoken label.
  const heading = `${count} ${count === 1 ? "comentario" : "comentarios"}`;
  const color = isWhite ? colors.black : colors.white;
  return (
    <Pressable
      role="button"
      aria-label={heading}
      onPress={() => handleSnapPress()}
      style={({ pressed }) => [styles.bar, isWhite && styles.onLight, pressed && styles.pressed]}
    >
      <View style={styles.line}>
        <Text style={[textStyles.label, styles.fill, { color }]}>{heading}</Text>
        <Ionicons name="chevron-expand" size={16} color={color} />
      </View>
      <View style={styles.line}>
        <Avatar size={30} initials={initialsOf(user.data.name.value, user.data.family_name.value)} />
        <View style={[styles.fill, styles.prompt]}>
          <Text style={[textStyles.body, styles.promptText, { color }]}>Agrega un comentario...</Text>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 10, marginVertical: 12, padding: 14, borderRadius: 14, backgroundColor: "rgba(255,255,255,0.09)" },
  onLight: { backgroundColor: "rgba(0,0,0,0.05)" },
  pressed: { opacity: 0.7 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  prompt: { paddingBottom: 6, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.grey },
  promptText: { fontSize: 14, opacity: 0.7 },
});
