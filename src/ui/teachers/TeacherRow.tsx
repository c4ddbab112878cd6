/*
 * Draws one teacher as a row: the avatar, and beside it the name over an optional description. The
 * picture lies on top of a person icon, so the icon shows until an image covers it and stays when
 * there is none. The caller picks the corner radius, and the picture is clipped to it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { Teacher } from "./teacher";

/**
 * Half of it, 25, is the radius that makes the avatar a full circle.
 */
export const AVATAR_SIZE = 50;

export function TeacherRow({ teacher, avatarRadius }: { teacher: Teacher; avatarRadius: number }) {
  // `||` lets an empty `url` fall through to the address built from the key, which `??` would not.
  const picture = teacher.avatar?.url || getStaticUrlImg(teacher.avatar?.key);
  return (
    <View style={styles.row}>
      <View aria-hidden style={[styles.avatar, { borderRadius: avatarRadius }]}>
        <Ionicons name="person" size={24} color={colors.textMuted} />
        {picture ? <Image source={picture} transition={150} style={StyleSheet.absoluteFill} /> : null}
      </View>
      <View style={styles.texts}>
        <Text style={textStyles.strong}>{teacher.name}</Text>
        {teacher.about_author ? <Text style={[textStyles.body, styles.about]}>{teacher.about_author}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 14, paddingVertical: 10 },
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: colors.hairline,
  },
  texts: { flex: 1, justifyContent: "center", gap: 3 },
  about: { fontSize: 13, lineHeight: 18, opacity: 0.8 },
});
