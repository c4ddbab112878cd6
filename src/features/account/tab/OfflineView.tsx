/*
 * Tells the user that the app is offline, in place of the account tab's usual content.
 */
import Feather from "@expo/vector-icons/Feather";
import { useEffect } from "react";
import { Keyboard, StyleSheet, Text } from "react-native";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { CentredScroll } from "@/ui/CentredScroll";
import { GradientText } from "@/ui/GradientText";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

export function OfflineView() {
  // Runs once, on mounting. MyAccountScreen hides the login form without unmounting it when the
  // network goes, so a field may still have the keyboard open over this message.
  useEffect(() => Keyboard.dismiss(), []);
  return (
    <CentredScroll style={styles.screen} contentStyle={styles.content}>
      <Feather name="wifi-off" size={40} color={colors.white} style={styles.icon} />
      <GradientText role="heading" text="No estás conectado a Ozmi" style={textStyles.heading} />
      <Text style={[textStyles.body, styles.text]}>
        Actualmente te encuentras en modo fuera de línea. Verifica tu conexión e inténtalo de nuevo.
      </Text>
    </CentredScroll>
  );
}

/**
 * Equal room above and below, each the height of the tab bar, keeps the padding from shifting the
 * content off centre.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.black },
  content: { paddingHorizontal: 32, paddingTop: TAB_BAR_HEIGHT, paddingBottom: TAB_BAR_HEIGHT },
  icon: { marginBottom: 40 },
  text: { marginTop: 20, lineHeight: 22, textAlign: "center" },
});
