import { router } from "expo-router";
import { safeBack } from "@/navigation/safeBack";

/** Leaves a sheet or viewer; for the AI tab when a link opened it. */
export const closeViewer = () => safeBack(router, "/ai");
