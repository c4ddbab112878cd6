/*
 * Draws one search hit as a card with an icon, its kind, title and specialty, and opens the hit
 * when pressed. Given an adder, it also lays a button over the card's corner that adds the hit to
 * a playlist. Only types listed in LABELS can be opened; the same table supplies the text for the
 * kind.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { getProductIcon } from "@/ui/productIcon";
import { brandGradient, colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import type { SearchHit } from "./CatalogSearch";
import type { PlaylistAdder } from "./playlistAdder";

/**
 * Shared by the entry for articles and the fallback for types that are not in the table.
 */
const ARTICLES = "Artículos científicos";

/** The kinds that a hit can open. */
const LABELS = new Map([
  ["Course", "Cursos en línea"],
  ["Talk", "Plática Médica"],
  ["Article", ARTICLES],
  ["Surgery", "Cirugías en video"],
  ["Quiz", "Casos Clínicos"],
  ["Webinar", "Sesiones Académicas"],
  ["Playlist", "Playlist"],
]);

/**
 * The button is a sibling of the card rather than a child, so pressing it does not open the hit as
 * well. It comes after the card and is therefore drawn on top of it.
 */
export function SearchRow({ item, add }: { item: SearchHit; add?: PlaylistAdder }) {
  const navigate = useNavigate();
  // Kept apart from kind because it also tells whether the hit can be opened. A hit of type
  // "Other" has no label, so it reads "Artículos científicos" and a press does nothing, whereas
  // "Quiz" reads "Casos Clínicos" and navigates.
  const label = LABELS.get(item.type);
  const kind = label ?? ARTICLES;
  return (
    <View style={styles.row}>
      <Pressable
        role="link"
        aria-label={`${item.title}, ${kind}`}
        onPress={() => label && navigate.open(productRoute(item.type, item.id))}
        style={styles.card}
      >
        <LinearGradient colors={brandGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.icon}>
          {item.type === "Playlist" ? (
            <MaterialCommunityIcons name="playlist-play" size={40} color={colors.white} />
          ) : (
            getProductIcon(item.type)
          )}
        </LinearGradient>
        <View style={styles.texts}>
          <View style={styles.kind}>
            <Text style={[textStyles.caption, styles.capitals]}>{kind}</Text>
          </View>
          <Text numberOfLines={2} style={[textStyles.strong, styles.small]}>
            {item.title}
          </Text>
          <Text numberOfLines={1} style={[textStyles.body, styles.small]}>
            {item.specialty}
          </Text>
        </View>
      </Pressable>
      {add && <AddButton onAdd={() => add(item)} />}
    </View>
  );
}

/**
 * While an add is running, a spinner takes the button's place, so there is nothing to press a
 * second time. The adder's promise also resolves after a failure, which it has by then reported in
 * a toast.
 */
function AddButton({ onAdd }: { onAdd: () => Promise<void> }) {
  const { busy, run } = useSingleRun(onAdd);
  return (
    <View style={styles.add}>
      {busy ? (
        <LoadingComponent size="small" color={colors.white} />
      ) : (
        <Pressable role="button" aria-label="Add to playlist" hitSlop={10} onPress={() => run()}>
          <Ionicons name="add-circle-outline" size={25} color={colors.white} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The add icon starts 3 from the top and is 25 high, so it ends near 28, within the strip of at
 * least 32 that holds the kind, and stays off the title.
 */
const styles = StyleSheet.create({
  row: { marginHorizontal: 16, marginVertical: 4 },
  card: { minHeight: 100, flexDirection: "row", overflow: "hidden", borderRadius: 10, backgroundColor: colors.raised },
  icon: { width: 100, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 4, paddingHorizontal: 12, paddingBottom: 6 },
  kind: {
    minHeight: 32,
    justifyContent: "center",
    marginBottom: 3,
    borderBottomWidth: 1,
    borderColor: colors.hairline,
  },
  capitals: { textTransform: "uppercase" },
  small: { fontSize: 12, lineHeight: 16 },
  add: { position: "absolute", top: 3, right: 8 },
});
