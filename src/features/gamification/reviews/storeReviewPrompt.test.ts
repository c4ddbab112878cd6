/*
 * Checks that a store review is asked for once 28 days have begun, with a second try to show that
 * the first one moved the stored date.
 */
import { DAY_MS } from "@/lib/time";
import { keyValueStore } from "@/platform/keyValueStore";
import { requestStoreReview } from "@/platform/storeReview";
import { requestStoreReviewIfDue } from "./storeReviewPrompt";

jest.mock("@/platform/storeReview", () => ({ requestStoreReview: jest.fn() }));

// A part day counts whole, so 27 days and 5 seconds is due; a future date counts by its distance.
test.each([
  [null, 1],
  [27 * DAY_MS - 5000, 0],
  [27 * DAY_MS + 5000, 1],
  [-30 * DAY_MS, 1],
])("a store review last asked for %s ms ago is asked for %i times in two tries", async (age, times) => {
  jest.mocked(requestStoreReview).mockClear();
  await keyValueStore.setItem("lastStoreReview", age === null ? "" : new Date(Date.now() - age).toString());
  await requestStoreReviewIfDue();
  await requestStoreReviewIfDue();
  expect(requestStoreReview).toHaveBeenCalledTimes(times);
});
