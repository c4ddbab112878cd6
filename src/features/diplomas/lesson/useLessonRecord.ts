import { useState } from "react";
import { getViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { useOnReturn } from "@/navigation/useOnReturn";

/** A lesson's progress record. The players write to it from their own screens, so it is read again on each return. */
export function useLessonRecord(loaded: ViewedProduct) {
  const [userData, setUserData] = useState(loaded);

  useOnReturn(async () => {
    const stored = await getViewedProductByUser(userData.productID);
    if (stored) setUserData(stored);
  });

  return { userData, setUserData };
}
