import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { AppIconEntry } from "./appIcons";

/** The rounding of a launcher icon, as a share of its width. */
const CORNER = 0.2237;

type Props = {
  icon: AppIconEntry;
  size: number;
  current: boolean;
  applying: boolean;
  disabled: boolean;
  onPress: () => void;
};

export function IconTile({ icon, size, current, applying, disabled, onPress }: Props) {
  const shape = { width: size, height: size, borderRadius: Math.round(size * CORNER) };
  return (
    <Pressable
      role="radio"
      aria-label={icon.label}
      aria-checked={current}
      aria-busy={applying}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <View>
        <Image source={icon.thumbnail} style={shape} />
        <View style={[styles.cover, shape, styles.rim, current && styles.outline]} />
        {applying && <ActivityIndicator color={colors.white} style={[styles.cover, shape, styles.veil]} />}
        {current && (
          <View style={styles.mark}>
            <Ionicons name="checkmark-circle" size={28} color={colors.mint} />
          </View>
        )}
      </View>
      <Text style={[textStyles.label, styles.label, !current && styles.otherLabel]}>{icon.label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.85 },
  cover: { position: "absolute" },
  // Gives a dark icon an edge on the black sheet.
  rim: { borderWidth: 1, borderColor: colors.hairline },
  outline: { borderWidth: 3, borderColor: colors.mint },
  veil: { backgroundColor: "rgba(0,0,0,0.35)" },
  mark: {
    position: "absolute",
    right: 10,
    bottom: 10,
    width: 30,
    height: 30,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 15,
    backgroundColor: colors.black,
  },
  label: { marginTop: 10, textAlign: "center" },
  otherLabel: { color: "#b5b5b5" },
});
