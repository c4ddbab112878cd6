/*
 * Draws a footer without props: a short hairline rule, the logo and a line of caption text,
 * centred in one column. The logo fades in over 300 ms and is fitted whole into a square of 28
 * points.
 */
import logo from "@assets/images/logos/LogoOzmi4.png";
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

export function OzmiTrademark() {
  return (
    <View style={styles.footer}>
      <View style={styles.divider} />
      <Image source={logo} contentFit="contain" transition={300} style={styles.logo} />
      <Text style={[textStyles.caption, styles.text]}>Producto oficial ®</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: "center", gap: 12, paddingTop: 32, paddingBottom: 40 },
  divider: { width: 40, height: 1, marginBottom: 12, backgroundColor: colors.hairline },
  logo: { width: 28, height: 28 },
  text: { letterSpacing: 0.6 },
});
