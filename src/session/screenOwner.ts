import { useEffect, useEffectEvent, useRef, useState } from "react";
import { onIdentityEvent } from "@/backend/identity/identityEvents";
import { useUser } from "./UserContext";

/** Calls `onGone` when the user leaves, or when somebody else signs in. A sign-in that only expired is theirs to renew. */
export function useOwnerGone(onGone: () => void): void {
  const { email } = useUser();
  const lastUser = useRef<string | null>(null);
  const notify = useEffectEvent(onGone);

  useEffect(() => {
    if (email) lastUser.current = email.toLowerCase();
  }, [email]);

  useEffect(
    () =>
      onIdentityEvent((event, newcomer) => {
        const isSomebodyElse = event === "signedIn" && lastUser.current !== null && lastUser.current !== newcomer;
        if (event !== "left" && !isSomebodyElse) return;
        lastUser.current = null;
        notify();
      }),
    [],
  );
}

/** The user whose work the screens beneath hold: the signed-in one, and still the same while their sign-in has expired. */
export function useScreenOwner(): string | null {
  const { email } = useUser();
  const [owner, setOwner] = useState(email);
  if (email !== null && email !== owner) setOwner(email);
  useOwnerGone(() => setOwner(null));
  return owner;
}
