import { StyleSheet, Text, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { GradientText } from "@/ui/GradientText";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

// Drawn, because a browser fetches an icon font at its first use, which here would be without a network.
const NO_SIGNAL = "M2 9a15 15 0 0 1 20 0M5 12.5a10.5 10.5 0 0 1 14 0M8.5 16a5.5 5.5 0 0 1 7 0M12 19.5v.1M4 3l16 17";

export function OfflineView() {
  return (
    <View style={styles.screen}>
      <Svg width={40} height={40} viewBox="0 0 24 24" style={styles.icon}>
        <Path d={NO_SIGNAL} fill="none" stroke={colors.white} strokeWidth={2} strokeLinecap="round" />
      </Svg>
      <GradientText role="heading" text="No estás conectado a Ozmi" style={textStyles.heading} />
      <Text style={[textStyles.body, styles.text]}>
        Actualmente te encuentras en modo fuera de línea. Verifica tu conexión e inténtalo de nuevo.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", padding: 32, backgroundColor: colors.black },
  icon: { marginBottom: 40 },
  text: { marginTop: 20, lineHeight: 22, textAlign: "center" },
});
