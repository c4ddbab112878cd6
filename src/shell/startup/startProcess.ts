import { preventAutoHideAsync } from "expo-splash-screen";
import { configureReanimatedLogger, ReanimatedLogLevel } from "react-native-reanimated";
import { enableScreens } from "react-native-screens";
import { applyBackendConfig } from "@/backend/clientSetup/backendConfig";
import { ignore } from "@/lib/errors";
import { showNotificationsInForeground } from "@/platform/notifications";
import { registerHomeWidget } from "@/platform/widget/homeWidget";

/** The process-wide settings, applied once before anything is drawn. */
export function startProcess(): void {
  configureReanimatedLogger({ level: ReanimatedLogLevel.warn, strict: false });
  // In a browser too, so that a tab that is not showing leaves the page and its keyboard order.
  enableScreens();
  applyBackendConfig();
  preventAutoHideAsync().catch(ignore);
  showNotificationsInForeground();
  registerHomeWidget();
}
