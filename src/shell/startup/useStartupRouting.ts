import { router, useSegments } from "expo-router";
import { useEffect } from "react";
import { getPersistentItem } from "@/platform/secureStore";
import { useUser } from "@/session/UserContext";
import { startupRoute } from "./startupRoute";

/** A store that cannot be read must not trap the user in the tutorial. */
const isFirstLaunch = () =>
  getPersistentItem("isFirst").then(
    (value) => value === null,
    () => false,
  );

/** Holds the user at the privacy notice or the tutorial, after every navigation, until each is done. */
export function useStartupRouting(): void {
  const { userIsLogged, acceptPrivacyPolicy, loadingUserData } = useUser();
  const segments = useSegments();
  const mustAcceptTerms = userIsLogged && !acceptPrivacyPolicy;

  useEffect(() => {
    if (loadingUserData) return;
    let wanted = true;

    async function handleRouting() {
      // Read on every pass: the tutorial stores the key just before it leaves.
      const firstLaunch = await isFirstLaunch();
      const route = startupRoute({ segments, mustAcceptTerms, firstLaunch });
      if (route && wanted) router.replace(route);
    }

    void handleRouting();
    return () => {
      wanted = false;
    };
  }, [loadingUserData, mustAcceptTerms, segments]);
}
