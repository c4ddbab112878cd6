import { ModuleIndexScreen } from "@/features/diplomas/module/ModuleIndexScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaModule() {
  const { moduleId, scrollToTop } = useRouteParams<"/diploma/[id]/module">();
  return <ModuleIndexScreen moduleId={moduleId} scrollToTop={scrollToTop === "true"} />;
}
