/*
 * A stack with the dark options, over which the black header's options win.
 */
import { Stack } from "expo-router";
import { blackHeader, darkStack } from "@/navigation/headers";

export function QxLayout() {
  return <Stack screenOptions={{ ...darkStack, ...blackHeader }} />;
}
