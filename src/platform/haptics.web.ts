/*
 * Passes the kind on to `announce` as a "haptic" event instead of playing it.
 */
import { announce } from "./announce.web";
import type * as Phone from "./haptics";

export const haptic: typeof Phone.haptic = (kind) => announce("haptic", { kind });
