import { TalyxFlashcardsModal } from "@/features/ai/studio/viewers/TalyxFlashcardsModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxFlashcardsRoute() {
  const { id } = useRouteParams<"/(modals)/talyx-flashcards">();
  return <TalyxFlashcardsModal key={id} id={id} />;
}
