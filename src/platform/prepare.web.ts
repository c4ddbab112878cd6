import type * as Phone from "./prepare";

export const preparePlatform: typeof Phone.preparePlatform = async () => {};
