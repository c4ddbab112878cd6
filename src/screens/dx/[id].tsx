import { DxScreen } from "@/features/content/quiz/DxScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Dx() {
  return <DxScreen itemId={useRouteParams<"/dx/[id]">().id ?? ""} />;
}
