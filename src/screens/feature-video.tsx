import { FeatureVideoModal } from "@/features/feed/featureVideo/FeatureVideoModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function FeatureVideo() {
  const { url, title } = useRouteParams<"/feature-video">();
  return <FeatureVideoModal url={url} title={title} />;
}
