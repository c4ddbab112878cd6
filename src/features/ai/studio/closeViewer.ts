/*
 * Passes expo-router's router and the "/ai" route to safeBack.
 */
import { router } from "expo-router";
import { safeBack } from "@/navigation/safeBack";

export const closeViewer = () => safeBack(router, "/ai");
