import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import type { ComponentProps, ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";

export type TransportProps = {
  isPlaying: boolean;
  onPlayPause: () => void;
  onSeekBackward: () => void;
  onSeekForward: () => void;
};

type Props = TransportProps & {
  large?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Further controls, at the end of the row. */
  children?: ReactNode;
};

/** Back ten seconds, play or pause, forward ten seconds. */
export function TransportControls({ isPlaying, large = false, style, children, ...on }: Props) {
  const size = large ? 54 : 38;
  return (
    <View style={[styles.row, { gap: size * 0.6 }, style]}>
      <Control label="Retroceder 10 segundos" icon="replay-10" size={size} onPress={on.onSeekBackward} />
      <Control
        filled
        label={isPlaying ? "Pausar" : "Reproducir"}
        icon={isPlaying ? "pause" : "play-arrow"}
        size={size * (large ? 1.4 : 1.15)}
        onPress={on.onPlayPause}
      />
      <Control label="Adelantar 10 segundos" icon="forward-10" size={size} onPress={on.onSeekForward} />
      {children}
    </View>
  );
}

type ControlProps = {
  label: string;
  icon: ComponentProps<typeof MaterialIcons>["name"];
  size: number;
  filled?: boolean;
  onPress: () => void;
};

function Control({ label, icon, size, filled, onPress }: ControlProps) {
  return (
    <ScalePressable
      aria-label={label}
      hitSlop={8}
      onPress={() => onPress()}
      style={[styles.control, { width: size, height: size, borderRadius: size / 2 }, filled && styles.filled]}
    >
      <MaterialIcons name={icon} size={size * (filled ? 0.6 : 0.75)} color={filled ? colors.ink : colors.white} />
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
  control: { alignItems: "center", justifyContent: "center" },
  filled: { backgroundColor: "rgba(255,255,255,0.94)" },
});
