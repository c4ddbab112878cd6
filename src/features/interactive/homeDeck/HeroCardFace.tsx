import defaultPicture from "@assets/images/minGame/portada1.webp";
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet, Text, View, type ViewStyle } from "react-native";
import Animated, { type AnimatedStyle } from "react-native-reanimated";
import type { GameCard } from "@/backend/games/gameCatalogue";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { CARD_RADIUS } from "./deckGeometry";

const black = (opacity: number) => `rgba(0,0,0,${opacity})`;
const white = (opacity: number) => `rgba(255,255,255,${opacity})`;

type Props = {
  game: GameCard | null;
  ctaLabel: string;
  /** Milliseconds. */
  imageTransition: number;
  badge?: ReactNode;
  bgStyle?: AnimatedStyle<ViewStyle>;
  /** Without it there is no sheen. */
  sheenStyle?: AnimatedStyle<ViewStyle>;
  contentStyle?: AnimatedStyle<ViewStyle>;
};

export const titleOf = (game: GameCard | null | undefined) => game?.title || "Aprendizaje interactivo";

const pickImage = (game: GameCard | null) =>
  game?.feedDesktopImg || game?.bannerMobileImg || game?.feedMobileImg || game?.squareThumbnail;

export function HeroCardFace({ game, ctaLabel, imageTransition, badge, bgStyle, sheenStyle, contentStyle }: Props) {
  const uri = pickImage(game);
  return (
    <View style={styles.face}>
      <Animated.View style={[StyleSheet.absoluteFill, bgStyle]}>
        <Image
          source={uri ? { uri } : defaultPicture}
          // The packaged picture is taller than the card; this lifts its subject clear of the texts.
          contentPosition={uri ? "center" : "bottom"}
          contentFit="cover"
          cachePolicy="disk"
          transition={imageTransition}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <LinearGradient colors={[black(0.6), black(0.12), black(0)]} locations={[0, 0.55, 1]} style={styles.topScrim} />
      <LinearGradient
        colors={[black(0), black(0.4), black(0.94)]}
        locations={[0.32, 0.64, 1]}
        style={StyleSheet.absoluteFill}
      />
      {sheenStyle && (
        <Animated.View style={[styles.sheen, sheenStyle]}>
          <LinearGradient
            colors={[white(0), white(0.5), white(0)]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      )}
      <View style={[StyleSheet.absoluteFill, styles.edge]} />
      {badge && <View style={styles.badge}>{badge}</View>}

      <Animated.View style={[styles.texts, contentStyle]}>
        <View style={styles.chip}>
          <Ionicons name="game-controller" size={13} color={colors.white} />
          <Text numberOfLines={1} style={styles.specialty}>
            {game?.specialty || "Aprendizaje clínico"}
          </Text>
        </View>
        <Text numberOfLines={2} style={styles.title}>
          {titleOf(game)}
        </Text>
        <Text numberOfLines={3} style={styles.description}>
          {game?.subtitle || "Experiencia interactiva de aprendizaje que está basada en el VELTIS."}
        </Text>
        <View style={styles.pill}>
          <View style={styles.disc}>
            <Ionicons name="play" size={14} color={colors.ink} />
          </View>
          <Text style={styles.cta}>{ctaLabel}</Text>
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  face: { flex: 1, overflow: "hidden", borderRadius: CARD_RADIUS, backgroundColor: colors.raised },
  topScrim: { position: "absolute", top: 0, left: 0, right: 0, height: 110 },
  sheen: { position: "absolute", top: -40, bottom: -40, left: "32%", width: 110 },
  edge: { borderRadius: CARD_RADIUS, borderWidth: 1, borderColor: white(0.2) },
  badge: { position: "absolute", top: 16, right: 16 },
  texts: { position: "absolute", left: 20, right: 20, bottom: 22, alignItems: "flex-start", gap: 10 },
  chip: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 999,
    backgroundColor: black(0.5),
  },
  specialty: {
    flexShrink: 1,
    fontFamily: fonts.bold,
    fontSize: 10,
    letterSpacing: 1,
    textTransform: "uppercase",
    color: colors.white,
  },
  title: { fontFamily: fonts.bold, fontSize: 28, lineHeight: 33, color: colors.white },
  description: { fontFamily: fonts.light, fontSize: 14, lineHeight: 20, color: white(0.88) },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    marginTop: 6,
    padding: 7,
    paddingRight: 20,
    borderRadius: 999,
    backgroundColor: colors.white,
  },
  disc: {
    width: 30,
    height: 30,
    alignItems: "center",
    justifyContent: "center",
    paddingLeft: 2,
    borderRadius: 15,
    backgroundColor: "#FFE03D",
  },
  cta: { fontFamily: fonts.bold, fontSize: 15, color: colors.ink },
});
