/*
 * Shows one picked file as a row with an icon for its kind, its name and a button that calls
 * `onRemove`. The row does not know its place in the list; the parent binds that into the
 * callback.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { Upload } from "./uploads";

/**
 * The remove button's label includes the file's name, so that a screen reader can tell the rows'
 * buttons apart.
 */
export function UploadRow({ upload: { name, isImage }, onRemove }: { upload: Upload; onRemove: () => void }) {
  return (
    <View style={styles.row}>
      <Ionicons name={isImage ? "image-outline" : "document-outline"} size={22} color={colors.white} aria-hidden />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Pressable role="button" aria-label={`Quitar ${name}`} hitSlop={10} onPress={onRemove} style={styles.remove}>
        <Ionicons name="close" size={16} color={colors.white} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 14,
    borderRadius: 8,
    backgroundColor: colors.surface,
  },
  name: { ...textStyles.label, flex: 1 },
  remove: { padding: 4, borderRadius: 12, backgroundColor: colors.raised },
});
