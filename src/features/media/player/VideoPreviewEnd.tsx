import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { brandGradient, colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

type Props = { onReplay: () => void; onOpenItem: () => void };

export function VideoPreviewEnd({ onReplay, onOpenItem }: Props) {
  return (
    <LinearGradient colors={brandGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.area}>
      <Text style={styles.text}>Da click en "Ver cirguía" para verla completa</Text>
      <View style={styles.buttons}>
        <OzmiButton
          text="Volver a ver"
          icon={<MaterialIcons name="restore" size={18} color={colors.black} />}
          color="transparent"
          letterColor={colors.black}
          border
          onPress={onReplay}
          style={styles.half}
        />
        <OzmiButton
          text="Ver cirugía"
          color={colors.black}
          letterColor={colors.white}
          onPress={onOpenItem}
          style={styles.half}
        />
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, justifyContent: "center", gap: 6, padding: 20 },
  text: { fontFamily: fonts.bold, fontSize: 16, textAlign: "center", color: colors.black },
  buttons: { flexDirection: "row", gap: 10 },
  half: { flex: 1 },
});
