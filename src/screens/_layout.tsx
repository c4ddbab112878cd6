import { ScreenFailure } from "@/shell/boundaries";

export { AppFailure as ErrorBoundary } from "@/shell/boundaries";
export { RootLayout as default } from "@/shell/RootLayout";

/** Holds for every screen below, however deep. A layout is no screen, and exports a boundary of its own. */
export const unstable_settings = { screenErrorBoundary: ScreenFailure };
