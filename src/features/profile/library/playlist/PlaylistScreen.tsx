import { router } from "expo-router";
import { StyleSheet, Text, View } from "react-native";
import { deletePlaylist } from "@/backend/generated/operations/standard";
import { getClient } from "@/backend/graphql/client";
import { ignore } from "@/lib/errors";
import { openProduct } from "@/navigation/productRoutes";
import { pushSignIn } from "@/navigation/signInRoutes";
import { useCloseSheet } from "@/navigation/useCloseSheet";
import { showAlert } from "@/platform/dialogs";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingView } from "@/ui/loading/LoadingView";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { PlaylistHeader } from "./PlaylistHeader";
import { PlaylistProducts } from "./PlaylistProducts";
import { type Entry, type Playlist, usePlaylist } from "./usePlaylist";

function openEntry({ productType, productID, lesson }: Entry) {
  if (productType === "Lesson") openProduct("Course", lesson?.course?.id, { lesson: JSON.stringify(lesson) });
  else openProduct(productType, productID);
}

function confirmDeletion({ id, title }: Playlist, onDeleted: () => void) {
  const remove = () =>
    getClient()
      .graphql({ query: deletePlaylist, variables: { input: { id } } })
      .then(onDeleted, ignore);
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
  const { user, userIsLogged } = useUser();
  const { playlist, failed, retry } = usePlaylist(itemId);
  const leave = useCloseSheet();

  if (!playlist && failed) return <LoadFailure message="No pudimos cargar la playlist." onRetry={retry} />;
  if (!playlist) return <LoadingView size="large" color={colors.white} />;
  const email = user.data.email.value;
  const isOwner = email !== "" && playlist.userId === email;
  const edit = () => router.push({ pathname: "/playlist-form", params: { playListData: JSON.stringify(playlist) } });
  const search = () => router.push({ pathname: "/search", params: { playlist: JSON.stringify(playlist) } });

  return (
    <PlaylistProducts
      playlistData={playlist.products.items}
      handlePress={userIsLogged ? openEntry : pushSignIn}
      header={
        <PlaylistHeader
          playlist={playlist}
          isOwner={isOwner}
          editPlaylist={edit}
          deletePlaylist={() => confirmDeletion(playlist, leave)}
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
