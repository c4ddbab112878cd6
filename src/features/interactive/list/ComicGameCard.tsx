import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { GameCard } from "@/backend/games/gameCatalogue";
import { withAlpha } from "@/lib/colors";
import { twoDigits } from "@/lib/time";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { COMIC, comicStyles, paletteAt } from "./comicLook";
import { HalftoneOverlay, Starburst } from "./comicShapes";

type Props = { game: GameCard; position: number; onPress: () => void };

export function ComicGameCard({ game, position, onPress }: Props) {
  const { base, accent, text } = paletteAt(position);
  const picture = game.feedDesktopImg || game.squareThumbnail || game.bannerMobileImg || game.feedMobileImg;

  return (
    <Pressable
      role="button"
      aria-label={`Jugar ${game.title ?? ""}`}
      onPress={onPress}
      style={({ pressed }) => [styles.shadow, pressed && styles.sunk]}
    >
      <View style={styles.card}>
        <View style={[styles.bar, { backgroundColor: base }]}>
          <Text style={[comicStyles.stickerText, styles.brand, { color: text }]}>APRENDIZAJE INTERACTIVO</Text>
          <Text style={[comicStyles.stickerText, styles.number, { color: text }]}>#{twoDigits(position + 1)}</Text>
        </View>

        <View style={[styles.stage, { backgroundColor: withAlpha(base, 0.3) }]}>
          {picture ? <Image source={{ uri: picture }} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
          <HalftoneOverlay />
          <LinearGradient colors={[withAlpha(COMIC.body, 0), COMIC.body]} style={StyleSheet.absoluteFill} />
          <View style={[styles.corner, { borderTopColor: base }]} />
          <Starburst size={62} color={accent} style={styles.go}>
            <Text style={comicStyles.shout}>GO!</Text>
          </Starburst>
        </View>

        <View style={styles.body}>
          <HalftoneOverlay light />
          <Text numberOfLines={2} style={styles.title}>
            {game.title}
          </Text>
          {game.subtitle ? (
            <View style={[comicStyles.sticker, styles.captionBox]}>
              <Text numberOfLines={1} style={styles.caption}>
                {game.subtitle}
              </Text>
            </View>
          ) : null}
          <View style={styles.footer}>
            {game.specialty ? (
              <View style={[comicStyles.sticker, styles.tag, { backgroundColor: base }]}>
                <Text numberOfLines={1} style={[comicStyles.stickerText, styles.specialty, { color: text }]}>
                  {game.specialty}
                </Text>
              </View>
            ) : null}
            <View style={[comicStyles.sticker, styles.play]}>
              <Text style={[comicStyles.stickerText, styles.playText]}>JUGAR</Text>
              {/* The variation selector keeps phones from drawing the triangle as an emoji. */}
              <Text style={[comicStyles.stickerText, styles.playText]}>{"▶\uFE0E"}</Text>
            </View>
          </View>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  shadow: { borderRadius: 16, boxShadow: "6px 6px 0 #000000" },
  sunk: { transform: [{ translateY: 3 }], boxShadow: "3px 3px 0 #000000" },
  card: {
    overflow: "hidden",
    borderRadius: 16,
    borderWidth: 3,
    borderColor: colors.black,
    backgroundColor: COMIC.body,
  },
  bar: {
    flexDirection: "row",
    justifyContent: "space-between",
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderBottomWidth: 3,
    borderColor: colors.black,
  },
  brand: { flexShrink: 1 },
  number: { opacity: 0.72 },
  stage: { height: 200 },
  corner: { width: 0, height: 0, borderTopWidth: 30, borderRightWidth: 30, borderRightColor: "transparent" },
  go: { position: "absolute", top: 12, right: 12, transform: [{ rotate: "12deg" }] },
  body: { gap: 12, padding: 16, paddingTop: 6 },
  title: { minHeight: 68, fontFamily: fonts.antonio, fontSize: 27, lineHeight: 34, color: colors.white },
  captionBox: { alignSelf: "flex-start", maxWidth: "100%" },
  caption: { fontSize: 13, fontWeight: "700", color: COMIC.ink },
  footer: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", rowGap: 10, marginTop: 4 },
  tag: { maxWidth: "54%" },
  specialty: { fontSize: 11, letterSpacing: 0.4 },
  play: { flexDirection: "row", alignItems: "center", gap: 6, marginLeft: "auto", backgroundColor: COMIC.pink },
  playText: { fontSize: 15, color: colors.white },
});
