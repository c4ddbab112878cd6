import { useStore } from "@/lib/store";
import { TopLayer } from "@/platform/TopLayer";
import { ToastView } from "./ToastView";
import { currentToast } from "./toast";

export function ToastHost() {
  const toast = useStore(currentToast);
  if (!toast) return null;
  // Mounted anew for each toast, which puts it above any sheet opened since the last one.
  return (
    <TopLayer key={toast.id}>
      <ToastView toast={toast} />
    </TopLayer>
  );
}
