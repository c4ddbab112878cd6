import { Stack } from "expo-router";
import { backHeader, darkStack } from "@/navigation/headers";

const WITHOUT_HEADER = ["tutorial", "accept-terms", "download-version", "first"];
const accountHeader = { ...darkStack, ...backHeader({ fallback: "/(auth)/first" }) };

export function AuthLayout() {
  return <Stack screenOptions={({ route }) => (WITHOUT_HEADER.includes(route.name) ? darkStack : accountHeader)} />;
}
