import { type PropsWithChildren, useEffect, useState } from "react";
import { onIdentityEvent } from "@/backend/identity/identityEvents";
import { useStore } from "@/lib/store";
import { useUser } from "@/session/UserContext";
import { followSignIn } from "./asker";
import { NotebookContext } from "./NotebookContext";
import { eraseNotebookList } from "./notebookList";
import { createWorkspace } from "./workspace";

const SIGNED_OUT = createWorkspace({ email: "", isGone: () => true });

export function NotebookProvider({ children }: PropsWithChildren) {
  const { email } = useUser();
  const [workspace, setWorkspace] = useState(SIGNED_OUT);

  useEffect(() => {
    if (!email) return;
    const signIn = followSignIn(email);
    const opened = createWorkspace(signIn);
    const stop = opened.start();
    setWorkspace(opened);
    return () => {
      signIn.end();
      stop();
      setWorkspace(SIGNED_OUT);
    };
  }, [email]);

  // Not whenever nobody is signed in: a start without network may look the same, and the next one needs the list.
  useEffect(() => onIdentityEvent((event) => event === "signedOut" && eraseNotebookList()), []);

  const state = useStore(workspace.state);
  const activeNotebook = state.notebooks.find(({ id }) => id === state.activeNotebookId) ?? null;
  const { actions, notebookOf } = workspace;
  const notebook = activeNotebook && notebookOf(activeNotebook.id);

  return (
    <NotebookContext value={{ ...state, ...actions, activeNotebook, notebook, notebookOf }}>{children}</NotebookContext>
  );
}
