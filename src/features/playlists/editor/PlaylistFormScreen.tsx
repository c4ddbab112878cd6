/*
 * Decides whether the playlist editor may open, and on what. The route parameter is parsed and
 * matched against the screen's owner; a match or a missing parameter leads to the form, anything
 * else to a bar without saving and a loading view. The inner form component then feeds one shared
 * state to the bar, the fields and the draggable list.
 */
import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { showAlert } from "@/platform/dialogs";
import { useScreenOwner } from "@/session/screenOwner";
import { useUser } from "@/session/UserContext";
import { LoadingView } from "@/ui/loading/LoadingView";
import { OzmiBlur } from "@/ui/SignInGate";
import { colors } from "@/ui/theme/colors";
import { EditorBar } from "./EditorBar";
import { type EditedPlaylist, readOwnPlaylist } from "./editedPlaylist";
import { PlaylistFields } from "./PlaylistFields";
import type { FirstItem } from "./playlistSaver";
import { DraggableComponent } from "./SortableEntries";
import { usePlaylistForm } from "./usePlaylistForm";

type Props = { playListData?: string; productId?: string; productType?: string };

/** Edits the playlist in `playListData`, or makes a new one, which may start with the given item. */
export function PlaylistFormScreen({ playListData, productId, productType }: Props) {
  const navigate = useNavigate();
  const { userIsLogged, loadingUserData } = useUser();
  const owner = useScreenOwner();
  const focused = useIsFocused();
  const playlist = playListData === undefined ? null : readOwnPlaylist(playListData, owner);
  // `playlist` is null both for a new playlist and for a parameter that was turned down; only the
  // second case blocks the form.
  const blocked = playListData !== undefined && !playlist;
  // Until the session has loaded, it is not known whose playlist this is.
  const refused = blocked && !loadingUserData && focused;

  // Alerting and navigating are side effects, so they wait until after rendering. Because of the
  // focus condition, a screen covered by another does not go back from underneath it.
  useEffect(() => {
    if (!refused) return;
    showAlert("Error", "Error al actualizar la playlist");
    navigate.back();
  }, [refused, navigate]);

  // A first item needs both its id and its type; with one of them missing the new playlist starts
  // empty.
  const item = productId && productType ? { productId, productType } : null;
  return (
    <View style={styles.sheet}>
      {owner !== null && !userIsLogged && <OzmiBlur />}
      {blocked ? (
        <>
          <EditorBar />
          <LoadingView color={colors.white} />
        </>
      ) : (
        <PlaylistForm key={playListData} playlist={playlist} item={item} />
      )}
    </View>
  );
}

/**
 * A component of its own, so that the hook runs only once a playlist is accepted. The parent keys
 * it by the raw parameter: the hook sets up its saver and values once per mount and would
 * otherwise keep those of the previous playlist.
 */
function PlaylistForm({ playlist, item }: { playlist: EditedPlaylist | null; item: FirstItem | null }) {
  const form = usePlaylistForm(playlist, item);
  return (
    <>
      <EditorBar saving={form.saving} onSave={form.save} />
      <DraggableComponent
        products={form.entries}
        setProducts={form.setEntries}
        ListHeaderComponent={<PlaylistFields form={form} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.surface },
});
