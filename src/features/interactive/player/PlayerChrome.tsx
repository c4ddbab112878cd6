/*
 * Lays the header, the saving veil, the lesson animation and the dialogs over the chapter passed
 * as `children`. What the run dictates comes from `state`, while the open dialog is local state
 * here. Taps go back either to `player`, which changes the run, or to the exit route. The chapter
 * sits inside a blur target whose ref reaches the header's glass through a context.
 */
import { BlurTargetView } from "expo-blur";
import { type ReactNode, useRef, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { fillsScreen } from "@/features/minigames/registry";
import { useHardwareBack } from "@/navigation/useHardwareBack";
import { useExitExperience } from "../gameRoutes";
import type { Player } from "../run/createPlayer";
import { type PlayerState, progressPercent } from "../run/playerReducer";
import { BadgeUnlockedModal } from "./BadgeUnlockedModal";
import { CompletedChaptersSheet } from "./CompletedChaptersSheet";
import { ExitConfirmationModal } from "./ExitConfirmationModal";
import { BehindGlassContext } from "./Glass";
import { LessonCompleteAnimation } from "./LessonCompleteAnimation";
import { ProgressHeader } from "./ProgressHeader";
import type { CertificateAction } from "./useCertificateAction";

type Props = { state: PlayerState; player: Player; certificateAction: CertificateAction; children: ReactNode };

/** Everything that the player draws over the chapter. */
export function PlayerChrome({ state, player, certificateAction, children }: Props) {
  const exitExperience = useExitExperience();
  const { gameStats, chapters } = state;
  // One value for both dialogs, so they cannot be open together. It also holds back the badge,
  // which appears once this is null again.
  const [dialog, setDialog] = useState<"exit" | "completed" | null>(null);
  const closeDialog = () => setDialog(null);
  // The system's back asks first instead of leaving the game at once, just like the header's exit
  // button.
  useHardwareBack(() => setDialog("exit"));
  // Handed to the glass only when `blurs` is true. For a chapter that fills the screen the context
  // gets undefined, and `Glass` then uses the blur method "none" and relies on its tint.
  const stage = useRef<View>(null);
  // Those chapters are black under the header, and Android cannot blur a video's surface.
  const blurs = !fillsScreen(chapters[state.currentChapter]?.type ?? "");

  // Later siblings are drawn on top, so the saving veil covers the chapter and header and takes
  // their touches while it is up. The lesson animation lies outside the view that it hides from
  // screen readers, or its own button would be hidden as well. The header gets no `onReview` until
  // a chapter is completed, which removes that button.
  return (
    <View style={styles.screen}>
      <View aria-hidden={state.showLessonComplete} style={styles.screen}>
        <BlurTargetView ref={stage} style={styles.screen}>
          {children}
        </BlurTargetView>
        <BehindGlassContext value={blurs ? stage : undefined}>
          <ProgressHeader
            progressPercent={progressPercent(state)}
            points={gameStats.points}
            reviewMode={state.reviewMode}
            onExit={() => setDialog("exit")}
            onReview={gameStats.completedChapters.length > 0 ? () => setDialog("completed") : undefined}
            certificateAction={certificateAction}
          />
        </BehindGlassContext>
      </View>
      {state.saving && (
        <View style={[StyleSheet.absoluteFill, styles.saving]}>
          <View style={[gameStyles.card, styles.savingCard]}>
            <ActivityIndicator aria-label="Guardando progreso" color={MINI_COLORS.green} />
          </View>
        </View>
      )}
      {state.showLessonComplete && <LessonCompleteAnimation onContinue={player.continueFromLessonComplete} />}

      {/* A badge waits for an open dialog. */}
      {gameStats.newBadge && !dialog && (
        <BadgeUnlockedModal key={gameStats.newBadge.id} badge={gameStats.newBadge} onClose={player.closeBadgeModal} />
      )}
      <ExitConfirmationModal
        visible={dialog === "exit"}
        currentLesson={state.currentChapter + 1}
        totalLessons={chapters.length}
        points={gameStats.points}
        onClose={closeDialog}
        onConfirm={() => {
          // Closed before leaving, so that the dialog is not still open if this screen stays
          // mounted.
          closeDialog();
          exitExperience();
        }}
      />
      <CompletedChaptersSheet
        visible={dialog === "completed"}
        chapters={chapters}
        completed={gameStats.completedChapters}
        onClose={closeDialog}
        onPick={(position) => {
          // The sheet closes straight after the request, without waiting for a result from the
          // player.
          player.goToCompletedChapter(position);
          closeDialog();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MINI_COLORS.panel },
  saving: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(255,255,255,0.45)" },
  savingCard: { width: 64, height: 64, alignItems: "center", justifyContent: "center", borderRadius: 32 },
});
