/*
 * Passes `store-review` to `announce` in a browser, where no store dialog is requested.
 */
import { announce } from "./announce.web";
import type * as Phone from "./storeReview";

export const requestStoreReview: typeof Phone.requestStoreReview = async () => announce("store-review");
