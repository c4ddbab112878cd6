import { VideoDetailScreen } from "@/features/content/video/VideoDetailScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function QxDynamic() {
  return <VideoDetailScreen kind="Surgery" itemId={useRouteParams<"/qx/[id]">().id ?? ""} />;
}
