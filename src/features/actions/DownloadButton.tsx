/*
 * Offers one item for download and shows how far that download has come. The downloads context
 * holds the entries, and this component looks up its own on each render to choose between a tick,
 * a progress ring and a button. A press checks the user's profile first, then calls the download
 * method that suits the item.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { StyleSheet, Text, View } from "react-native";
import { useDownloads } from "@/features/downloads/DownloadProvider";
import {
  type Downloadable,
  type DownloadFolder,
  isDone,
  KIND_OF_FOLDER,
  lessonPlace,
} from "@/features/downloads/downloadItem";
import { findDownload } from "@/features/downloads/downloadMaps";
import { withAlpha } from "@/lib/colors";
import { requireCompleteProfile } from "@/navigation/requireCompleteProfile";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { ProgressRing } from "@/ui/ProgressRing";
import type { SlateNode } from "@/ui/richText/slate";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { useSingleRun } from "@/ui/useSingleRun";
import { ActionButton, actionLooks } from "./ActionButton";

const ACCENT = "#00fbac";

type Props = {
  product: Downloadable;
  pathDownload: DownloadFolder;
  /** An article's body. */
  content?: SlateNode[] | null;
  /** Given when `product` is one of its lessons. */
  course?: Downloadable;
  /**
   * Counts only together with `course`: it helps both to start a lesson's download and to find its
   * entry.
   */
  currentModuleIndex?: number;
  color?: string;
  isQIA?: boolean;
};

/** The press of one item must not hold up the next, as when a course moves on to another lesson. */
export function DownloadButton(props: Props) {
  // The key remounts the inner button when the product changes, which gives the new item a fresh
  // single run.
  return <ItemDownloadButton key={props.product.id} {...props} />;
}

function ItemDownloadButton({ product, pathDownload, content, course, currentModuleIndex = 0, color, isQIA }: Props) {
  const navigate = useNavigate();
  const session = useUser();
  const downloads = useDownloads();
  const kind = KIND_OF_FOLDER[pathDownload];

  // The run stays busy until the chosen download call settles.
  const { busy, run } = useSingleRun(async () => {
    haptic("light");
    // Without a complete profile the run ends here and no download starts.
    if (!requireCompleteProfile(session, navigate)) return;
    // `course` is tested before the folder's kind, because a lesson needs its course and module to
    // be stored in the right place.
    if (course) await downloads.downloadLessonVideo(course, product, currentModuleIndex);
    else if (kind === "articles") await downloads.downloadArticle(product, content);
    else if (kind === "dx") await downloads.downloadDx(product);
    else await downloads.downloadVideo(product, pathDownload);
  });

  // Until both lists are loaded, a missing entry would not prove that the item is absent, so
  // nothing is drawn. This return must stay below the hooks, which have to run on every render.
  if (downloads.loading || downloads.loadingCourses) return null;

  // A lesson is looked up by its place within the course, other items by kind and id. This has to
  // agree with the branch taken in the press handler, or the entry would not be found.
  const place = course ? lessonPlace(course, product, currentModuleIndex) : { kind, id: product.id };
  const entry = findDownload(downloads.products, place);
  const look = isQIA ? "rail" : "bare";
  const iconSize = isQIA ? 26 : 22;
  // Without `color`, the icon, percentage and ring track are white, while the tick and the ring
  // itself take the accent.
  const ink = color ?? colors.white;

  // A finished item is a plain image with a label, so it cannot be pressed again.
  if (entry && isDone(entry)) {
    return (
      <View accessible role="img" aria-label="Descargado" style={actionLooks[look]}>
        <MaterialCommunityIcons name="check-circle" size={iconSize} color={color ?? ACCENT} />
      </View>
    );
  }
  // `busy` covers the time between the press and the entry's arrival. During that time the ring
  // has no progress value and no percentage; afterwards a progress of 0.426 reads 43%.
  if (entry || busy) {
    return (
      <View style={actionLooks[look]}>
        <ProgressRing
          label="Descargando"
          size={isQIA ? 36 : 28}
          strokeWidth={2}
          progress={entry?.progress}
          color={color ?? ACCENT}
          trackColor={withAlpha(ink, 0.18)}
        >
          {entry && (
            <Text style={[styles.percent, { color: ink, fontSize: isQIA ? 10 : 8 }]}>
              {Math.round(entry.progress * 100)}%
            </Text>
          )}
        </ProgressRing>
      </View>
    );
  }
  return (
    <ActionButton label="Descargar" look={look} onPress={run}>
      <MaterialCommunityIcons name="tray-arrow-down" size={iconSize} color={ink} />
    </ActionButton>
  );
}

const styles = StyleSheet.create({ percent: { fontFamily: fonts.medium } });
