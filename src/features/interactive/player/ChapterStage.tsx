import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MiniGameChromeContext } from "@/features/interactive-kit/ChromeContext";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameDynamicComponent } from "@/features/minigames/GameDynamicComponent";
import { fillsScreen } from "@/features/minigames/registry";
import { colors } from "@/ui/theme/colors";

const HEADER_HEIGHT = 54;
const REVIEW_PILL_HEIGHT = 32;

/** Fills the screen with a chapter, and tells it how much of the top the header covers. */
export function ChapterStage(props: Omit<MiniGameProps, "chromeOffsetTop">) {
  const header = useSafeAreaInsets().top + HEADER_HEIGHT;
  const compact = fillsScreen(props.productData.type);
  return (
    <View style={[styles.stage, compact && styles.dark]}>
      <MiniGameChromeContext value={compact ? 0 : header + (props.reviewMode ? REVIEW_PILL_HEIGHT : 0)}>
        <GameDynamicComponent {...props} chromeOffsetTop={compact ? header + 2 : 0} />
      </MiniGameChromeContext>
    </View>
  );
}

const styles = StyleSheet.create({
  // Its own stacking level keeps a chapter's overlays under the header.
  stage: { flex: 1, zIndex: 0, backgroundColor: colors.white },
  dark: { backgroundColor: colors.black },
});
