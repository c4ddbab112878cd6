import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { HOME } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";

/** Takes a signed-in user from a screen that is only for signed-out ones to the tabs. */
export function useLeaveWhenSignedIn(): void {
  const navigate = useNavigate();
  const { userIsLogged, loadingUserData, acceptPrivacyPolicy } = useUser();
  const focused = useIsFocused();
  // The shell itself moves a user who has yet to accept the privacy notice.
  const leave = focused && userIsLogged && !loadingUserData && acceptPrivacyPolicy;

  useEffect(() => {
    if (leave) navigate.backTo(HOME);
  }, [leave, navigate]);
}
