import { initialWindowMetrics } from "react-native-safe-area-context";

/** What a tab's button needs above the system's own bar, which can take 48 points on Android. */
const BUTTON_HEIGHT = 52;

/** The tab bar floats over the tab screens, so each leaves this much room at its foot. */
export const TAB_BAR_HEIGHT = Math.max(70, BUTTON_HEIGHT + (initialWindowMetrics?.insets.bottom ?? 0));
