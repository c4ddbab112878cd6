/*
 * Turns the shared wish to play into commands for the player, and draws the touch layer, the
 * controls and the resume question over the picture. `isPlaying` in `playerState` says what is
 * wanted, and an effect plays or pauses the player to match. If playback doesn't start, the wish
 * is taken back and the controls come up. The first progress above zero decides whether to ask
 * about resuming. Without the optional callbacks, play and skip act on the player directly.
 */
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { LinearGradient } from "expo-linear-gradient";
import type { VideoPlayer } from "expo-video";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { pauseVideo, playVideo } from "@/platform/playVideo";
import { HorizontalCustomModal, SHEET_INK } from "./PlayerPrompt";
import { offersRestart, type SkipDirection } from "./playbackRules";
import { isAtEnd, playOrPause, seekTo, skip } from "./playerCommands";
import { TransportControls } from "./TransportControls";
import { useSystemPause } from "./useSystemPause";

export type InteractiveProps = {
  playerState?: { isPlaying: boolean; progress: number };
  togglePlay?: (playing?: boolean) => void;
  handleForwardAndBackward?: (direction: SkipDirection) => void;
  /** Lets the questions be answered again. */
  newUserQuiz?: () => void;
  /** Hears when the resume question comes and goes. */
  onResumeQuestion?: (shown: boolean) => void;
  showMediaControls?: boolean;
  setShowMediaControls?: (shown: boolean) => void;
  /** A side panel is open; `toCenter` closes it. */
  containerOpen?: boolean;
  toCenter?: () => void;
  /** A question is open. */
  bottomRightSidebar?: boolean;
};

type Props = InteractiveProps & { player: VideoPlayer; loading: boolean };

/** What lies over the picture of an interactive video: the touch layer, the controls and the resume question. */
export function InteractiveLayer({
  player,
  loading,
  playerState,
  togglePlay,
  handleForwardAndBackward,
  newUserQuiz,
  onResumeQuestion,
  showMediaControls = false,
  setShowMediaControls,
  containerOpen,
  toCenter,
  bottomRightSidebar,
}: Props) {
  const { isPlaying = false, progress = 0 } = playerState ?? {};

  // Takes back the wish to play and shows the controls, so that a touch can start the video. With
  // a side panel open the controls stay away.
  const offerToPlay = () => {
    togglePlay?.(false);
    if (!containerOpen) setShowMediaControls?.(true);
  };
  useSystemPause(player, isPlaying && !loading, offerToPlay);
  // The effect below can call the latest version without depending on it. `offerToPlay` is new at
  // each render, so as a dependency it would restart the effect each time.
  const askForTouch = useEffectEvent(offerToPlay);
  useEffect(() => {
    if (loading) return;
    if (!isPlaying) return pauseVideo(player);
    // Turns false once the player, the wish or the loading state changes, so a late answer from an
    // earlier attempt can't pause the video.
    let wanted = true;
    void playVideo(player).then((started) => wanted && !started && askForTouch());
    return () => {
      wanted = false;
    };
  }, [player, isPlaying, loading]);

  // A ref, because marking the question as handled needs no redraw.
  const resumeHandled = useRef(false);
  const [asksToResume, setAsksToResume] = useState(false);
  // When a restart is offered, the video pauses and the controls hide behind the question.
  // Otherwise it plays, unless a quiz question is open.
  const handleResume = useEffectEvent(() => {
    if (offersRestart(progress)) {
      setAsksToResume(true);
      onResumeQuestion?.(true);
      setShowMediaControls?.(false);
      togglePlay?.(false);
    } else if (!bottomRightSidebar) togglePlay?.(true);
  });
  useEffect(() => {
    if (resumeHandled.current || progress === 0) return;
    resumeHandled.current = true;
    handleResume();
  }, [progress]);

  // Closing the dialog counts as "Continuar". An open quiz question keeps the video paused.
  const goOn = () => {
    setAsksToResume(false);
    onResumeQuestion?.(false);
    if (!bottomRightSidebar) togglePlay?.(true);
  };
  // Seeks first, so that playback goes on from the start.
  const restart = () => {
    seekTo(player, 0);
    goOn();
    newUserQuiz?.();
  };

  const tap = () => {
    // An open question takes precedence over the tap, then an open panel, which closes; only then
    // do the controls toggle.
    if (bottomRightSidebar) return;
    if (containerOpen) toCenter?.();
    else setShowMediaControls?.(!showMediaControls);
  };
  const pressPlay = () => {
    // A phone's player stays at the end rather than start again.
    if (!isPlaying && isAtEnd(player)) seekTo(player, 0);
    if (togglePlay) togglePlay();
    else playOrPause(player);
    setShowMediaControls?.(false);
  };
  const pressSkip = handleForwardAndBackward ?? ((direction: SkipDirection) => skip(player, direction));

  const tapLabel = containerOpen ? "Volver al video" : showMediaControls ? "Ocultar controles" : "Mostrar controles";
  return (
    <>
      {showMediaControls && <LinearGradient colors={DIMMING} style={StyleSheet.absoluteFill} />}
      <Pressable
        role="button"
        aria-hidden={asksToResume}
        aria-label={tapLabel}
        onPress={tap}
        style={StyleSheet.absoluteFill}
      />
      {showMediaControls && (
        <TransportControls
          large
          isPlaying={isPlaying}
          onPlayPause={pressPlay}
          onSeekBackward={() => pressSkip("backward")}
          onSeekForward={() => pressSkip("forward")}
          style={StyleSheet.absoluteFill}
        />
      )}
      {asksToResume && (
        <HorizontalCustomModal
          title="Video en progreso"
          description="Presiona Reiniciar para empezar de nuevo, te perimitirá volver a responder las preguntas."
          buttonText1="Reiniciar"
          button1Icon={<MaterialIcons name="replay" size={18} color={SHEET_INK} />}
          onButton1Press={restart}
          buttonText2="Continuar"
          button2Icon={<MaterialIcons name="play-arrow" size={18} color={SHEET_INK} />}
          onButton2Press={goOn}
          onClose={goOn}
        />
      )}
    </>
  );
}

/**
 * Darkens from top to bottom. It is read only while rendering, by which time the module has
 * loaded, so it can stand below the component.
 */
const DIMMING = ["rgba(0,0,0,0.3)", "rgba(0,0,0,0.5)", "rgba(0,0,0,0.65)"] as const;
