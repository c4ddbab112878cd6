import { type ReactNode, type RefObject, use, useRef } from "react";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { TapShield } from "@/ui/TapShield";
import { MiniGameChromeContext } from "./ChromeContext";
import { ContinueShownContext } from "./ContinueShownContext";
import { normalizeMiniGameColor } from "./colors";
import { GameStatusBar } from "./GameStatusBar";
import { useScrollToContinue } from "./useScrollToContinue";

type Props = {
  children: ReactNode;
  /** Any authored colour value. */
  backgroundColor?: unknown;
  scrollEnabled?: boolean;
  /** False keeps a page that fits the screen still under the finger. */
  alwaysBounceVertical?: boolean;
  /** No padding at the sides and no gap between the children. */
  edgeToEdge?: boolean;
  /** False lets an edge-to-edge page reach the bottom of the screen. */
  safeBottom?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  scrollRef?: RefObject<ScrollView | null>;
};

/** The page of a chapter. Its content starts below the player's header. */
export function MiniGameShell({
  children,
  backgroundColor,
  scrollEnabled = true,
  alwaysBounceVertical = true,
  edgeToEdge = false,
  safeBottom = true,
  contentStyle,
  scrollRef,
}: Props) {
  const chrome = use(MiniGameChromeContext);
  const { bottom } = useSafeAreaInsets();
  const ownRef = useRef<ScrollView>(null);
  const page = scrollRef ?? ownRef;
  const { scrollProps, announce } = useScrollToContinue(page);
  const color = normalizeMiniGameColor(backgroundColor);
  const frame = edgeToEdge
    ? { paddingTop: chrome, paddingBottom: safeBottom ? Math.max(12, bottom + 8) : 0 }
    : { paddingTop: 20 + chrome, paddingBottom: Math.max(34, bottom + 24), paddingHorizontal: 20, gap: 16 };

  return (
    <View style={[styles.page, { backgroundColor: color }]}>
      <GameStatusBar over={color} />
      <ScrollView
        {...scrollProps}
        ref={page}
        scrollEnabled={scrollEnabled}
        alwaysBounceVertical={alwaysBounceVertical}
        showsVerticalScrollIndicator={false}
        automaticallyAdjustContentInsets={false}
        contentInsetAdjustmentBehavior="never"
        contentContainerStyle={[styles.content, frame, contentStyle]}
      >
        <ContinueShownContext value={announce}>{children}</ContinueShownContext>
      </ScrollView>
      <TapShield />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
});
