import { StyleSheet, Text } from "react-native";
import { Draggable } from "@/features/interactive-kit/drag/Draggable";
import type { Point } from "@/features/interactive-kit/drag/useDropZones";
import { inkOn } from "@/features/interactive-kit/pictures/imageColors";
import type { ConnectOption } from "./connect";

type Props = {
  option: ConnectOption;
  disabled: boolean;
  onHeld: (held: boolean) => void;
  onDrop: (release: Point) => void;
};

export function DraggableConnectOption({ option: { text, color }, ...drag }: Props) {
  return (
    <Draggable {...drag} label={text} style={[styles.chip, { backgroundColor: color }]}>
      <Text
        numberOfLines={3}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        textBreakStrategy="balanced"
        style={[styles.text, { color: inkOn(color) }]}
      >
        {text}
      </Text>
    </Draggable>
  );
}

const styles = StyleSheet.create({
  chip: {
    width: 108,
    height: 108,
    alignItems: "center",
    justifyContent: "center",
    padding: 6,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: "rgba(11,16,32,0.08)",
    boxShadow: "0 4px 10px rgba(11,16,32,0.14)",
  },
  text: { maxWidth: "100%", fontSize: 14, fontWeight: "800", textAlign: "center" },
});
