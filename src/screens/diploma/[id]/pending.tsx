import { PendingScreen } from "@/features/diplomas/application/PendingScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaPending() {
  return <PendingScreen step={useRouteParams<"/diploma/[id]/pending">().step} />;
}
