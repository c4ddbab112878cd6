import { router, Stack } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { safeBack } from "@/navigation/safeBack";
import { SheetFrame } from "@/platform/sheets/SheetFrame";
import { useScreenViews } from "./analytics/useScreenViews";
import { rootScreenOptions } from "./rootScreens";
import { checkAndApplyOTAUpdate, useStartupJob } from "./startup/jobs";
import { useStartupRouting } from "./startup/useStartupRouting";

export function RootLayoutNav() {
  useStartupJob(checkAndApplyOTAUpdate);
  return (
    <>
      <StatusBar style="light" />
      <Stack
        screenOptions={({ route }) => rootScreenOptions(route.name)}
        screenLayout={({ options, route, navigation, children }) => (
          <SheetFrame
            options={options}
            isFirst={navigation.getState().routes[0]?.key === route.key}
            onDismiss={() => safeBack(router)}
          >
            {children}
          </SheetFrame>
        )}
      />
      <RouteWatcher />
    </>
  );
}

/** A component of its own, so that a route change does not redraw the stack. */
function RouteWatcher() {
  useStartupRouting();
  useScreenViews();
  return null;
}
