/*
 * Draws one banner slide: a picture with two shades over it, and a column of badge, texts, likes
 * and buttons at the bottom. The texts were prepared with the slide, apart from the title, which
 * comes from its item. The two buttons use different fields to find their way: kind and the item's
 * id lead to the product, type leads to the catalog it belongs to.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import { Likes } from "@/features/actions/Likes";
import { withAlpha } from "@/lib/colors";
import { productRoute } from "@/navigation/productRoutes";
import { catalogRoute } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import type { BannerSlide } from "./slides";

/**
 * The slide's own background colour at a given opacity, so that the lower shade merges into the
 * ground behind the text. That shade goes from 0 at its top to 0.5 at 30% of its height, 0.92 at
 * 65% and 1 at the bottom.
 */
const ground = (opacity: number) => withAlpha(colors.ink, opacity);
const PRESSED = { pressedScale: 0.97, pressedOpacity: 0.8 };

export function Slide({ slide, inView, lowPowerMode }: { slide: BannerSlide; inView: boolean; lowPowerMode: boolean }) {
  const navigate = useNavigate();
  const { item, kind, legend, button, subtitle, description } = slide;
  // The order of the children matters: picture and shades are positioned absolutely and come
  // first, so the texts after them are painted on top. aria-hidden keeps a screen reader away from
  // the buttons of a slide that is not in view. With lowPowerMode the picture appears at once
  // instead of over 160 ms.
  return (
    <View aria-hidden={!inView} style={styles.slide}>
      <Image
        source={getStaticUrlImg(slide.imageKey)}
        cachePolicy="disk"
        transition={lowPowerMode ? 0 : 160}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient colors={[ground(0.9), ground(0)]} style={styles.topShade} />
      <LinearGradient
        colors={[ground(0), ground(0.5), ground(0.92), ground(1)]}
        locations={[0, 0.3, 0.65, 1]}
        style={styles.bottomShade}
      />
      <View style={styles.badge}>
        <View style={styles.dot} />
        <Text style={styles.legend}>{legend}</Text>
      </View>
      <Text role="heading" numberOfLines={2} style={[textStyles.title, styles.centred, styles.title]}>
        {item.title}
      </Text>
      {subtitle ? (
        <Text numberOfLines={1} style={[textStyles.label, styles.centred]}>
          {subtitle}
        </Text>
      ) : null}
      <Text numberOfLines={2} style={[textStyles.caption, styles.centred, styles.description]}>
        {description}
      </Text>
      <Likes product={item} readOnly />
      <View style={styles.buttons}>
        <ScalePressable
          {...PRESSED}
          aria-label={`Ver ${button}`}
          onPress={() => navigate.open(productRoute(kind, item.id))}
          style={[styles.button, styles.solid]}
        >
          <Ionicons name="play" size={15} color={colors.ink} />
          <Text style={[textStyles.strong, styles.buttonText, styles.dark]}>Ver {button}</Text>
        </ScalePressable>
        <ScalePressable
          {...PRESSED}
          aria-label="Ver más"
          onPress={() => navigate.open(catalogRoute(slide.type))}
          style={styles.button}
        >
          <Text style={[textStyles.strong, styles.buttonText]}>Ver más</Text>
          <Ionicons name="chevron-forward" size={15} color={colors.white} />
        </ScalePressable>
      </View>
    </View>
  );
}

/**
 * The absolute layers take no part in the column, so flex-end and the gap of 8 apply to the
 * content alone. Both buttons have flex 1 and halve the row; flexShrink lets a long label wrap
 * beside its icon, and minHeight lets the button grow with it.
 */
const styles = StyleSheet.create({
  slide: {
    flex: 1,
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 8,
    paddingHorizontal: 20,
    paddingBottom: 10,
    backgroundColor: colors.ink,
  },
  topShade: { position: "absolute", top: 0, left: 0, right: 0, height: 100 },
  bottomShade: { position: "absolute", bottom: 0, left: 0, right: 0, height: "70%" },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 12,
    backgroundColor: colors.hairline,
  },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: colors.mint },
  legend: {
    color: colors.white,
    fontFamily: fonts.medium,
    fontSize: 10,
    letterSpacing: 1.2,
    textTransform: "uppercase",
  },
  centred: { textAlign: "center" },
  title: { fontSize: 25, lineHeight: 30 },
  description: { color: "rgba(255,255,255,0.72)", fontSize: 13, lineHeight: 18 },
  buttons: { alignSelf: "stretch", flexDirection: "row", gap: 12, marginTop: 4 },
  button: {
    flex: 1,
    minHeight: 46,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 23,
    borderColor: "rgba(255,255,255,0.3)",
  },
  solid: { backgroundColor: colors.white },
  buttonText: { flexShrink: 1 },
  dark: { color: colors.ink },
});
