import { Pressable, StyleSheet, Text, View } from "react-native";
import Animated from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import type { Badge } from "../run/badges";
import { dialogStyles, PlayerDialog } from "./PlayerDialog";
import { usePopIn } from "./usePopIn";

export function BadgeUnlockedModal({ badge, onClose }: { badge: Badge; onClose: () => void }) {
  const { name, description, color, bgColor } = badge;
  const { fade, pop } = usePopIn(0.64, 22);

  return (
    <PlayerDialog visible backdrop={`${color}22`} onClose={onClose}>
      <Animated.View style={[dialogStyles.card, styles.card, { borderColor: `${color}55` }, fade, pop]}>
        <View style={[styles.band, { backgroundColor: color }]} />
        <View style={[dialogStyles.disc, styles.disc, { backgroundColor: bgColor }]}>
          <Text style={[styles.star, { color }]}>★</Text>
        </View>
        <Text style={[styles.kicker, { color }]}>Insignia desbloqueada</Text>
        <Text role="heading" style={dialogStyles.title}>
          {name}
        </Text>
        <Text style={dialogStyles.text}>{description || "Nuevo logro completado."}</Text>
        <View style={[dialogStyles.disc, styles.pill, { backgroundColor: bgColor }]}>
          <Text style={[styles.label, { color }]}>+100 puntos</Text>
        </View>
        <Pressable
          role="button"
          onPress={() => onClose()}
          style={({ pressed }) => [styles.button, { backgroundColor: color, opacity: pressed ? 0.82 : 1 }]}
        >
          <Text style={styles.label}>Continuar</Text>
        </Pressable>
      </Animated.View>
    </PlayerDialog>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 34, borderWidth: 2 },
  band: { position: "absolute", top: 0, left: 0, right: 0, height: 8 },
  disc: {
    width: 112,
    height: 112,
    borderWidth: 4,
    borderColor: colors.white,
    boxShadow: "0 6px 18px rgba(11,16,32,0.14)",
  },
  star: { fontSize: 58, lineHeight: 68 },
  kicker: {
    marginTop: 6,
    fontSize: 12,
    fontWeight: "900",
    letterSpacing: 1.4,
    textAlign: "center",
    textTransform: "uppercase",
  },
  pill: { paddingHorizontal: 16, paddingVertical: 8 },
  button: { minHeight: 54, marginTop: 8, alignItems: "center", justifyContent: "center", borderRadius: 16 },
  label: { fontSize: 16, fontWeight: "900", color: colors.white },
});
