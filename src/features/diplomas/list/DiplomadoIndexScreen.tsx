/*
 * Lists the diploma programs as cards, each of which opens the detail page of its program. One
 * request drives the screen, and its outcome chooses between a failure with a retry, a notice and
 * the list.
 */
import { FlatList, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { getAllDiplomados } from "@/backend/diplomas/programs";
import { useNavigate } from "@/navigation/useNavigate";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { useRequest } from "@/ui/useRequest";
import { detailRoute } from "../program/diplomaRoutes";
import { SquareCards } from "./SquareCards";

export function DiplomadoIndexScreen() {
  const navigate = useNavigate();
  const { outcome, retry } = useRequest(getAllDiplomados);
  const { bottom } = useSafeAreaInsets();
  if (outcome.status === "failed")
    return <LoadFailure message="No se pudieron cargar los diplomados." onRetry={retry} />;
  // An empty answer is no failed request, so the notice comes without a retry.
  if (outcome.status === "loaded" && outcome.value.length === 0) {
    return <LoadFailure message="No hay diplomados para mostrar por ahora." />;
  }
  // Also reached while the request is running, when the list has no rows yet.
  return (
    <FlatList
      data={outcome.status === "loaded" ? outcome.value : []}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <SquareCards product={item} chooseProduct={() => navigate.open(detailRoute(item.id))} />
      )}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + 32 }]}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: 20, paddingTop: 16, paddingHorizontal: 20 },
});
