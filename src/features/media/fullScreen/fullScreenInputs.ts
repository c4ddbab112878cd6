/*
 * Turns raw route parameters, which are strings or absent, into the full-screen player's inputs.
 */
import { z } from "zod";
import { parseJson } from "@/lib/json";

/**
 * Each field falls back on its own, so one bad value does not discard the record.
 */
const progressRecord = z.object({
  id: z.string().catch(""),
  productType: z.string().catch(""),
  current_minute: z.union([z.number(), z.string()]).catch(0),
});

export type FullScreenInputs = ReturnType<typeof readFullScreenParams>;

/** A damaged `userData` counts as no progress record. */
export function readFullScreenParams({ video, url, itemId, userData }: Record<string, string | undefined>) {
  // An empty `url` also gives way to the item's path: item "abc" yields "/abc".
  return {
    video,
    url: url || (itemId ? `/${itemId}` : undefined),
    viewedProduct: progressRecord.safeParse(parseJson(userData)).data,
  };
}
