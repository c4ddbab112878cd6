/*
 * Draws the column of round buttons at one edge of the video. A press records the element's index
 * in the video context, then either runs the element's own function or opens the panel on this
 * side, which shows the element at that index. Elements without an icon are placed in the rail as
 * they are.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { actionLooks } from "@/features/actions/ActionButton";
import { colors } from "@/ui/theme/colors";
import type { QIARailElement } from "./railEntries";
import type { Side } from "./useSidePanels";
import { useVideoContext } from "./VideoContext";

type Props = { elements: readonly QIARailElement[]; direction: Side; showMediaControls: boolean };

/** A rail of round buttons down one side of the video. */
export function QIAButtons({ elements, direction, showMediaControls }: Props) {
  const { showButtons, setIndexTab, toLeft, toRight } = useVideoContext();
  const insets = useSafeAreaInsets();
  // An empty list returns early too, since the strip's padding and border would otherwise show as
  // an empty pill.
  if (!showButtons || showMediaControls || elements.length === 0) return null;

  // The names tell where the picture moves: the left panel opens by pushing the video to the
  // right, and the right panel by pushing it to the left.
  const openPanel = direction === "left" ? toRight : toLeft;
  return (
    <View style={[styles.column, { [direction]: insets[direction] + 10 }]}>
      <View style={styles.strip}>
        {elements.map((element, index) =>
          "icon" in element ? (
            <Pressable
              key={index}
              role="button"
              aria-label={element.label}
              hitSlop={REACH}
              onPress={() => {
                // The index is set before the panel opens, so the panel comes in with the chosen
                // content.
                setIndexTab(index);
                if (element.type === "button") element.function();
                else openPanel();
              }}
              style={({ pressed }) => [actionLooks.rail, pressed && styles.pressed]}
            >
              {element.icon}
            </Pressable>
          ) : (
            <View key={index} style={styles.slot}>
              {element.component}
            </View>
          ),
        )}
      </View>
    </View>
  );
}

/** Up and down a button reaches no further than half way to its neighbour. */
const REACH = { left: 10, right: 10, top: 4, bottom: 4 };

/**
 * The column spans the height of the video below 60, so `box-none` lets touches above and below
 * the strip through.
 */
const styles = StyleSheet.create({
  column: { position: "absolute", top: 60, bottom: 0, justifyContent: "center", pointerEvents: "box-none" },
  strip: {
    gap: 8,
    padding: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.hairline,
    borderRadius: 30,
    backgroundColor: "rgba(0,0,0,0.45)",
  },
  slot: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  pressed: { opacity: 0.78 },
});
