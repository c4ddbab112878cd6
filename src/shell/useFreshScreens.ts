import { useNavigationContainerRef } from "expo-router";
import { renewScreens } from "@/navigation/stacks";
import { useOwnerGone } from "@/session/screenOwner";

/**
 * What was entered on the screens goes when its user leaves, or when somebody else signs in. It stays for a user whose
 * sign-in expired and who returns, and for a guest who signs in.
 */
export function useFreshScreens(): void {
  const container = useNavigationContainerRef();
  useOwnerGone(() => renewScreens(container));
}
