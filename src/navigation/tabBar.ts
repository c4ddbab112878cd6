/** The tab bar floats over the tab screens, so each leaves this much room at its foot. */
export const TAB_BAR_HEIGHT = 70;
