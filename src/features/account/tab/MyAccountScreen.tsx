import { type PropsWithChildren, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { PROFILE } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useRouteParams } from "@/navigation/useRouteParams";
import { showAlert } from "@/platform/dialogs";
import { useUser } from "@/session/UserContext";
import { LoadingView } from "@/ui/loading/LoadingView";
import { ProfileGate } from "@/ui/ProfileGate";
import { colors } from "@/ui/theme/colors";
import { LoginView } from "./LoginView";
import { OfflineView } from "./OfflineView";
import { useAfterSignIn } from "./useAfterSignIn";

/** The profile tab. Its children are what a signed-in user sees. */
export function MyAccountScreen({ children }: PropsWithChildren) {
  const navigate = useNavigate();
  const { userIsLogged } = useUser();
  const { fromScreen, feedScreen, passwordChange } = useRouteParams<typeof PROFILE>();
  useAfterSignIn({ fromScreen, feedScreen });

  useEffect(() => {
    if (!passwordChange) return;
    showAlert("Nueva contraseña", "Tu contraseña fue actualizada con éxito");
    // The tab keeps its route, and tells of each change once.
    navigate.setParams({ passwordChange: undefined });
  }, [passwordChange, navigate]);

  return (
    <SafeAreaView edges={["left", "right"]} style={[styles.screen, userIsLogged && styles.light]}>
      <Body>{children}</Body>
    </SafeAreaView>
  );
}

function Body({ children }: PropsWithChildren) {
  const { loadingUserData, offlineMode, profileStatus, userIsLogged } = useUser();
  if (loadingUserData) return <LoadingView size="large" color={colors.white} />;
  if (userIsLogged) return offlineMode ? <OfflineView /> : children;
  // Somebody is signed in, and no service has answered for them yet: a form would say that they are not.
  if (profileStatus === "unread" && !offlineMode) return <ProfileGate />;
  return (
    <>
      {offlineMode && <OfflineView />}
      {/* It stays mounted, so that a moment without network does not empty it. */}
      <View style={offlineMode ? styles.covered : styles.form}>
        <LoginView />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  light: { backgroundColor: colors.white },
  form: { flex: 1 },
  covered: { display: "none" },
});
