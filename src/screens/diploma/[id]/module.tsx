import { ModuleIndexScreen } from "@/features/diplomas/module/ModuleIndexScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaModule() {
  const { id = "", moduleId, scrollToTop } = useRouteParams<"/diploma/[id]/module">();
  return <ModuleIndexScreen itemId={id} moduleId={moduleId} scrollToTop={scrollToTop === "true"} />;
}
