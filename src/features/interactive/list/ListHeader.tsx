import { StyleSheet, Text, View } from "react-native";
import Svg, { Circle, Defs, RadialGradient, Stop } from "react-native-svg";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { ExitButton } from "../NoticePage";
import { COMIC, comicStyles } from "./comicLook";
import { HalftoneOverlay } from "./comicShapes";

const GLOW_RADIUS = 130;

export function ListHeader() {
  return (
    <View style={styles.header}>
      <View style={[styles.glow, styles.topRight]}>
        <Glow color={COMIC.yellow} />
      </View>
      <View style={[styles.glow, styles.bottomLeft]}>
        <Glow color={COMIC.pink} />
      </View>
      <HalftoneOverlay light />
      <View style={styles.topRow}>
        <ExitButton />
        <View style={[comicStyles.sticker, styles.presents]}>
          <Text style={comicStyles.stickerText}>Ozmi presenta</Text>
        </View>
      </View>
      <View accessible role="heading" aria-label="Aprendizaje Interactivo">
        <Text maxFontSizeMultiplier={1} style={styles.title}>
          Aprendizaje
        </Text>
        <Text maxFontSizeMultiplier={1} style={[styles.title, styles.secondLine]}>
          Interactivo
        </Text>
      </View>
      <Text style={styles.subtitle}>Casos clínicos interactivos, quizzes y actividades dinámicas</Text>
      <View aria-hidden style={styles.zapRow}>
        <View style={styles.line} />
        <View style={[comicStyles.sticker, styles.zap]}>
          <Text style={[comicStyles.shout, styles.zapText]}>ZAP!</Text>
        </View>
        <View style={styles.line} />
      </View>
    </View>
  );
}

function Glow({ color }: { color: string }) {
  const id = `glow-${color.slice(1)}`;
  return (
    <Svg width={2 * GLOW_RADIUS} height={2 * GLOW_RADIUS}>
      <Defs>
        <RadialGradient id={id}>
          <Stop offset={0} stopColor={color} stopOpacity={0.24} />
          <Stop offset={1} stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={GLOW_RADIUS} cy={GLOW_RADIUS} r={GLOW_RADIUS} fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  header: { gap: 14 },
  glow: { position: "absolute", pointerEvents: "none" },
  topRight: { top: -70, right: -80 },
  bottomLeft: { bottom: -60, left: -100 },
  topRow: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  presents: { transform: [{ rotate: "3deg" }] },
  title: {
    fontFamily: fonts.antonio,
    fontSize: 62,
    lineHeight: 80,
    textAlign: "center",
    color: colors.white,
    textShadowColor: COMIC.pink,
    textShadowOffset: { width: 3, height: 3 },
    // Android draws no shadow without a radius.
    textShadowRadius: 0.1,
  },
  secondLine: { marginTop: -12, color: COMIC.yellow },
  subtitle: { fontSize: 15, lineHeight: 21, fontWeight: "600", textAlign: "center", color: "rgba(255,255,255,0.78)" },
  zapRow: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 12 },
  line: { width: 44, height: 3, borderRadius: 2, backgroundColor: COMIC.yellow },
  zap: { paddingVertical: 2, backgroundColor: COMIC.pink, transform: [{ rotate: "-5deg" }] },
  zapText: { color: colors.white },
});
