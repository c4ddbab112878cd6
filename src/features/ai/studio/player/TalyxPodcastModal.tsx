/*
 * Lays out a podcast's page: heading, joined player, chapter pills and transcript. The podcast is
 * looked up by id in the studio state and its segments become the player's sources. The player
 * reports length, offsets and active segment back through `setStatus`, which redraws the parts
 * around it. Chapter pills seek the other way, through a ref that the player fills.
 */
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { formatDuration } from "../../timeTexts";
import { useTalyxStudio } from "../state/TalyxStudioContext";
import { ChapterPills } from "./ChapterPills";
import { PlayerCloseButton } from "./PlayerCloseButton";
import { PlayerHeading } from "./PlayerHeading";
import { TalyxAudioPlayer } from "./TalyxAudioPlayer";
import { Transcript } from "./Transcript";
import type { ProgrammeStatus, Seek } from "./UnifiedPlayer";
import { DEFAULT_PODCAST_TITLE } from "./useUnifiedTimeline";

/**
 * A length of 0 makes the subtitle show a loading or no-audio text until the player reports a real
 * one.
 */
const NOT_STARTED: ProgrammeStatus = { totalDuration: 0, segmentOffsets: [], activeIndex: 0 };

export function TalyxPodcastModal({ id }: { id: string | undefined }) {
  // With an unknown id the page still renders, with the default title, no segments and no
  // transcript.
  const podcast = useTalyxStudio().podcasts.find((candidate) => candidate.id === id);
  const { bottom } = useSafeAreaInsets();
  const [{ totalDuration, segmentOffsets, activeIndex }, setStatus] = useState(NOT_STARTED);
  // Null while no player is mounted, hence the optional call in the pills' `onSeek`.
  const seek = useRef<Seek>(null);

  const segments = podcast?.segments ?? [];
  const title = podcast?.title || DEFAULT_PODCAST_TITLE;
  // A segment with only an `audioS3Key` gives the player an empty source, yet it counts here, so
  // the subtitle says that audio is loading rather than unavailable.
  const expectsAudio = segments.some(({ audioUri, audioS3Key }) => audioUri || audioS3Key);
  const withoutLength = expectsAudio ? "Cargando..." : "Sin audio disponible";

  return (
    <ScrollView
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}
    >
      <View style={styles.player}>
        <PlayerHeading
          icon="podcast"
          title={title}
          subtitle={totalDuration > 0 ? formatDuration(totalDuration) : withoutLength}
        />
        <TalyxAudioPlayer
          unified
          embedded
          autoPlay
          podcastId={podcast?.id}
          sources={segments.map(({ audioUri }) => audioUri ?? "")}
          title={title}
          seekRef={seek}
          onStatusChange={setStatus}
        />
      </View>
      {segments.length > 1 && (
        <ChapterPills
          segments={segments}
          offsets={segmentOffsets}
          activeIndex={activeIndex}
          onSeek={(seconds) => seek.current?.(seconds)}
        />
      )}
      {podcast && <Transcript podcast={podcast} activeIndex={activeIndex} />}
      <PlayerCloseButton />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 18, paddingTop: 32 },
  player: { gap: 12, paddingHorizontal: 20 },
});
