import placeholderPicture from "@assets/images/video_thumbnails/placeholder.webp";
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image, type ImageSource } from "expo-image";
import { StyleSheet, View } from "react-native";
import { PICTURE_PLACEHOLDER } from "@/ui/cards/cardItem";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";

/** An address or a bundled picture. */
export type Thumbnail = ImageSource | string | number | null;

type Props = { thumbnailImg?: Thumbnail; mediaColorButtons?: string; onPlay: () => void };

export function VideoThumbnail({ thumbnailImg, mediaColorButtons = colors.white, onPlay }: Props) {
  return (
    <View style={styles.area}>
      <Image
        source={thumbnailImg || placeholderPicture}
        placeholder={PICTURE_PLACEHOLDER}
        contentFit="cover"
        transition={1000}
        style={StyleSheet.absoluteFill}
      />
      <ScalePressable aria-label="Reproducir video" hitSlop={16} onPress={onPlay} style={styles.button}>
        <Ionicons name="play" size={40} color={mediaColorButtons} style={styles.icon} />
      </ScalePressable>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center", backgroundColor: colors.black },
  button: {
    width: 68,
    height: 68,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 34,
    backgroundColor: "rgba(0,0,0,0.4)",
  },
  // A triangle looks centred only when it stands a little to the right.
  icon: { marginLeft: 5 },
});
