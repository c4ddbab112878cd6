/*
 * Draws one playlist as a link to its page, either as a square tile with the title laid over its
 * lower edge or as a row with a small cover, title and owner. Both forms share the same cover
 * element and press handling; only the arrangement around them differs.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { ListedPlaylist } from "@/backend/catalog/playlistLists";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { PlaylistImage } from "@/ui/cards/PlaylistImage";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

type Props = {
  item: ListedPlaylist;
  /** The width that two tiles share with their margins. */
  width: number;
  /**
   * Chooses the row form, in which width has no effect because the cover is a fixed 80 by 80.
   */
  isList?: boolean;
  lowPowerMode?: boolean;
};

export function PlaylistFeedCard({ item, width, isList = false, lowPowerMode }: Props) {
  const navigate = useNavigate();
  // Half the width less 45 leaves room for the margins and the gap: at a width of 390 a tile is
  // 150 wide, and with margins of 35 the two tiles leave 390 - 70 - 300 = 20 between them.
  const side = width / 2 - 45;
  // Missing or empty names are dropped before joining, so a lone first name gets no trailing space
  // and a playlist without a user gives an empty string.
  const owner = [item.user?.first_name, item.user?.last_name].filter(Boolean).join(" ");
  // The type comes from the first product and is undefined for a playlist without products.
  const cover = (
    <PlaylistImage
      images={item.thumbnails}
      thumbnail_img={item.thumbnail_img}
      type={item.products.items[0]?.productType}
      isList={isList}
      lowPowerMode={lowPowerMode}
    />
  );

  return (
    <Pressable
      role="link"
      aria-label={item.title ?? "Playlist"}
      onPress={() => navigate.open(productRoute("Playlist", item.id))}
      style={({ pressed }) => [
        isList ? styles.row : [styles.tile, { width: side, height: side }],
        pressed && styles.pressed,
      ]}
    >
      {isList ? (
        <>
          <View style={styles.smallCover}>{cover}</View>
          <View style={styles.texts}>
            <Text numberOfLines={2} style={[textStyles.heading, styles.rowTitle]}>
              {item.title}
            </Text>
            <Text numberOfLines={1} style={textStyles.body}>
              {owner}
            </Text>
          </View>
        </>
      ) : (
        <>
          {cover}
          <Text numberOfLines={1} style={[textStyles.strong, styles.strip]}>
            {item.title}
          </Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    overflow: "hidden",
    marginBottom: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 10,
    borderColor: "rgba(0,0,0,0.15)",
  },
  strip: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    padding: 8,
    backgroundColor: colors.white,
    color: colors.black,
    fontSize: 11,
  },
  row: { flexDirection: "row", alignItems: "center", gap: 20, marginBottom: 20 },
  smallCover: { width: 80, height: 80, overflow: "hidden", borderRadius: 15 },
  texts: { flex: 1, gap: 10 },
  rowTitle: { fontSize: 17 },
  pressed: { opacity: 0.6 },
});
