/*
 * Asks the user to update the app and offers one way on, a button that opens the store page for
 * the platform. If the page cannot be opened, a toast says so and the screen stays as it is. The
 * message scrolls in the upper part, and the animated waves fill the space below it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Platform, StyleSheet, Text, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { settings } from "@/backend/settings/settings";
import { openExternalLink } from "@/platform/links";
import { CentredScroll } from "@/ui/CentredScroll";
import { GradientText } from "@/ui/GradientText";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { showErrorToast } from "@/ui/toast/toast";
import { AnimatedWaves } from "@/ui/waves/WaveBand";

/**
 * Any platform other than iOS gets the Android page. The result of openExternalLink has to be
 * checked, since a falsy one is the sign that nothing was opened, and the button would otherwise
 * seem dead.
 */
async function openStorePage() {
  const opened = await openExternalLink(settings.storePage[Platform.OS === "ios" ? "ios" : "android"]);
  if (!opened) showErrorToast("No se pudo abrir la tienda de aplicaciones.");
}

export function DownloadVersionScreen() {
  // Only the top edge is inset, so the waves run down to the bottom of the screen. They stand
  // outside the scrolling part and stay in place while the texts move.
  return (
    <SafeAreaView edges={["top"]} style={styles.screen}>
      <CentredScroll contentStyle={styles.column}>
        <View style={styles.badge}>
          <Ionicons name="rocket-outline" size={48} color={colors.mint} />
        </View>
        <GradientText role="heading" text="Actualización Disponible" style={[textStyles.title, styles.centred]} />
        <Text style={[textStyles.strong, styles.centred, styles.lead]}>
          ¡Tenemos una nueva versión con mejoras importantes!
        </Text>
        <Text style={[textStyles.body, styles.centred, styles.detail]}>
          Actualiza ahora para disfrutar de un rendimiento mejorado, nuevas funcionalidades y mayor seguridad.
        </Text>
        <OzmiButton
          text="Actualizar"
          color={colors.mint}
          marginTop={32}
          style={styles.button}
          onPress={openStorePage}
        />
      </CentredScroll>
      <View style={styles.waves}>
        <AnimatedWaves />
      </View>
    </SafeAreaView>
  );
}

/**
 * The waves give way down to a height of 40, and the hidden overflow cuts off what no longer fits.
 * The badge is a circle because its radius of 44 is half its side of 88. `centred` is a style of
 * its own, so that the heading and both texts can add it to their different text styles.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  column: { paddingHorizontal: 32, paddingTop: 32, paddingBottom: 0 },
  // On a short screen the texts keep their room for as long as the waves can sink below the edge.
  waves: { flexShrink: 1000, minHeight: 40, overflow: "hidden" },
  badge: {
    width: 88,
    height: 88,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 28,
    borderWidth: 1,
    borderRadius: 44,
    borderColor: "rgba(0,255,209,0.25)",
    backgroundColor: "rgba(0,255,209,0.08)",
  },
  centred: { textAlign: "center" },
  lead: { marginTop: 16, fontSize: 17, color: "rgba(255,255,255,0.9)" },
  detail: { marginTop: 12, lineHeight: 22, color: "rgba(255,255,255,0.55)" },
  button: { width: "60%" },
});
