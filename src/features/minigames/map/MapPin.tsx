/*
 * Draws one point of the map as a round pin whose colour and label tell whether it has been
 * visited.
 */
import { StyleSheet, View } from "react-native";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { Crosshairs } from "./Crosshairs";
import type { MapPoint } from "./pointMap";

/**
 * Side of the area that takes the touch, larger than the dot of 24 that is drawn inside it.
 */
const TARGET = 44;

type Props = { point: MapPoint; visited: boolean; onPress: () => void };

export function MapPin({ point: { label, x, y }, visited, onPress }: Props) {
  return (
    <ScalePressable
      aria-label={visited ? `${label}, visitado` : label}
      pressedScale={0.88}
      onPress={onPress}
      // On top until it has been visited, or a point that lies under another could never be.
      style={[styles.halo, { left: `${x}%`, top: `${y}%`, zIndex: visited ? 0 : 1 }]}
    >
      <View style={[styles.dot, visited && styles.visited]}>
        <Crosshairs size={14} color="#FFFFFF" />
      </View>
    </ScalePressable>
  );
}

/**
 * The negative margins of half the target put the pin's centre, not its corner, on the point. On a
 * stage 300 wide, x = 50 gives left 150, and the pin spans 128 to 172.
 */
const styles = StyleSheet.create({
  halo: {
    position: "absolute",
    width: TARGET,
    height: TARGET,
    marginLeft: -TARGET / 2,
    marginTop: -TARGET / 2,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: TARGET / 2,
    backgroundColor: "rgba(37,99,235,0.26)",
  },
  dot: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    borderWidth: 2,
    borderColor: "#FFFFFF",
    backgroundColor: "#2563EB",
    boxShadow: "0 2px 6px rgba(11,16,32,0.35)",
  },
  visited: { backgroundColor: "#16A34A" },
});
