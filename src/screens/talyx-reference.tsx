import { TalyxReferenceModal } from "@/features/ai/chat/references/TalyxReferenceModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxReferenceRoute() {
  const { refs, initialIndex } = useRouteParams();
  return <TalyxReferenceModal refs={refs} initialIndex={initialIndex} />;
}
