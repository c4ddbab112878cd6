/*
 * Draws a medal's image clipped to a disc, or an outline icon when it has no image address: a size
 * of 80 gives a radius of 40 and an icon of 48. Only the image can be blurred. Screen readers skip
 * the picture, so the component around it has to name the medal.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import type { MedalItem } from "@/backend/user/profileRecords";
import { colors } from "@/ui/theme/colors";

type Props = { medal: MedalItem; size: number; blurred?: boolean };

export function MedalPicture({ medal, size, blurred = false }: Props) {
  return (
    <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      {medal.img?.url ? (
        <Image
          source={medal.img.url}
          blurRadius={blurred ? 20 : 0}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Ionicons name="medal-outline" size={size * 0.6} color={colors.grey} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
