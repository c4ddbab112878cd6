import { createContext } from "react";

/** False in a side panel that has closed: its content stays mounted, but must put away what it shows over the video. */
export const PanelOpenContext = createContext(true);
