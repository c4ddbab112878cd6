import { VideoDetailScreen } from "@/features/content/video/VideoDetailScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Talk() {
  return <VideoDetailScreen kind="Talk" itemId={useRouteParams<"/talk/[id]">().id ?? ""} />;
}
