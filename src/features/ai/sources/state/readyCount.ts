import { debounce } from "@/lib/debounce";
import { perNotebook } from "../../notebooks/notebook";
import type { Slot } from "../../notebooks/slot";
import type { TalyxDocument } from "../../storage/sourceRecords";
import { isReady } from "./sourceRules";

const REPORT_DELAY_MS = 2000;

/** Keeps the number of ready sources on the notebook's record. */
export const reportReadyCount = perNotebook(({ cloud }) => {
  let unfollow: (() => void) | undefined;
  const report = debounce((documentsCount: number) => void cloud.updateRecord({ documentsCount }), REPORT_DELAY_MS);

  return {
    flush: report.flush,
    /** Reports now and at every change, but never for a list that may lack what the cloud holds. */
    follow(documents: Slot<TalyxDocument[]>) {
      let reported: number | undefined;
      const check = () => {
        const count = documents.get().filter(isReady).length;
        if (!documents.isLoaded() || count === reported) return;
        reported = count;
        report(count);
      };
      unfollow?.();
      unfollow = documents.subscribe(check);
      check();
    },
  };
});
