import { TalyxReferenceModal } from "@/features/ai/chat/references/TalyxReferenceModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxReferenceRoute() {
  const { refs, initialIndex } = useRouteParams<"/talyx-reference">();
  return <TalyxReferenceModal refs={refs} initialIndex={initialIndex} />;
}
