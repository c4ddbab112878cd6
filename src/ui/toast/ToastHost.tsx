import { type ReactNode, useSyncExternalStore } from "react";
import { TopLayer } from "@/platform/TopLayer";
import { ToastView } from "./ToastView";
import { currentToast, subscribeToToasts } from "./toast";

export function ToastHost({ children }: { children?: ReactNode }) {
  const toast = useSyncExternalStore(subscribeToToasts, currentToast);
  return (
    <>
      {children}
      {/* Mounted anew for each toast, which puts it above any sheet opened since the last one. */}
      {toast && (
        <TopLayer key={toast.id}>
          <ToastView toast={toast} />
        </TopLayer>
      )}
    </>
  );
}
