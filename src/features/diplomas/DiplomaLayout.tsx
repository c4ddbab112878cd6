import Ionicons from "@expo/vector-icons/Ionicons";
import { type NativeStackNavigationOptions, Stack } from "expo-router";
import type { PropsWithChildren } from "react";
import { Pressable, StyleSheet } from "react-native";
import { blackHeader, darkStack } from "@/navigation/headers";
import { useNavigate } from "@/navigation/useNavigate";
import { useRouteParams } from "@/navigation/useRouteParams";
import { useUser } from "@/session/UserContext";
import { ProfileGate } from "@/ui/ProfileGate";
import { OzmiBlur } from "@/ui/SignInGate";
import { colors } from "@/ui/theme/colors";
import { MasterProvider, useMaster } from "./program/MasterContext";

const SCREEN_OPTIONS: NativeStackNavigationOptions = {
  ...darkStack,
  ...blackHeader,
  headerBackVisible: false,
  headerLeft: () => <DiplomaBackButton />,
};

/** Holds a stack for each program that is open, so that one opened over another leaves that as it is. */
export function DiplomasLayout() {
  return <Stack screenOptions={darkStack} />;
}

export function DiplomaLayout() {
  const { id = "" } = useRouteParams<"/diploma/[id]">();
  return (
    <MasterProvider programId={id}>
      <Stack screenOptions={SCREEN_OPTIONS} screenLayout={({ children }) => <WithSignIn>{children}</WithSignIn>} />
    </MasterProvider>
  );
}

/** Leads a user whose sign-in has expired to renew it, and leaves what they have entered below. */
function WithSignIn({ children }: PropsWithChildren) {
  const { userEmail } = useMaster();
  const { userIsLogged, profileStatus } = useUser();
  // Until their profile can be read, a student looks like a guest, whom lessons send away.
  if (userEmail === null && profileStatus === "unread") return <ProfileGate />;
  return (
    <>
      {userEmail !== null && !userIsLogged && <OzmiBlur />}
      {children}
    </>
  );
}

function DiplomaBackButton() {
  const navigate = useNavigate();
  return (
    <Pressable
      role="button"
      aria-label="Regresar"
      hitSlop={12}
      onPress={() => navigate.backOr("/diplomado-landing")}
      style={({ pressed }) => [styles.back, pressed && styles.pressed]}
    >
      <Ionicons name="chevron-back" size={24} color={colors.white} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  back: { width: 38, height: 38, alignItems: "center", justifyContent: "center" },
  pressed: { opacity: 0.72, transform: [{ scale: 0.96 }] },
});
