import Constants from "expo-constants";
import { isRecord } from "@/lib/json";

export type OptionalService = "analytics" | "advertising" | "push";

/** Whether this build was given the service's settings. Without them its native half is not linked. */
export function isServiceConfigured(service: OptionalService): boolean {
  const services: unknown = Constants.expoConfig?.extra?.services;
  return isRecord(services) && services[service] === true;
}
