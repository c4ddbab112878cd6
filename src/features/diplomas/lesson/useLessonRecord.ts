import { useState } from "react";
import { getViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { useOnEveryReturn } from "@/navigation/useOnReturn";
import { useMaster } from "../program/MasterContext";

/**
 * A lesson's progress record. The players write to it from their own screens, and the office grades it or gives more
 * time while the app is away, so it is read again on each return.
 */
export function useLessonRecord(loaded: ViewedProduct) {
  const [userData, setUserData] = useState(loaded);
  const { lookForDecision } = useMaster();

  useOnEveryReturn(async () => {
    void lookForDecision();
    const stored = await getViewedProductByUser(userData.productID);
    // What has been handed in meanwhile is newer.
    if (stored) setUserData((held) => (held === userData ? stored : held));
  });

  return { userData, setUserData };
}
