/*
 * Shows a podcast's text, either as a list of segments that follows playback or, when there are no
 * segments, as one plain block. The list notes where each entry was laid out and scrolls to the
 * active one when `activeIndex` changes. Entries before the active one are dimmed and the active
 * one gets an accent border and white text.
 */
import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { aiColors, overline } from "../../look";
import type { PodcastRecord, PodcastSegment } from "../../storage/studioRecords";
import { eyebrow } from "../studioLook";

/**
 * Points of the previous entry left visible above the active one.
 */
const ABOVE_ACTIVE = 20;

export function Transcript({ podcast, activeIndex }: { podcast: PodcastRecord; activeIndex: number }) {
  const { segments } = podcast;
  // An empty transcript falls back to the script too, because `||` skips empty strings. Neither is
  // shown once there are segments.
  const wholeText = podcast.transcript || podcast.script;
  if (segments.length === 0 && !wholeText) return null;
  return (
    <View style={styles.section}>
      <Text role="heading" style={overline}>
        Transcripción
      </Text>
      {segments.length > 0 ? (
        <FollowingTranscript segments={segments} activeIndex={activeIndex} />
      ) : (
        <Text selectable style={[textStyles.body, styles.text]}>
          {wholeText}
        </Text>
      )}
    </View>
  );
}

function FollowingTranscript({ segments, activeIndex }: { segments: PodcastSegment[]; activeIndex: number }) {
  const list = useRef<ScrollView>(null);
  // Filled by each entry's `onLayout`, with tops measured inside the scrolled content. It is a ref
  // so that recording a position doesn't render the list again.
  const tops = useRef(new Map<number, number>());

  // Scrolls only when the active segment changes, so the user may read elsewhere in the meantime.
  // A top of 300 scrolls to 280, and a top of 0 stays at 0 instead of -20. An entry not laid out
  // yet is skipped.
  useEffect(() => {
    const top = tops.current.get(activeIndex);
    if (top !== undefined) list.current?.scrollTo({ y: Math.max(0, top - ABOVE_ACTIVE), animated: true });
  }, [activeIndex]);

  return (
    <ScrollView ref={list} role="list" nestedScrollEnabled style={styles.region} contentContainerStyle={styles.entries}>
      {segments.map(({ speaker, text }, index) => (
        <View
          key={index}
          role="listitem"
          aria-current={index === activeIndex}
          onLayout={({ nativeEvent }) => tops.current.set(index, nativeEvent.layout.y)}
          style={[styles.entry, index < activeIndex && styles.past, index === activeIndex && styles.active]}
        >
          {speaker !== "" && <Text style={eyebrow}>{speaker}</Text>}
          <Text selectable style={[textStyles.body, styles.text, index === activeIndex && styles.activeText]}>
            {text}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: 20 },
  region: { maxHeight: 460 },
  entries: { gap: 16 },
  entry: { gap: 4, paddingLeft: 12, borderLeftWidth: 3, borderLeftColor: "transparent" },
  past: { opacity: 0.45 },
  active: { borderLeftColor: aiColors.accent },
  text: { lineHeight: 22, color: "rgba(255,255,255,0.7)" },
  activeText: { color: colors.white },
});
