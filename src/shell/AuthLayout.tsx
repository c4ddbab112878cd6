/*
 * Draws the stack of account screens: routes in WITHOUT_HEADER get darkStack alone, the others get
 * blackHeader laid over it.
 */
import { Stack } from "expo-router";
import { blackHeader, darkStack } from "@/navigation/headers";

const WITHOUT_HEADER = ["tutorial", "accept-terms", "download-version", "first"];
const accountHeader = { ...darkStack, ...blackHeader };

export function AuthLayout() {
  return <Stack screenOptions={({ route }) => (WITHOUT_HEADER.includes(route.name) ? darkStack : accountHeader)} />;
}
