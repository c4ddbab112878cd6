import { useEffect, useSyncExternalStore } from "react";
import { ignore } from "@/lib/errors";
import type { ReadableStore } from "@/lib/store";
import { useNotebooks } from "./NotebookContext";
import type { SlotKind } from "./slot";

const neverChanges = () => ignore;

/** The value of a store that belongs to the active notebook, and `empty` while there is none. */
export function useStoreValue<Value>(store: ReadableStore<Value> | undefined, empty: Value): Value {
  return useSyncExternalStore(store?.subscribe ?? neverChanges, () => (store ? store.get() : empty));
}

/** The active notebook's content of one kind: loaded when a notebook is opened, saved when it is left. */
export function useSlot<Value>(kind: SlotKind<Value>): Value {
  const { notebook } = useNotebooks();
  const slot = notebook ? kind.of(notebook) : undefined;

  useEffect(() => {
    if (!slot) return;
    void slot.open();
    return () => void slot.flush();
  }, [slot]);

  return useStoreValue(slot, kind.empty);
}
