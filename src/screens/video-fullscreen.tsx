import { readFullScreenParams } from "@/features/media/fullScreen/fullScreenInputs";
import { VideoFullScreen } from "@/features/media/fullScreen/VideoFullScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function VideoFullScreenRoute() {
  return <VideoFullScreen {...readFullScreenParams(useRouteParams<"/video-fullscreen">())} />;
}
