/*
 * Draws a horizontal strip of round shortcut tiles from a fixed table. Pressing a tile records the
 * press for analytics, then opens the tile's route or, when it has none, shows a toast saying the
 * feature is on its way. A tile therefore becomes a working link as soon as its table entry gains
 * a route.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { ComponentProps } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import type { Route } from "@/navigation/routes";
import { catalogRoute } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { Event } from "@/platform/analytics";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { showToast } from "@/ui/toast/toast";
import { profileStyles } from "../look";

/**
 * The icon's type is taken from the Ionicons component, so a misspelt glyph name fails to compile.
 */
type Tile = { name: string; icon: ComponentProps<typeof Ionicons>["name"]; route?: Route };

/**
 * Each name is at once the caption, the spoken label, the React key and the value sent to
 * analytics, so names must stay unique, and rewording one also changes what analytics receives.
 */
const TILES: Tile[] = [
  { name: "Mis Contenidos", icon: "apps", route: "/my-content" },
  { name: "Mis Playlists", icon: "list", route: catalogRoute("playlists") },
  { name: "Mis Estadísticas", icon: "bar-chart" },
  { name: "Mi Comunidad", icon: "people" },
  { name: "Ru Revo", icon: "videocam" },
];

export function NewFeatures() {
  const navigate = useNavigate();

  // The event goes out before the route is checked, so presses on tiles that lead nowhere yet are
  // counted too.
  function press({ name, route }: Tile) {
    Event("Perfil", "Click Boton Menu", name);
    if (route) navigate.open(route);
    else showToast("Próximamente...", { duration: "long" });
  }

  // Only the first space of a name turns into a line break, so "Mis Contenidos" takes two lines.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.menu}
      contentContainerStyle={styles.row}
    >
      {TILES.map((tile) => (
        <ScalePressable
          key={tile.name}
          aria-label={tile.name}
          pressedScale={0.8}
          onPress={() => press(tile)}
          style={styles.tile}
        >
          <View style={styles.circle}>
            <Ionicons name={tile.icon} size={24} color={colors.black} />
          </View>
          <Text style={[profileStyles.light, styles.name]}>{tile.name.replace(" ", "\n")}</Text>
        </ScalePressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  menu: { marginTop: 60 },
  row: { flexGrow: 1, justifyContent: "space-between", gap: 8, paddingHorizontal: 40 },
  tile: { minWidth: 56, alignItems: "center", gap: 6 },
  circle: {
    width: 45,
    height: 45,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 23,
    backgroundColor: colors.mist,
  },
  name: { fontSize: 9, lineHeight: 12, textAlign: "center" },
});
