import { createContext } from "react";

/** How many points of the top of the screen the player's floating header covers. */
export const MiniGameChromeContext = createContext(0);
