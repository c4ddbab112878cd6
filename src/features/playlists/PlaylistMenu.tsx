/*
 * Shows a menu for putting one item into a playlist: a button for a new playlist, a row to try
 * again when loading failed, and the user's playlists. The lists and the action on them come from
 * usePlaylistMenu, which gets the item's id and type. A new playlist is not made here: the item is
 * passed on to the form's route as parameters.
 */
import Feather from "@expo/vector-icons/Feather";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { usePlaylistMenu } from "./usePlaylistMenu";

export type PlaylistMenuProps = { productId?: string; productType?: string };

export function PlaylistMenu({ productId, productType }: PlaylistMenuProps) {
  const navigate = useNavigate();
  const { profileStatus } = useUser();
  const { playlists, failed, retry, addNewProductToPlaylist } = usePlaylistMenu(productId, productType);

  // Only the status "none" leads to the sign-in; every other one opens the form, which gets the
  // item so that it can go into the new playlist.
  function startPlaylist() {
    if (profileStatus === "none") navigate.open(SIGN_IN);
    else navigate.open({ pathname: "/playlist-form", params: { productId, productType } });
  }

  // The retry row and the lists do not exclude each other: lists that are at hand stay in view
  // after a failure, and the heading appears only with at least one of them. A press calls the
  // same function whether or not the playlist holds the item; `holdsItem` decides just the icon
  // and its colour.
  return (
    <View style={styles.menu}>
      <Pressable
        role="button"
        aria-label="Nueva playlist"
        onPress={startPlaylist}
        style={({ pressed }) => [styles.button, styles.create, pressed && styles.pressed]}
      >
        <Feather name="plus" size={20} color={colors.black} />
        <Text style={[textStyles.strong, styles.createText]}>Nueva playlist</Text>
      </Pressable>
      {failed && (
        <Pressable role="button" onPress={retry} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
          <Text style={[textStyles.label, styles.title]}>No pudimos cargar tus playlists.</Text>
          <Text style={[textStyles.strong, styles.retry]}>Reintentar</Text>
        </Pressable>
      )}
      {playlists.length > 0 && (
        <Text role="heading" style={[textStyles.strong, styles.heading]}>
          Mis Playlists:
        </Text>
      )}
      {playlists.map((playlist) => (
        <Pressable
          key={playlist.id}
          role="button"
          aria-label={playlist.title ?? ""}
          onPress={() => addNewProductToPlaylist(playlist)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text numberOfLines={2} style={[textStyles.label, styles.title]}>
            {playlist.title}
          </Text>
          <MaterialCommunityIcons
            name={playlist.holdsItem ? "playlist-check" : "playlist-plus"}
            size={22}
            color={playlist.holdsItem ? colors.mint : colors.textMuted}
          />
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Later entries in a style array win, so `create` must come after `button` to replace its
 * background and centre the row. `title` takes the free width, which pushes the icon or the retry
 * text to the right edge.
 */
const styles = StyleSheet.create({
  menu: { gap: 10, paddingHorizontal: 16, paddingBottom: 48 },
  button: {
    minHeight: 50,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: colors.raised,
  },
  create: { justifyContent: "center", backgroundColor: colors.white },
  createText: { color: colors.black },
  retry: { color: colors.mint },
  pressed: { opacity: 0.8 },
  heading: { marginTop: 14, fontSize: 16 },
  title: { flex: 1, fontSize: 15 },
});
