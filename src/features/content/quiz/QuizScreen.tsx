/*
 * Runs a quiz from its first case to its result and owns the position and the first answers.
 * `CaseStep` reports taps and moves, `answer` and `move` turn them into state, and the new state
 * picks the case or the result to draw. Reaching an index without a case is the only sign of the
 * end. The cases themselves are shown only to those who may play; others get the sign-in gate in
 * their place.
 */
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { UserLike } from "@/backend/likes/userLike";
import type { ViewedProduct } from "@/backend/progress/viewedProducts";
import { Interactions } from "@/features/actions/Interactions";
import { OpenCommentButton } from "@/features/actions/OpenCommentButton";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { LoadingView } from "@/ui/loading/LoadingView";
import { OzmiBlur } from "@/ui/SignInGate";
import { TapShield } from "@/ui/TapShield";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { CaseStep } from "./CaseStep";
import { EndView } from "./EndView";
import type { LoadedQuiz } from "./fetchQuiz";
import { countRightAnswers, type FirstAnswers, isRightOption } from "./quizRules";

type Props = LoadedQuiz & {
  /** Null while they are being read. Only the first showing waits for them, and a copy's does not. */
  records: { viewedProduct: ViewedProduct | null; userLike: UserLike | null } | null;
  onHome: () => void;
};

export function QuizScreen({ quiz, cases, fromCopy, records, onHome }: Props) {
  const { user, userIsLogged, userDataCompleted, profileStatus, offlineMode } = useUser();
  const { openComments, openPlaylistMenu } = useModalNavigation();
  const { bottom } = useSafeAreaInsets();
  const page = useRef<ScrollView>(null);
  // Runs from 0 to `cases.length`, where the last value stands for the result.
  const [index, setIndex] = useState(0);
  // Kept here, above the single case, so that going back shows a case as it was answered. It lives
  // in memory only, and a remount starts the quiz afresh.
  const [firstAnswers, setFirstAnswers] = useState<FirstAnswers>({});
  const [shown, setShown] = useState(fromCopy);
  // Undefined past the last case. An empty list has no case at 0 either, so it goes straight to a
  // result of 0 of 0.
  const current = cases[index];

  // Latches during rendering: once the quiz has been shown, records that turn null again while
  // being re-read do not bring back the loading view. A copy starts out latched.
  if (records && !shown) setShown(true);
  if (!records && !shown) return <LoadingView showText />;
  if (!current) {
    return (
      <EndView
        name={user.data.name.value}
        rightAnswers={countRightAnswers(cases, firstAnswers)}
        questionsLength={cases.length}
        viewedProduct={records?.viewedProduct ?? null}
        onHome={onHome}
      />
    );
  }

  const answer = (option: number) => {
    // `in` looks for the key, not the value, so a first answer of option 0 also blocks later ones.
    // Reopening options to read explanations therefore leaves the score alone.
    if (index in firstAnswers) return;
    // Must come after the check above, or each reopened explanation would buzz as a new answer.
    haptic(isRightOption(current, option) ? "success" : "error");
    // A new object, as React needs one to see the change: `{ 0: 1 }` with option 0 chosen at index
    // 1 becomes `{ 0: 1, 1: 0 }`.
    setFirstAnswers({ ...firstAnswers, [index]: option });
  };
  // The scroll view stays mounted between cases and would keep its offset, so the next case could
  // open halfway down.
  const move = (to: number) => {
    setIndex(to);
    page.current?.scrollTo({ y: 0 });
  };
  // Without the backend's answer, nothing can tell whether the sign-in that the download once needed still holds.
  const userUnknown = offlineMode || profileStatus === "loading" || profileStatus === "unread";
  // A copy opens without a known user only while the profile cannot be told. Once the profile has
  // been read, a copy needs the same completed sign-in as an online quiz.
  const mayPlay = (userIsLogged && userDataCompleted) || (fromCopy && userUnknown);

  return (
    <ScrollView ref={page} contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}>
      <View style={styles.titleBox}>
        <Text role="heading" style={styles.title}>
          {quiz.title}
        </Text>
      </View>
      <Interactions
        product={quiz}
        userLike={records?.userLike}
        readOnly={!records}
        color={colors.black}
        share
        download
        pathDownload="dx/"
        ozmiMenuActive
        handlePlaylistSnapPress={() => openPlaylistMenu(quiz.id, "Quiz")}
      />
      {mayPlay ? (
        <CaseStep
          cases={cases}
          current={current}
          index={index}
          firstAnswer={firstAnswers[index]}
          onAnswer={answer}
          onMove={move}
        />
      ) : (
        <OzmiBlur productType="Quiz" />
      )}
      <OpenCommentButton
        isWhite
        number_of_comments={quiz.number_of_comments}
        handleSnapPress={() => openComments(current.id, current.__typename)}
      />
      <TapShield key={index} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 8 },
  titleBox: { padding: 16, borderWidth: 1, borderColor: "lightgrey", borderTopWidth: 4, borderTopColor: "#6ba2fc" },
  title: { fontFamily: fonts.bold, fontSize: 20, textAlign: "center", color: colors.black },
});
