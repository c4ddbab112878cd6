/*
 * Loads one video item and picks its presentation: a loading view, a failure message, the ordinary
 * page or the interactive player. The outer component handles leaving the screen and remounts the
 * inner one for another item, and the inner one follows the states of `useVideoDetail`.
 */
import { useFocusEffect } from "expo-router";
import { useEffect } from "react";
import { portraitUp, unlockScreenOrientation } from "@/platform/orientation";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { OzmiLoadingView } from "@/ui/loading/OzmiLoadingView";
import { InteractiveVideo } from "./InteractiveVideo";
import { useVideoDetail } from "./useVideoDetail";
import { VideoPage } from "./VideoPage";
import type { VideoKind } from "./videoKinds";

type Props = { kind: VideoKind; itemId: string };

/**
 * The outer function runs on focus and does nothing but return the cleanup, which runs on blur or
 * unmount. Defined outside the component, it keeps one identity and is not run again on each
 * render.
 */
const portraitOnLeaving = () => () => void portraitUp();

/** The screen of a surgery, a talk or an academic session. */
export function VideoDetailScreen({ kind, itemId }: Props) {
  useFocusEffect(portraitOnLeaving);
  // The key discards state held for the previous item, such as the chosen tab or the viewing
  // progress.
  return <VideoDetail key={itemId} kind={kind} itemId={itemId} />;
}

function VideoDetail({ kind, itemId }: Props) {
  const state = useVideoDetail(kind, itemId);
  const { userIsLogged, userDataCompleted } = useUser();
  useEffect(() => void unlockScreenOrientation(), []);

  switch (state.status) {
    case "loading":
      return <OzmiLoadingView />;
    case "missing":
      return <LoadFailure message="Este contenido ya no está disponible." />;
    case "failed":
      return <LoadFailure message="No se pudo cargar el contenido." onRetry={state.retry} />;
    case "ready": {
      const { detail } = state;
      // All four conditions must hold. A version 2 item with an empty stream goes to VideoPage,
      // whose player can say that the video is unavailable.
      const interactive = userIsLogged && userDataCompleted && detail.item.version === 2 && detail.stream !== "";
      return interactive ? <InteractiveVideo detail={detail} /> : <VideoPage detail={detail} />;
    }
  }
}
