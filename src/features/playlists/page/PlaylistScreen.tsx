import { StyleSheet, Text, View } from "react-native";
import { removePlaylist } from "@/backend/playlists/playlists";
import { ignore } from "@/lib/errors";
import { productRoute } from "@/navigation/productRoutes";
import type { Route } from "@/navigation/routes";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { showAlert } from "@/platform/dialogs";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingView } from "@/ui/loading/LoadingView";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { playlistParameter } from "../editor/editedPlaylist";
import { PlaylistHeader } from "./PlaylistHeader";
import { PlaylistProducts } from "./PlaylistProducts";
import { type Entry, type Playlist, usePlaylist } from "./usePlaylist";

function entryRoute({ productType, productID, lesson }: Entry): Route | null {
  if (productType !== "Lesson") return productRoute(productType, productID);
  const id = lesson?.course?.id;
  return id ? { pathname: "/course/[id]", params: { id, lesson: JSON.stringify({ id: lesson.id }) } } : null;
}

function confirmDeletion({ id, title }: Playlist, onDeleted: () => void) {
  const remove = () => removePlaylist(id).then(onDeleted, ignore);
  showAlert(
    "¿Quieres eliminar esta playlist?",
    `¿Confirmas que quieres eliminar ${title ?? ""}?`,
    [
      { text: "Cancelar", style: "cancel" },
      { text: "Eliminar", style: "destructive", onPress: remove },
    ],
    { cancelable: true },
  );
}

export function PlaylistScreen({ itemId }: { itemId: string }) {
  const navigate = useNavigate();
  const { email, profileStatus } = useUser();
  const { playlist, failed, retry } = usePlaylist(itemId);

  if (!playlist && failed) return <LoadFailure message="No pudimos cargar la playlist." onRetry={retry} />;
  if (!playlist) return <LoadingView size="large" color={colors.white} />;
  const isOwner = email !== null && playlist.userId === email;
  const edit = () =>
    navigate.open({ pathname: "/playlist-form", params: { playListData: playlistParameter(playlist) } });
  const search = () => navigate.open({ pathname: "/search", params: { playlist: playlistParameter(playlist) } });

  return (
    <PlaylistProducts
      playlistData={playlist.products.items}
      handlePress={(entry) => navigate.open(profileStatus === "none" ? SIGN_IN : entryRoute(entry))}
      header={
        <PlaylistHeader
          playlist={playlist}
          isOwner={isOwner}
          editPlaylist={edit}
          deletePlaylist={() => confirmDeletion(playlist, navigate.back)}
        />
      }
      footer={
        isOwner ? (
          <View style={styles.invitation}>
            <Text style={textStyles.strong}>Agrega contenido a tu playlist</Text>
            <OzmiButton text="Agregar a esta playlist" onPress={search} style={styles.add} />
          </View>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  invitation: { alignItems: "center", gap: 4, marginTop: 28 },
  add: { width: "60%", minWidth: 210, borderRadius: 22 },
});
