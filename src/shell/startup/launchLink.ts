import { redirectSystemPath } from "@/navigation/incomingLinks";
import { rewriteLaunchAddress } from "@/platform/launchAddress";

rewriteLaunchAddress((path) => redirectSystemPath({ path, initial: true }));
