import Feather from "@expo/vector-icons/Feather";
import { useEffect } from "react";
import { Keyboard, StyleSheet, Text, View } from "react-native";
import { GradientText } from "@/ui/GradientText";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

export function OfflineView() {
  useEffect(() => Keyboard.dismiss(), []);
  return (
    <View style={styles.screen}>
      <Feather name="wifi-off" size={40} color={colors.white} style={styles.icon} />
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
