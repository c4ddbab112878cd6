import { type PropsWithChildren, useEffect, useState } from "react";
import { ignore } from "@/lib/errors";
import { useStore } from "@/lib/store";
import { useUser } from "@/session/UserContext";
import { forgetUpload } from "./initialUpload";
import { NotebookContext } from "./NotebookContext";
import { saveActiveNotebookId, saveNotebooks } from "./notebookList";
import { createShelf } from "./shelf";

export function NotebookProvider({ children }: PropsWithChildren) {
  const { userIsLogged, loadingUserData, user } = useUser();
  const email = (userIsLogged && user.data.email.value) || "";
  const [openWorkspace] = useState(createShelf);
  const [workspace, setWorkspace] = useState(() => openWorkspace(email));
  if (workspace.email !== email) setWorkspace(openWorkspace(email));

  useEffect(() => (workspace.email ? workspace.start() : forgetUpload()), [workspace]);

  // Not while the stored sign-in is being restored: the load falls back on this list, and reopens this notebook.
  const isSignedOut = !userIsLogged && !loadingUserData;
  useEffect(() => {
    if (isSignedOut) Promise.all([saveNotebooks([]), saveActiveNotebookId(null)]).catch(ignore);
  }, [isSignedOut]);

  const state = useStore(workspace.state);
  const activeNotebook = state.notebooks.find(({ id }) => id === state.activeNotebookId) ?? null;
  const notebook = activeNotebook && workspace.notebookOf(activeNotebook.id);

  return (
    <NotebookContext value={{ ...state, ...workspace.actions, activeNotebook, notebook }}>{children}</NotebookContext>
  );
}
