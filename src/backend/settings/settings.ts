import deployment from "ozmi-deployment";
import { developmentMachineOrigin } from "@/platform/developmentMachine";
import { LOCAL_CLOUD_PORT, localSettings } from "./localSettings";
import type { Settings } from "./schema";

/** The build has already validated the deployment file; without one, the app talks to the local cloud. */
export const settings: Settings = deployment ?? localSettings(developmentMachineOrigin(LOCAL_CLOUD_PORT));
