import { router, useSegments } from "expo-router";
import { useEffect } from "react";
import { isFirstLaunch } from "@/features/account/tutorial/firstLaunch";
import { useUser } from "@/session/UserContext";
import { startupRoute } from "./startupRoute";

/** Holds the user at the privacy notice or the tutorial, after every navigation, until each is done. */
export function useStartupRouting(): void {
  const { userIsLogged, acceptPrivacyPolicy, loadingUserData } = useUser();
  const segments = useSegments();
  const mustAcceptTerms = userIsLogged && !acceptPrivacyPolicy;

  useEffect(() => {
    if (loadingUserData) return;
    let wanted = true;

    async function handleRouting() {
      // Asked on every pass: the tutorial ends just before it leaves.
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
