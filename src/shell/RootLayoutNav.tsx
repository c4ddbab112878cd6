/*
 * Draws the root stack and runs the jobs and watchers that need it. Options come from the route's
 * name, and screenLayout puts each screen into a Frame. A screen is the first one if its key
 * matches that of the stack's bottom route; keys are compared because the same route can be open
 * twice.
 */
import { Stack } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { useNavigate } from "@/navigation/useNavigate";
import { SheetFrame } from "@/platform/sheets/SheetFrame";
import type { SheetFrameProps } from "@/platform/sheets/types";
import { useScreenViews } from "./analytics/useScreenViews";
import { rootScreenOptions } from "./rootScreens";
import { checkAndApplyOTAUpdate, sendKeptWork, useStartupJob } from "./startup/jobs";
import { useStartupRouting } from "./startup/useStartupRouting";
import { useFreshScreens } from "./useFreshScreens";

export function RootLayoutNav() {
  useStartupJob(checkAndApplyOTAUpdate);
  useStartupJob(sendKeptWork);
  return (
    <>
      <StatusBar style="light" />
      <Stack
        screenOptions={({ route }) => rootScreenOptions(route.name)}
        screenLayout={({ options, route, navigation, children }) => (
          <Frame options={options} isFirst={navigation.getState().routes[0]?.key === route.key}>
            {children}
          </Frame>
        )}
      />
      <RouteWatcher />
    </>
  );
}

/**
 * screenLayout is a plain callback, where hooks may not be called, so useNavigate needs this
 * component around it.
 */
function Frame(props: Omit<SheetFrameProps, "onDismiss">) {
  return <SheetFrame {...props} onDismiss={useNavigate().close} />;
}

/** A component of its own, so that a route change does not redraw the stack. */
function RouteWatcher() {
  useStartupRouting();
  useScreenViews();
  useFreshScreens();
  return null;
}
