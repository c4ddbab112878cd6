import { useEffect } from "react";
import { useStore } from "@/lib/store";
import { useNotebooks } from "./NotebookContext";
import type { SlotKind } from "./slot";

/** The active notebook's content of one kind: loaded when a notebook is opened, saved when it is left. */
export function useSlot<Value>(kind: SlotKind<Value>): Value {
  const { notebook } = useNotebooks();
  const slot = notebook ? kind.of(notebook) : undefined;

  useEffect(() => {
    if (!slot) return;
    void slot.open();
    return () => void slot.flush();
  }, [slot]);

  return useStore(slot, kind.empty);
}
