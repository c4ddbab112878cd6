/*
 * Shows an infographic as a portrait tile: the picture fills it, the date sits in a corner, and
 * the title lies on a dark gradient at the bottom. A record without a picture gets a placeholder
 * and can't be opened, but StudioCard still offers to delete it.
 */
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { displayUri } from "@/platform/files/fileSystem";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiColors } from "../../look";
import type { InfographicRecord } from "../../storage/studioRecords";
import { eyebrow } from "../studioLook";
import { type CardProps, StudioCard, useRelativeDate } from "./StudioCard";

export function InfographicCard(props: CardProps<InfographicRecord>) {
  const { id, imageUri, description, createdAt } = props.item;
  const date = useRelativeDate(createdAt);
  // Empty strings are passed over as well as missing values, so the tile and its spoken label
  // always have some text.
  const title = props.item.title || description || "Infografía";
  // The recycling key ties the loaded picture to its record, so expo-image drops the old picture
  // when the view is given another one.
  return (
    <StudioCard
      {...props}
      label={title}
      deleteTitle="Eliminar infografía"
      canOpen={imageUri !== null}
      style={styles.tile}
    >
      {imageUri ? (
        <Image
          source={displayUri(imageUri)}
          recyclingKey={id}
          contentFit="cover"
          transition={220}
          style={styles.cover}
        />
      ) : (
        <View style={[styles.cover, styles.placeholder]}>
          <Icon name="image-off-outline" size={28} color={aiColors.textFaint} />
          <Text style={textStyles.caption}>Sin imagen</Text>
        </View>
      )}
      <Text style={styles.date}>{date}</Text>
      <LinearGradient colors={["rgba(0,0,0,0)", "rgba(0,0,0,0.78)"]} locations={[0, 0.45]} style={styles.shade}>
        <Text style={eyebrow}>INFOGRAFÍA</Text>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </LinearGradient>
    </StudioCard>
  );
}

/**
 * The cover is out of the layout flow, which leaves the shade to settle at the bottom. The
 * gradient is at its darkest from 45% of the shade down: on a tile 200 high the shade takes 104,
 * and everything below its first 47 or so is evenly dark behind the title.
 */
const styles = StyleSheet.create({
  tile: { aspectRatio: 4 / 5, justifyContent: "flex-end" },
  cover: { position: "absolute", inset: 0, pointerEvents: "none" },
  placeholder: { alignItems: "center", justifyContent: "center", gap: 6, paddingBottom: 24 },
  date: {
    position: "absolute",
    top: 8,
    right: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: "hidden",
    fontFamily: fonts.medium,
    fontSize: 10,
    color: colors.white,
    backgroundColor: colors.scrim,
  },
  shade: { height: "52%", justifyContent: "flex-end", gap: 4, padding: 12, pointerEvents: "none" },
  title: { fontFamily: fonts.bold, fontSize: 13, lineHeight: 17, color: colors.white },
});
