import { announce } from "./announce";
import type * as Phone from "./haptics";

export const haptic: typeof Phone.haptic = (kind) => announce("haptic", { kind });
