/*
 * Draws the initials first and lays the photo over them, so the photo covers them by paint order
 * alone and no loading state is kept.
 */
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "./theme/colors";
import { fonts } from "./theme/fonts";

/** A person's photo in a circle. The initials show without one, and until it has loaded. */
export function Avatar({ size, initials, photo }: { size: number; initials: string; photo?: string }) {
  // Everything scales from `size`: 50 gives a corner radius of 25, a full circle, and initials of
  // 19. They ignore the system font scale, which could push them out of the circle.
  return (
    <View aria-hidden style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text allowFontScaling={false} style={[styles.initials, { fontSize: Math.round(size * 0.38) }]}>
        {initials}
      </Text>
      {photo ? <Image source={{ uri: photo }} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "center", overflow: "hidden", backgroundColor: "#5c5c61" },
  initials: { fontFamily: fonts.medium, color: colors.white },
});
