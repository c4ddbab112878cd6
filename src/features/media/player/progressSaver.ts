import type { UpdateViewedProductInput } from "@/backend/generated/types";
import { updateViewedProductByUser } from "@/backend/progress/viewedProducts";

/**
 * Sends progress one save at a time, so that an earlier position never lands last. Saves that wait for the same record
 * are merged: the latest position wins and `finished` survives.
 */
export function createProgressSaver(): (input: UpdateViewedProductInput) => Promise<void> {
  const waiting = new Map<string, UpdateViewedProductInput>();
  let sending = false;

  return async (input) => {
    waiting.set(input.id, { ...waiting.get(input.id), ...input });
    if (sending) return;
    sending = true;
    // The loop also reaches the entries that are added while it waits.
    for (const [id, next] of waiting) {
      waiting.delete(id);
      await updateViewedProductByUser(next);
    }
    sending = false;
  };
}
