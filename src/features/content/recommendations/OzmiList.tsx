import { StyleSheet, View } from "react-native";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import type { Recommendation, Recommendations } from "./fetchRecommendations";
import { OzmiListItem } from "./OzmiListItem";

/** A handful of rows, drawn whole inside the scrolling page or panel. */
export function OzmiList({ recommendations, loading, isQIA = false }: Recommendations & { isQIA?: boolean }) {
  const navigate = useNavigate();

  /** The chosen item takes the open one's place, so that going back does not retrace a chain of suggestions. */
  function replaceWith({ type, id }: Recommendation) {
    if (type !== "Playlist" && type !== "Master") navigate.replace(productRoute(type, id));
  }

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
