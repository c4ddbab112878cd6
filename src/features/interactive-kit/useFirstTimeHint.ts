import { useEffect, useState } from "react";
import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import { keyValueStore } from "@/platform/keyValueStore";

/** A hint that a device shows until it has been dismissed once. When the store cannot be read, it does not show. */
export function useFirstTimeHint(storageKey: string, wanted: boolean, seenMark = "1") {
  const [unseen, setUnseen] = useState(false);

  useEffect(() => {
    if (wanted) keyValueStore.getItem(storageKey).then((seen) => setUnseen(!seen), ignore);
  }, [storageKey, wanted]);

  return {
    shown: wanted && unseen,
    dismiss() {
      setUnseen(false);
      keyValueStore.setItem(storageKey, seenMark).catch(warnAs("[MiniGame] a hint could not be marked as seen"));
    },
  };
}
