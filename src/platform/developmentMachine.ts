import Constants from "expo-constants";

/** The machine that serves this development build, which is also where the local cloud runs. */
export function developmentMachineOrigin(defaultPort: number): string {
  const host = Constants.expoConfig?.hostUri?.split(":")[0] ?? "localhost";
  const port: unknown = Constants.expoConfig?.extra?.localCloudPort;
  return `http://${host}:${typeof port === "number" ? port : defaultPort}`;
}
