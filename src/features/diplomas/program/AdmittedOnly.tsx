import type { ReactNode } from "react";
import { Redirect } from "@/navigation/Redirect";
import { OzmiLoadingView } from "@/ui/loading/OzmiLoadingView";
import { useRequest } from "@/ui/useRequest";
import { detailRoute } from "./diplomaRoutes";
import { useMaster } from "./MasterContext";
import { ProgramFailure } from "./ProgramGate";

type Props = { itemId: string; admitted: boolean; children?: ReactNode };

/**
 * Any link can lead to a screen, and whoever has no business there goes to the program's first page. The link may also
 * bring news, of a lesson or from the office, that the stack has not heard of: so it looks again before it sends anyone away.
 */
export function AdmittedOnly({ itemId, admitted, children }: Props) {
  const { error, fetchingDiplomado, lookForDecision } = useMaster();
  const lookAgain = () => Promise.all([fetchingDiplomado(), lookForDecision()]);
  const { outcome, retry } = useRequest(lookAgain, admitted, { enabled: !admitted });
  if (admitted) return children;
  if (outcome.status === "loading") return <OzmiLoadingView />;
  if (error) return <ProgramFailure message={error} onRetry={retry} />;
  return <Redirect href={detailRoute(itemId)} />;
}
