import { use, useEffect, useId, useRef, useState } from "react";
import { type ModalProps, Platform, Modal as SystemModal } from "react-native";
import { useStore } from "@/lib/store";
import { forgetIfLeaving, LayerContext, layers, presentModalIfFree, startLeaving } from "./sheets/layers";

/** The system lays a modal out at once, unless the phone is busy. When it refuses to, it says nothing. */
const REFUSED_AFTER_MS = 3000;
const ASKS_AGAIN_AFTER_MS = 1500;

/**
 * Waits while a sheet or another modal is up or leaving. iOS would refuse it then, and its unseen view would take
 * every touch. One that is refused all the same lets the others go first, and asks again.
 */
function WaitingModal({ visible = true, onShow, onDismiss, children, ...props }: ModalProps) {
  const id = useId();
  const parent = use(LayerContext);
  const presented = useStore(layers);
  const shown = presented.some((layer) => layer.id === id && !layer.leaving);
  const [refused, setRefused] = useState(false);
  const answer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (visible && !shown && !refused) presentModalIfFree(id, parent);
  }, [visible, shown, refused, presented, id, parent]);

  useEffect(() => {
    if (!visible || !shown) return;
    answer.current = setTimeout(() => {
      startLeaving(id);
      setRefused(true);
      setTimeout(() => setRefused(false), ASKS_AGAIN_AFTER_MS);
    }, REFUSED_AFTER_MS);
    return () => clearTimeout(answer.current);
  }, [visible, shown, id]);

  useEffect(() => {
    if (visible) return () => startLeaving(id);
  }, [visible, id]);

  function dismissed() {
    forgetIfLeaving(id);
    onDismiss?.();
  }

  return (
    <SystemModal
      // It turns with the screen beneath: iOS ends an app whose window allows none of that screen's orientations.
      supportedOrientations={["portrait", "landscape"]}
      // It comes with the first layout, which a refused modal never gets. `onShow` may come when the user already types.
      onOrientationChange={() => clearTimeout(answer.current)}
      {...props}
      visible={visible && shown}
      onShow={(event) => {
        clearTimeout(answer.current);
        onShow?.(event);
      }}
      onDismiss={dismissed}
    >
      <LayerContext value={id}>{children}</LayerContext>
    </SystemModal>
  );
}

export const Modal = Platform.OS === "ios" ? WaitingModal : SystemModal;
