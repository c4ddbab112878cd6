import { VideoDetailScreen } from "@/features/content/video/VideoDetailScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Webinar() {
  return <VideoDetailScreen kind="Webinar" itemId={useRouteParams<"/webinar/[id]">().id ?? ""} />;
}
