import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { getViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";

/** A lesson's progress record. The players write to it from their own screens, so it is read again on each return. */
export function useLessonRecord(loaded: ViewedProduct) {
  const [userData, setUserData] = useState(loaded);
  const focused = useIsFocused();
  const wasAway = useRef(false);

  const readAgain = useEffectEvent(async () => {
    const stored = await getViewedProductByUser(userData.productID);
    if (stored) setUserData(stored);
  });

  useEffect(() => {
    if (focused && wasAway.current) void readAgain();
    wasAway.current = !focused;
  }, [focused]);

  return { userData, setUserData };
}
