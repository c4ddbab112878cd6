import { useEvent, useEventListener } from "expo";
import type { VideoPlayer } from "expo-video";
import { use, useEffect, useEffectEvent, useState } from "react";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameInFrontContext } from "@/features/interactive-kit/GameInFrontContext";
import { isAtEnd as isPlayerAtEnd, seekTo, startPlaying } from "@/features/media/player/playerCommands";
import { useTick } from "@/features/media/player/useTick";
import { useAudioMode } from "@/platform/audioMode";
import { pauseVideo, playVideo, reloadVideo } from "@/platform/playVideo";
import { tryPlayer } from "@/platform/tryPlayer";
import { useVideo } from "@/platform/useVideo";
import { isAtEnd, UNSEEN, viewingAt } from "./videoChapter";

/** Null while the length is unknown. */
function readPosition(player: VideoPlayer): { progress: number; duration: number } | null {
  const { currentTime, duration } = player;
  if (!(duration > 0)) return null;
  // A player comes to rest just short of the end.
  const rests = !player.playing && isPlayerAtEnd(player);
  return { progress: rests ? 1 : (currentTime || 0) / duration, duration };
}

/** Plays a chapter's video, and keeps the game's player told how much of it has been seen. */
export function useChapterVideo(address: string, autoPlay: boolean, report: MiniGameProps["setChapterCustomData"]) {
  const player = useVideo(address, (created) => {
    created.allowsExternalPlayback = false;
  });
  const { isPlaying } = useEvent(player, "playingChange", { isPlaying: player.playing });
  const { status } = useEvent(player, "statusChange", { status: player.status });
  const [viewing, setViewing] = useState(UNSEEN);

  const reach = (progress: number, duration: number) => {
    setViewing((before) => viewingAt(before, progress, duration));
    report({ progress: Math.round(progress * 100) });
  };

  useTick(() => {
    const position = tryPlayer(() => readPosition(player));
    if (position) reach(position.progress, position.duration);
  });
  useEventListener(player, "playToEnd", () => reach(1, viewing.duration));

  useAudioMode("sound");
  const inFront = use(GameInFrontContext);
  const start = useEffectEvent(() => {
    if (autoPlay && inFront) void playVideo(player);
  });
  useEffect(() => start(), [player]);
  useEffect(() => {
    if (!inFront) pauseVideo(player);
  }, [inFront, player]);

  return {
    ...viewing,
    player,
    status,
    isPlaying,
    play() {
      startPlaying(player);
      if (isAtEnd(viewing.progress)) reach(0, viewing.duration);
    },
    pause: () => pauseVideo(player),
    /** For a player that has given up on its stream. It goes on from where it stopped. */
    reload: () => tryPlayer(() => reloadVideo(player, address)),
    seek(seconds: number) {
      seekTo(player, seconds);
      reach(seconds / viewing.duration, viewing.duration);
    },
  };
}
