import { createContext } from "react";

/** False while another screen covers the game. The status bar is then that screen's, and the game makes no sound. */
export const GameInFrontContext = createContext(true);
