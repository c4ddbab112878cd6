/*
 * Shows a playlist's cover, title and owner's first name, with edit and delete buttons if the
 * caller says that the viewer is the owner. It keeps no state and performs neither action itself;
 * presses go straight to the callbacks.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { PlaylistImage } from "@/ui/cards/PlaylistImage";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { Playlist } from "./usePlaylist";

type Props = { playlist: Playlist; isOwner: boolean; editPlaylist: () => void; deletePlaylist: () => void };

export function PlaylistHeader({ playlist, isOwner, editPlaylist, deletePlaylist }: Props) {
  // The first entry's type goes to the cover image along with the pictures; an empty playlist
  // gives undefined there. `user` may be absent too, which leaves the name line blank.
  const { title, user, thumbnail_img, thumbnails, products } = playlist;
  return (
    <View style={styles.header}>
      <View style={styles.cover}>
        <PlaylistImage type={products.items[0]?.productType} thumbnail_img={thumbnail_img} images={thumbnails} />
      </View>
      <View style={styles.row}>
        <View style={styles.titles}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.owner}>{user?.first_name}</Text>
        </View>
        {isOwner && (
          <>
            <Pressable role="button" aria-label="Editar playlist" onPress={editPlaylist} style={styles.action}>
              <Ionicons name="pencil" size={19} color={colors.white} />
            </Pressable>
            <Pressable role="button" aria-label="Eliminar playlist" onPress={deletePlaylist} style={styles.action}>
              <Ionicons name="trash-outline" size={20} color={colors.white} />
            </Pressable>
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The cover needs `overflow` hidden, or the image would keep square corners inside the rounded
 * box. `titles` takes the width the buttons leave, so a long title wraps instead of pushing them
 * off the row. A radius of 22 on a side of 44 makes each button a circle.
 */
const styles = StyleSheet.create({
  header: {
    gap: 24,
    marginBottom: 10,
    paddingBottom: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.textMuted,
  },
  cover: { width: 200, height: 200, alignSelf: "center", borderRadius: 30, overflow: "hidden" },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  titles: { flex: 1, gap: 4 },
  title: { ...textStyles.title, fontSize: 24, lineHeight: 30 },
  owner: { ...textStyles.body, color: colors.textMuted },
  action: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 22,
    backgroundColor: colors.raised,
  },
});
