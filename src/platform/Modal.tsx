import { use, useEffect, useId } from "react";
import { type ModalProps, Platform, Modal as SystemModal } from "react-native";
import { useStore } from "@/lib/store";
import { forgetIfLeaving, LayerContext, layers, presentModalIfFree, startLeaving } from "./sheets/layers";

/**
 * Waits while a sheet or another modal is up or leaving. iOS would refuse it then, and its unseen view would take
 * every touch.
 */
function WaitingModal({ visible = true, onDismiss, children, ...props }: ModalProps) {
  const id = useId();
  const parent = use(LayerContext);
  const presented = useStore(layers);
  const shown = presented.some((layer) => layer.id === id && !layer.leaving);

  useEffect(() => {
    if (visible && !shown) presentModalIfFree(id, parent);
  }, [visible, shown, presented, id, parent]);

  useEffect(() => {
    if (visible) return () => startLeaving(id);
  }, [visible, id]);

  function dismissed() {
    forgetIfLeaving(id);
    onDismiss?.();
  }

  return (
    <SystemModal {...props} visible={visible && shown} onDismiss={dismissed}>
      <LayerContext value={id}>{children}</LayerContext>
    </SystemModal>
  );
}

export const Modal = Platform.OS === "ios" ? WaitingModal : SystemModal;
