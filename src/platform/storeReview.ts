import * as StoreReview from "expo-store-review";

/** Asks for the store's review dialog where the device has one. The system decides whether it shows. */
export async function requestStoreReview(): Promise<void> {
  if (await StoreReview.isAvailableAsync()) await StoreReview.requestReview();
}
