import { TalyxChatScreen } from "../chat/TalyxChatScreen";
import { TalyxPatientScreen } from "../patient/TalyxPatientScreen";
import { TalyxDocumentsScreen } from "../sources/TalyxDocumentsScreen";
import { TalyxStudioScreen } from "../studio/TalyxStudioScreen";

/** The hub's segments. Each pane is named inside a function, so its code is not run until it is first selected. */
export const PANES = [
  { id: "chat", name: "Chat", render: () => <TalyxChatScreen /> },
  { id: "sources", name: "Fuentes", render: () => <TalyxDocumentsScreen /> },
  { id: "studio", name: "Studio", render: () => <TalyxStudioScreen /> },
  { id: "patient", name: "Paciente", render: () => <TalyxPatientScreen /> },
] as const;

export type PaneId = (typeof PANES)[number]["id"];

export const getSelectedScreen = (id: PaneId) => (PANES.find((pane) => pane.id === id) ?? PANES[0]).render();
