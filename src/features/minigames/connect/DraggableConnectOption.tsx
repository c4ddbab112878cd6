/*
 * Draws one answer as a coloured square that can be dragged, and leaves the gesture itself to
 * `Draggable`. Two copies of the text share the work: an unseen one sets the width and a visible
 * one is fitted into the result.
 */
import { StyleSheet, Text, View } from "react-native";
import { Draggable } from "@/features/interactive-kit/drag/Draggable";
import type { Point } from "@/features/interactive-kit/drag/useDropZones";
import type { EdgeScroll } from "@/features/interactive-kit/drag/useEdgeScroll";
import { inkOn } from "@/features/interactive-kit/pictures/imageColors";
import type { ConnectOption } from "./connect";

type Props = {
  option: ConnectOption;
  disabled: boolean;
  /**
   * The game uses this to stop the page from scrolling and to highlight the zone while a chip is
   * held.
   */
  onHeld: (held: boolean) => void;
  onDrop: (release: Point) => void;
  /**
   * Gives the answer without a release point, so the game places the chip without looking for a
   * zone.
   */
  onPlace: () => void;
  edgeScroll: EdgeScroll;
};

/**
 * Everything but the option goes on to `Draggable` as it is.
 */
export function DraggableConnectOption({ option: { text, color }, ...drag }: Props) {
  return (
    <Draggable {...drag} label={text} style={[styles.chip, { backgroundColor: color }]}>
      {/* Unseen, a word to a line: it widens the square for a word that would otherwise break in the middle. */}
      <Text aria-hidden style={[styles.text, styles.unseen]}>
        {text.replace(/\s+/g, "\n")}
      </Text>
      <View style={styles.face}>
        <Text
          numberOfLines={3}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          textBreakStrategy="balanced"
          style={[styles.text, { color: inkOn(color) }]}
        >
          {text}
        </Text>
      </View>
    </Draggable>
  );
}

/**
 * The unseen text is one point high but stays in the layout, so its longest word can push the
 * width beyond 108. The face is positioned absolutely and adds nothing to the size; it fills the
 * square to 4 points from the edges.
 */
const styles = StyleSheet.create({
  chip: {
    minWidth: 108,
    height: 108,
    padding: 6,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: "rgba(11,16,32,0.08)",
    boxShadow: "0 4px 10px rgba(11,16,32,0.14)",
  },
  unseen: { height: 1, overflow: "hidden", opacity: 0 },
  face: { position: "absolute", inset: 4, justifyContent: "center" },
  text: { fontSize: 14, fontWeight: "800", textAlign: "center" },
});
