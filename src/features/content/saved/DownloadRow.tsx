/*
 * Draws one downloaded entry as a swipeable row with picture, title, an optional second line and a
 * progress ring while the download runs. Products and the lessons inside a course share it, and an
 * entry of type "lesson" gets smaller text and a lighter background. The caller decides what a
 * press does, whereas removal is handled here through the downloads provider.
 */
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { useDownloads } from "@/features/downloads/DownloadProvider";
import type { DownloadItem, DownloadPlace } from "@/features/downloads/downloadItem";
import { warn } from "@/lib/log";
import { displayUri } from "@/platform/files/fileSystem";
import { ProgressRing } from "@/ui/ProgressRing";
import { getProductIcon } from "@/ui/productIcon";
import { textStyles } from "@/ui/theme/text";
import { showErrorToast } from "@/ui/toast/toast";
import { AppleStyleSwipeableRow } from "./AppleStyleSwipeableRow";

type Props = {
  entry: DownloadItem;
  /**
   * Removal goes by this and not by the entry, so it must name the same item that `entry` shows.
   */
  place: DownloadPlace;
  /**
   * Undefined and the empty string both leave the title alone in its column.
   */
  line: string | undefined;
  /** For a course. */
  expanded?: boolean;
  /** Null while the row cannot be opened. */
  onPress: (() => void) | null;
};

/**
 * The ring shows for a `progress` below 1, so 0.4 draws it and 1 takes it away. An entry without
 * an image falls back to the icon of its type.
 */
export function DownloadRow({ entry, place, line, expanded, onPress }: Props) {
  const { removeDownload } = useDownloads();
  const isLesson = entry.type === "lesson";
  // The rejection is caught here, so the swipe row never sees it: a failed removal ends in a log
  // entry and a toast.
  const remove = () =>
    removeDownload(place).catch((error) => {
      warn("[downloads] could not be removed", { error });
      showErrorToast("Error al eliminar la descarga.");
    });

  return (
    <AppleStyleSwipeableRow
      title={entry.title}
      backgroundColor={isLesson ? "rgb(58,58,60)" : "rgb(29,29,29)"}
      expanded={expanded}
      onPress={onPress}
      onRemove={remove}
    >
      <View style={styles.row}>
        <View style={styles.picture}>
          {entry.image ? (
            <Image source={displayUri(entry.image)} style={StyleSheet.absoluteFill} />
          ) : (
            getProductIcon(entry.type, 30)
          )}
        </View>
        <View style={styles.texts}>
          <Text style={[textStyles.strong, isLesson && styles.small]}>{entry.title}</Text>
          {line ? <Text style={[textStyles.body, isLesson ? styles.smallest : styles.small]}>{line}</Text> : null}
        </View>
        {entry.progress < 1 && <ProgressRing label="Descargando" size={22} progress={entry.progress} />}
      </View>
    </AppleStyleSwipeableRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 12 },
  picture: {
    width: 50,
    height: 50,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 10,
    pointerEvents: "none",
  },
  texts: { flex: 1, gap: 3 },
  small: { fontSize: 14 },
  smallest: { fontSize: 12 },
});
