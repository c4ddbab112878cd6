import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { productRoute } from "@/navigation/productRoutes";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import type { Recommendation, Recommendations } from "./fetchRecommendations";
import { OzmiListItem } from "./OzmiListItem";

/** The chosen item takes the open one's place, so that going back does not retrace a chain of suggestions. */
function replaceWith({ type, id }: Recommendation) {
  const route = type === "Playlist" || type === "Master" ? null : productRoute(type, id);
  if (route) router.replace(route);
}

/** A handful of rows, drawn whole inside the scrolling page or panel. */
export function OzmiList({ recommendations, loading, isQIA = false }: Recommendations & { isQIA?: boolean }) {
  if (loading) return <LoadingComponent color={colors.white} />;
  return (
    <View style={styles.list}>
      {recommendations.map((item) => (
        <OzmiListItem key={`${item.type}/${item.id}`} item={item} isQIA={isQIA} onPress={replaceWith} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 } });
