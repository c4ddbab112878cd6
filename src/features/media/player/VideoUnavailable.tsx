import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

/** Stands in the player's place for an item that has no video. */
export function VideoUnavailable() {
  return (
    <View style={styles.panel}>
      <Ionicons name="videocam-off-outline" size={36} color={colors.textMuted} aria-hidden />
      <Text style={textStyles.label}>Este video no está disponible.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { height: 210, alignItems: "center", justifyContent: "center", gap: 10, backgroundColor: colors.surface },
});
