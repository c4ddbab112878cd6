/*
 * Lays out the action row of an item and decides which actions appear. Offline, a single cloud
 * icon replaces the whole row. Online, views and the heart are always there, while download,
 * playlist and share depend on the props. The like state lives in this component and is handed
 * down to the heart, which only displays and toggles it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import type { UserLike } from "@/backend/likes/userLike";
import type { Downloadable, DownloadFolder } from "@/features/downloads/downloadItem";
import { useUser } from "@/session/UserContext";
import type { SlateNode } from "@/ui/richText/slate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { actionLooks } from "./ActionButton";
import type { ActionItem } from "./actionItem";
import { formatViews } from "./counts";
import { DownloadButton } from "./DownloadButton";
import { Heart } from "./Likes";
import { OzmiShare } from "./OzmiShare";
import { PlusButton } from "./PlusButton";
import { useLike } from "./useLike";

/**
 * Tied to the `download` flag: setting it to true obliges the caller to give a folder and a
 * product with the downloadable fields. Without it, neither is asked for.
 */
type Download =
  | { product: ActionItem; download?: false }
  | { product: ActionItem & Downloadable; download: true; pathDownload: DownloadFolder; content?: SlateNode[] | null };

type Props = Download & {
  userLike?: UserLike | null;
  readOnly?: boolean;
  color?: string;
  ozmiMenuActive?: boolean;
  handlePlaylistSnapPress?: () => void;
  share?: boolean;
  isFeed?: boolean;
};

/** The row under an item's title: views, like, download, playlist and share. */
export function Interactions(props: Props) {
  // The download props are read from `props` further down, because checking `props.download` is
  // what narrows their types. `props.color` is also passed on without the white default, so that
  // the download button can tell when no colour was given and use its accent.
  const { product, userLike, readOnly, color = colors.white, ozmiMenuActive, handlePlaylistSnapPress, share } = props;
  const { offlineMode } = useUser();
  // Held here, so that a like outlasts a spell without network.
  const like = useLike(product, userLike);
  // Missing or unreadable view counts come out as "0", and 1000 as "1.0k". The same text serves
  // the screen and the spoken label.
  const views = formatViews(product.views);

  return (
    <View style={[styles.row, props.isFeed && styles.inFeed]}>
      {offlineMode ? (
        <Offline color={color} />
      ) : (
        <>
          <View accessible aria-label={`${views} vistas`} style={actionLooks.bare}>
            <Ionicons name="eye-outline" size={22} color={color} />
            <Text style={[textStyles.label, { color }]}>{views}</Text>
          </View>
          <Heart like={like} readOnly={readOnly} color={color} />
          {props.download && (
            <DownloadButton
              product={props.product}
              pathDownload={props.pathDownload}
              content={props.content}
              color={props.color}
            />
          )}
          {ozmiMenuActive && <PlusButton handlePlaylistSnapPress={handlePlaylistSnapPress} color={color} />}
          {share && <OzmiShare product={product} color={color} />}
        </>
      )}
    </View>
  );
}

/**
 * Has the bare look of the buttons it replaces, which gives it the same minimum height.
 */
function Offline({ color }: { color: string }) {
  return (
    <View accessible role="img" aria-label="Sin conexión" style={actionLooks.bare}>
      <Ionicons name="cloud-offline-outline" size={22} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: "stretch",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    marginVertical: 10,
  },
  inFeed: { marginVertical: 4, paddingHorizontal: 8 },
});
