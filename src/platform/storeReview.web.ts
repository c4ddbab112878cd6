import { announce } from "./announce";
import type * as Phone from "./storeReview";

export const requestStoreReview: typeof Phone.requestStoreReview = async () => announce("store-review");
