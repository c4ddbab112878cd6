import { StatusBar } from "expo-status-bar";
import { use } from "react";
import { readableTextOn } from "@/lib/colors";
import { GameInFrontContext } from "./GameInFrontContext";

/** Makes the clock and the battery legible over a page of this colour, which may be an authored one. */
export function GameStatusBar({ over }: { over: string }) {
  if (!use(GameInFrontContext)) return null;
  return <StatusBar style={readableTextOn(over) === "#000000" ? "dark" : "light"} />;
}
