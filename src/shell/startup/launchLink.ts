import { redirectSystemPath } from "@/navigation/incomingLinks";
import { rewriteLaunchAddress } from "@/platform/launchAddress";

rewriteLaunchAddress((path) => {
  const address = redirectSystemPath({ path, initial: true });
  // The index route only leads on to the tabs, at the price of drawing the root stack twice.
  return address === "/" ? "/(tabs)" : address;
});
