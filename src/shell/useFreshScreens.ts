import { useNavigationContainerRef } from "expo-router";
import { useEffect, useRef } from "react";
import { onIdentityEvent } from "@/backend/identity/identityEvents";
import { renewScreens } from "@/navigation/stacks";
import { useUser } from "@/session/UserContext";

/**
 * What was entered on the screens goes when its user leaves, or when somebody else signs in. It stays for a user whose
 * sign-in expired and who returns, and for a guest who signs in.
 */
export function useFreshScreens(): void {
  const container = useNavigationContainerRef();
  const { email } = useUser();
  const lastUser = useRef<string | null>(null);

  useEffect(() => {
    if (email) lastUser.current = email.toLowerCase();
  }, [email]);

  useEffect(
    () =>
      onIdentityEvent((event, newcomer) => {
        const isSomebodyElse = event === "signedIn" && lastUser.current !== null && lastUser.current !== newcomer;
        if (event !== "left" && !isSomebodyElse) return;
        lastUser.current = null;
        renewScreens(container);
      }),
    [container],
  );
}
