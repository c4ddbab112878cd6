import Ionicons from "@expo/vector-icons/Ionicons";
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { supportsAlternateIcons } from "@/platform/appIcons";
import { CloseButton } from "@/ui/CloseButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { APP_ICONS } from "./appIcons";
import { IconTile } from "./IconTile";
import { useAppIcon } from "./useAppIcon";

const MARGIN = 24;
const GAP = 16;

export function AppIconScreen() {
  const close = useNavigate().close;
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text role="heading" style={[textStyles.heading, styles.title]}>
          Ícono de la app
        </Text>
        <CloseButton color={colors.white} background={colors.raised} onPress={close} />
      </View>
      {supportsAlternateIcons() ? <IconGrid /> : <NotSupported />}
    </View>
  );
}

function IconGrid() {
  const { inUse, applying, choose } = useAppIcon();
  const size = Math.floor((useWindowDimensions().width - 2 * MARGIN - GAP) / 2);
  return (
    <ScrollView nestedScrollEnabled contentContainerStyle={styles.content}>
      <Text style={[textStyles.body, styles.muted]}>Elige cómo se ve Ozmi en tu pantalla de inicio.</Text>
      <View role="radiogroup" style={styles.grid}>
        {APP_ICONS.map((icon) => (
          <IconTile
            key={icon.id}
            icon={icon}
            size={size}
            current={icon.alternateName === inUse}
            applying={icon.id === applying}
            disabled={applying !== null}
            onPress={() => choose(icon)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

function NotSupported() {
  return (
    <View style={styles.notice}>
      <Ionicons name="phone-portrait-outline" size={48} color={colors.textMuted} />
      <Text style={[textStyles.body, styles.muted, styles.centred]}>
        Tu dispositivo no permite cambiar el ícono de la app.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.black },
  header: { flexDirection: "row", alignItems: "center", paddingHorizontal: MARGIN, paddingTop: 24, paddingBottom: 10 },
  title: { flex: 1 },
  content: { gap: 20, paddingHorizontal: MARGIN, paddingBottom: 48 },
  muted: { lineHeight: 21, color: colors.textMuted },
  grid: { flexDirection: "row", flexWrap: "wrap", columnGap: GAP, rowGap: 20 },
  notice: { alignItems: "center", gap: 16, padding: 48 },
  centred: { textAlign: "center" },
});
