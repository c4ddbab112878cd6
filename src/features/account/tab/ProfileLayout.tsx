/*
 * Puts the routes under it in a stack with `darkStack` options.
 */
import { Stack } from "expo-router";
import { darkStack } from "@/navigation/headers";

export function ProfileLayout() {
  return <Stack screenOptions={darkStack} />;
}
