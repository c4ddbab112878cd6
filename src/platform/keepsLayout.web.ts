import type * as Phone from "./keepsLayout";

/** Nested flex boxes measure all their children anew; a block hands its child the same constraints every time. */
export const keepsLayout: typeof Phone.keepsLayout & { display: string } = { display: "block" };
