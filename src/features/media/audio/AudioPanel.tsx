/*
 * Mirrors the player in React state for the view and turns the view's presses into player
 * commands. Playing follows the player's event, while position and length are read again on each
 * tick.
 */
import { useEventListener } from "expo";
import type { VideoPlayer } from "expo-video";
import { useState } from "react";
import { isKnownDuration } from "../player/playbackRules";
import { playOrPause, seekTo, setRate, skip } from "../player/playerCommands";
import { useTick } from "../player/useTick";
import { type AudioDetails, AudioPlayerView } from "./AudioPlayerView";

/**
 * 0 stands for a length not yet known.
 */
const durationOf = (player: VideoPlayer) => (isKnownDuration(player.duration) ? player.duration : 0);

/** Joins the audio view to the player. It holds the position itself, so that a tick redraws nothing around it. */
export function AudioPanel({ player, ...details }: AudioDetails & { player: VideoPlayer }) {
  // Read at mount, so that a player already under way shows rightly before the first event or
  // tick.
  const [isPlaying, setIsPlaying] = useState(() => player.playing);
  const [currentTime, setCurrentTime] = useState(() => player.currentTime);
  const [duration, setDuration] = useState(() => durationOf(player));
  const [speed, setSpeed] = useState(() => player.playbackRate);

  useEventListener(player, "playingChange", (event) => setIsPlaying(event.isPlaying));
  useTick(() => {
    setCurrentTime(player.currentTime);
    setDuration(durationOf(player));
  });

  return (
    <AudioPlayerView
      {...details}
      isPlaying={isPlaying}
      currentTime={currentTime}
      duration={duration}
      speed={speed}
      onPlayPause={() => playOrPause(player)}
      onSeekBackward={() => skip(player, "backward")}
      onSeekForward={() => skip(player, "forward")}
      onSeekTo={(seconds) => seekTo(player, seconds)}
      onSpeedChange={(rate) => {
        setRate(player, rate);
        // No player event reports the speed here, so without this line the button would keep
        // showing the old one.
        setSpeed(rate);
      }}
    />
  );
}
