import { PendingScreen } from "@/features/diplomas/application/PendingScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaPending() {
  const { id = "", step } = useRouteParams<"/diploma/[id]/pending">();
  return <PendingScreen itemId={id} step={step} />;
}
