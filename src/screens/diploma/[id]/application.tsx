import { ApplicationScreen } from "@/features/diplomas/application/ApplicationScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaApplication() {
  return <ApplicationScreen itemId={useRouteParams<"/diploma/[id]/application">().id ?? ""} />;
}
