/*
 * Draws an answer's markdown with two effects around it: a fade when the first text arrives and a
 * pulsing bar below while streaming. Both run on shared values read by animated styles, so their
 * frames need no React render.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { GrowingMarkdown } from "@/ui/markdown/GrowingMarkdown";
import { Markdown } from "@/ui/markdown/Markdown";
import type { MarkdownStyles, TextRule } from "@/ui/markdown/markdownLook";
import { aiColors } from "../../look";
import { usePulse } from "../../usePulse";

const SINE = Easing.inOut(Easing.sin);
/**
 * Where the fade starts. An empty answer has nothing to show, so this is seen only as the first
 * text appears.
 */
const FAINTEST = 0.6;

type Props = { content: string; markdownStyles: MarkdownStyles; renderText?: TextRule; isStreaming?: boolean };

/** An answer's text: it fades in with its first piece, and has a cursor under it while it streams. */
export function TalyxStreamingMarkdown({ content, markdownStyles, renderText, isStreaming = false }: Props) {
  // The effect depends on this flag and not on the text, so the fade runs once, when content stops
  // being empty, and does not start over with each piece. If the content is emptied, the opacity
  // drops back at once.
  const hasContent = content !== "";
  const opacity = useSharedValue(FAINTEST);
  useEffect(() => {
    opacity.set(hasContent ? withTiming(1, { duration: 280, easing: Easing.out(Easing.quad) }) : FAINTEST);
  }, [opacity, hasContent]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // When streaming ends the component type changes and React mounts the text anew. The opacity
  // lives outside it, so the fade does not play again.
  const Body = isStreaming ? GrowingMarkdown : Markdown;
  return (
    <View>
      <Animated.View style={[styles.text, fading]}>
        <Body fromStrangers text={content} styles={markdownStyles} renderText={renderText} />
      </Animated.View>
      {isStreaming && <Cursor />}
    </View>
  );
}

function Cursor() {
  const pulse = usePulse(600, SINE);
  // At a pulse of 1 the bar has opacity 0.8 and full height; at 0.5 it has 0.4 and nine tenths of
  // the height.
  const pulsing = useAnimatedStyle(() => ({
    opacity: 0.8 * pulse.get(),
    transform: [{ scaleY: 0.8 + 0.2 * pulse.get() }],
  }));
  return (
    <Animated.View style={[styles.cursor, pulsing]}>
      <LinearGradient colors={[aiColors.accent, aiColors.accentLine]} start={[0, 0]} end={[1, 0]} style={styles.bar} />
    </Animated.View>
  );
}

/**
 * The minimum height equals the body's line height of 25, so the first line fills space already
 * kept and does not push the cursor down.
 */
const styles = StyleSheet.create({
  text: { minHeight: 25 },
  cursor: { height: 18, justifyContent: "center" },
  bar: { width: 20, height: 3, borderRadius: 2 },
});
