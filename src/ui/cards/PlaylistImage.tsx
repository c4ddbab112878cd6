/*
 * Picks a playlist's cover: its own thumbnail first, then pictures of its entries, then an icon on
 * a gradient. The candidates are reduced to one list, and its length decides the layout: a single
 * picture fills the cover and four make a two by two grid.
 */
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { getProductIcon } from "../productIcon";
import { brandGradient } from "../theme/colors";

const PLACEHOLDER = {
  blurhash:
    "|rF?hV%2WCj[ayj[a|j[az_NaeWBj@ayfRayfQfQM{M|azj[azf6fQfQfQIpWXofj[ayj[j[fQayWCoeoeaya}j[ayfQa{oLj?j[WVj[ayayj[fQoff7azayj[ayj[j[ayofayayayj[fQj[ayayj[ayfjj[j[ayjuayj[",
};

type Props = {
  /** Pictures of the playlist's entries. Absent while the playlist has not loaded. */
  images?: readonly string[];
  thumbnail_img?: { url?: string } | null;
  /** The kind of the first entry, whose icon stands in when there is no picture. */
  type?: string | null;
  isList?: boolean;
  lowPowerMode?: boolean;
};

/** A playlist's cover, filling its parent. */
export function PlaylistImage({ images, thumbnail_img, type, isList = false, lowPowerMode = false }: Props) {
  const own = thumbnail_img?.url;
  // Fewer than four pictures would leave holes in the grid, so three are cut to the first one,
  // while six are cut to the first four.
  const pictures = own ? [own] : images?.slice(0, images.length < 4 ? 1 : 4);

  // Only a list that is known to be empty gets the icon. When `images` is absent and there is no
  // thumbnail, `pictures` is undefined and an empty grid is drawn, so the icon does not flash up
  // before the playlist has loaded.
  if (pictures?.length === 0) {
    return (
      <LinearGradient colors={brandGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.plate}>
        {getProductIcon(type, isList ? 30 : 60)}
      </LinearGradient>
    );
  }
  return (
    <View style={styles.grid}>
      {pictures?.map((source, index) => (
        <Image
          key={index}
          source={source}
          recyclingKey={source}
          placeholder={PLACEHOLDER}
          cachePolicy="disk"
          transition={lowPowerMode ? 0 : 120}
          style={pictures.length === 1 ? styles.whole : styles.quarter}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  plate: { flex: 1, alignItems: "center", justifyContent: "center", borderRadius: 10 },
  grid: { flex: 1, flexDirection: "row", flexWrap: "wrap" },
  whole: { width: "100%", height: "100%" },
  quarter: { width: "50%", height: "50%" },
});
