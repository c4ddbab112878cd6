import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

/** Stands in the player's place for an item that has no video. */
export function VideoUnavailable({ fullScreen = false }: { fullScreen?: boolean }) {
  return (
    <View style={[styles.panel, fullScreen ? styles.filling : styles.inline]}>
      <Ionicons name="videocam-off-outline" size={36} color={colors.textMuted} aria-hidden />
      <Text style={textStyles.label}>Este video no está disponible.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", justifyContent: "center", gap: 10 },
  inline: { height: 210, backgroundColor: colors.surface },
  filling: { flex: 1 },
});
