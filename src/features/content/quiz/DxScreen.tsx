/*
 * Loads a quiz and, beside it, the signed-in user's progress record and like for it, then hands
 * both to `QuizScreen`. The second request depends on the first: it asks the backend only once the
 * quiz is known to exist. A failed quiz request and an unknown id both lead to the same retry
 * view.
 */
import { useIsFocused } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { getUserLikeByProduct } from "@/backend/likes/userLike";
import { initViewedProductByUser } from "@/backend/progress/viewedProducts";
import { HOME } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingView } from "@/ui/loading/LoadingView";
import { colors } from "@/ui/theme/colors";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { SheetBar } from "../SheetBar";
import { fetchQuiz } from "./fetchQuiz";
import { QuizScreen } from "./QuizScreen";

/**
 * Without records to keep, this gives an object with two nulls rather than null itself.
 * `QuizScreen` waits on null, so a signed-out user is not held at the loading view.
 */
async function fetchUserRecords(id: string, keepsRecords: boolean) {
  const [viewedProduct, userLike] = keepsRecords
    ? await Promise.all([initViewedProductByUser(id, "Quiz"), getUserLikeByProduct(id, "Quiz")])
    : [null, null];
  return { viewedProduct, userLike };
}

/** The player of a clinical-case quiz. */
export function DxScreen({ itemId, inSheet = false }: { itemId: string; inSheet?: boolean }) {
  const navigate = useNavigate();
  const { userIsLogged, offlineMode } = useUser();
  const focused = useIsFocused();
  const quiz = useRequest(() => fetchQuiz(itemId), itemId);
  // A copy that was opened offline gets its record once the network is there, so that finishing it counts.
  const [reached, setReached] = useState(!offlineMode);
  // Setting state while rendering makes React render again at once, and the `!reached` guard stops
  // it from looping. The flag never goes back to false, so losing the network later does not
  // withdraw the records.
  if (!reached && !offlineMode) setReached(true);
  // A link can name any id, and only a quiz may get a quiz's record.
  const keepsRecords = reached && userIsLogged && quiz.outcome.status === "loaded" && Boolean(quiz.outcome.value);
  const records = useRequest(() => fetchUserRecords(itemId, keepsRecords), keepsRecords);

  // Called as a plain function, not used as a component. A component defined here would be a new
  // type at each render, and React would remount `QuizScreen` and lose the answers.
  function content() {
    if (quiz.outcome.status === "loading") return <LoadingView showText />;
    if (quiz.outcome.status === "failed" || !quiz.outcome.value) {
      return <LoadFailure message="No se pudo cargar el caso clínico." onRetry={quiz.retry} darkMode={false} />;
    }
    // The quiz does not wait here for the records. `QuizScreen` decides that itself, as a
    // downloaded copy can be shown without them.
    const own = loadedValue(records.outcome);
    return <QuizScreen {...quiz.outcome.value} records={own} onHome={() => navigate.backTo(HOME)} />;
  }

  return (
    <View style={styles.screen}>
      {inSheet ? <SheetBar color={colors.black} /> : focused && <StatusBar style="dark" />}
      {content()}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
