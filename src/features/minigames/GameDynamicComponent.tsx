/*
 * Picks the component that plays a chapter by `productData.type` and passes it the props
 * unchanged. A type with no entry in the mapping gets a short message and a button that moves on.
 */
import { Text } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { gameComponentMapping } from "./registry";

/** A type that this version of the app does not know must not block the game. */
function UnknownChapter({ productData, onNextClick }: MiniGameProps) {
  return (
    <MiniGameShell>
      <Text style={gameStyles.bodyText}>Sin datos para {productData.type || "esta lección"}.</Text>
      <ContinueBar onContinue={onNextClick} />
    </MiniGameShell>
  );
}

export function GameDynamicComponent(props: MiniGameProps) {
  // This lookup runs on each render, so an entry must keep returning the same component: a new one
  // would make React remount the chapter and lose its state.
  const Chapter = gameComponentMapping.get(props.productData.type)?.component() ?? UnknownChapter;
  return <Chapter {...props} />;
}
