import { createContext, type PropsWithChildren, use, useState } from "react";
import type { UserNote } from "@/backend/notes/userNotes";

/** A route receives only texts, so a screen that wants to be called back leaves its function here by name. */
type Callbacks = { setNote: (note: UserNote) => void };

function createRegistry() {
  const callbacks: Partial<Callbacks> = {};
  return {
    setCallback<Name extends keyof Callbacks>(name: Name, callback: Callbacks[Name]): void {
      callbacks[name] = callback;
    },
    /** The function may belong to a screen that has closed since. */
    getCallback: <Name extends keyof Callbacks>(name: Name) => callbacks[name],
  };
}

const ModalContext = createContext<ReturnType<typeof createRegistry> | null>(null);

export function ModalProvider({ children }: PropsWithChildren) {
  const [registry] = useState(createRegistry);
  return <ModalContext value={registry}>{children}</ModalContext>;
}

export function useModalCallbacks() {
  const registry = use(ModalContext);
  if (!registry) throw new Error("useModalCallbacks needs a ModalProvider above it");
  return registry;
}
