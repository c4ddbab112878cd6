/*
 * Fills the saved tab when nothing is downloaded: an icon, a short text and a button over a wave
 * background. The button gives haptic feedback and leads to the home route, where the user can
 * look for content.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { withAlpha } from "@/lib/colors";
import { HOME } from "@/navigation/routes";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { CentredScroll } from "@/ui/CentredScroll";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { SubtleWaves } from "@/ui/waves/WaveBand";

/**
 * `as const` makes this a fixed pair of colours instead of a `string[]` of unknown length, which
 * the gradient's typing asks for. The button runs from the first at its left edge to the second at
 * its right, because `start` and `end` differ only in x.
 */
const GRADIENT = [colors.mint, "rgb(0,184,255)"] as const;

export function NoDownloads() {
  const navigate = useNavigate();

  // The feedback comes before the navigation, so it answers the press itself and does not wait for
  // the other screen.
  function explore() {
    haptic("medium");
    navigate.open(HOME);
  }

  return (
    <View style={styles.page}>
      <SubtleWaves />
      <CentredScroll contentStyle={styles.column}>
        <View style={styles.circle}>
          <Ionicons name="cloud-download-outline" size={40} color={colors.mint} aria-hidden />
        </View>
        <Text role="heading" style={[textStyles.heading, styles.title]}>
          Sin descargas aún
        </Text>
        <Text style={[textStyles.body, styles.text]}>
          {"Descarga contenido para acceder\nsin conexión a internet."}
        </Text>
        <ScalePressable pressedScale={0.98} pressedOpacity={0.85} onPress={explore} style={styles.wide}>
          <LinearGradient colors={GRADIENT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
            <Text style={[textStyles.strong, styles.label]}>Explorar contenido</Text>
          </LinearGradient>
        </ScalePressable>
      </CentredScroll>
    </View>
  );
}

/**
 * Two radii depend on sizes beside them: 40 is half of the 80 point circle, and 26 is half of the
 * button's minimum height of 52, which gives round ends. Change each pair together. The button has
 * a minimum height and no fixed one, so a label that wraps or is enlarged makes it grow. The
 * column's bottom padding keeps its content clear of the tab bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  column: { gap: 12, paddingTop: 0, paddingHorizontal: 40, paddingBottom: TAB_BAR_HEIGHT },
  circle: {
    width: 80,
    height: 80,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 12,
    borderRadius: 40,
    borderWidth: 1,
    borderColor: withAlpha(colors.mint, 0.25),
    backgroundColor: withAlpha(colors.mint, 0.08),
  },
  title: { fontSize: 24 },
  text: { lineHeight: 22, textAlign: "center", color: colors.textMuted },
  wide: { alignSelf: "stretch", marginTop: 20 },
  button: { minHeight: 52, justifyContent: "center", paddingHorizontal: 20, paddingVertical: 8, borderRadius: 26 },
  label: { fontSize: 16, textAlign: "center", color: colors.black },
});
