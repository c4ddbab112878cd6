/*
 * Starts the process and draws the frame that everything else lives in. Nothing is drawn until the
 * start-up resources are ready; the first layout after that hides the splash screen. Navigation,
 * notification routing and the loading cover sit inside AppProviders, so they can read its state,
 * while the platform hosts and toasts sit beside it.
 */
import { ThemeProvider } from "expo-router";
import { hideAsync } from "expo-splash-screen";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { KeyboardProvider } from "react-native-keyboard-controller";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { warnAs } from "@/lib/log";
import { useNotificationNavigation } from "@/navigation/useNotificationNavigation";
import { PlatformHosts } from "@/platform/PlatformHosts";
import { ToastHost } from "@/ui/toast/ToastHost";
import { AppProviders } from "./AppProviders";
import { LoadingGate } from "./gate/LoadingGate";
import { navigationTheme } from "./navigationTheme";
import { RootLayoutNav } from "./RootLayoutNav";
import { askForTrackingConsent, registerForPushNotificationsAsync, useStartupJob } from "./startup/jobs";
import { startProcess } from "./startup/startProcess";
import { useStartupResources } from "./startup/useStartupResources";

// Runs once, when the module is loaded, and so before any component here is drawn.
startProcess();

export function RootLayout() {
  const ready = useStartupResources();
  const splashHidden = useRef(false);
  useStartupJob(askForTrackingConsent);
  useStartupJob(registerForPushNotificationsAsync);

  function hideSplash() {
    // onLayout fires again whenever the view's size changes, such as on rotation, so a ref lets
    // only the first call through. Being a ref, it causes no redraw.
    if (splashHidden.current) return;
    splashHidden.current = true;
    hideAsync().catch(warnAs("[startup] the splash screen could not be hidden"));
  }

  // This return has to stay below the hooks, which must run in the same order on every draw.
  if (!ready) return null;
  return (
    <GestureHandlerRootView style={styles.root}>
      <KeyboardProvider>
        <View nativeID="app" style={styles.root} onLayout={hideSplash}>
          <ThemeProvider value={navigationTheme}>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <AppProviders>
                <NotificationRouter />
                <RootLayoutNav />
                <LoadingGate />
              </AppProviders>
              <PlatformHosts />
              <ToastHost />
            </SafeAreaProvider>
          </ThemeProvider>
        </View>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

/**
 * A component rather than a call in RootLayout, because a hook called there would run outside
 * AppProviders.
 */
function NotificationRouter() {
  useNotificationNavigation();
  return null;
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: "black" },
});
