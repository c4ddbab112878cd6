/*
 * Shows a podcast as a row: a wave drawn from its id, its title with length and age, and a round
 * play mark. Whether it has audio decides the look and the behaviour together, because one flag
 * sets the icon, the dimming and whether StudioCard opens it. The play mark is no button of its
 * own, and the whole card takes the press.
 */
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiColors } from "../../look";
import type { PodcastRecord } from "../../storage/studioRecords";
import { eyebrow, glowAt } from "../studioLook";
import { buildWaveHeights, isPlayable, PODCAST_DURATION_LABELS } from "./cardRules";
import { type CardProps, StudioCard, useRelativeDate } from "./StudioCard";

const LIT_BARS = 3;

export function PodcastCard(props: CardProps<PodcastRecord>) {
  const { item } = props;
  const date = useRelativeDate(item.createdAt);
  // A file for the whole episode, the hasAudio flag or a single segment with audio is enough.
  // Without any of them the card is dimmed, but can still be deleted.
  const canPlay = isPlayable(item);
  const title = item.title || "Episodio sin título";
  // An unknown duration or an empty date is left out along with its separator. A medium episode
  // from yesterday reads "12 min  ·  Ayer".
  const meta = [PODCAST_DURATION_LABELS.get(item.duration), date].filter(Boolean).join("  ·  ");
  return (
    <StudioCard
      {...props}
      label={title}
      deleteTitle="Eliminar podcast"
      canOpen={canPlay}
      style={[styles.card, !canPlay && styles.pending]}
    >
      <WaveTile id={item.id} />
      <View style={styles.texts}>
        <Text style={eyebrow}>PODCAST</Text>
        <Text numberOfLines={2} style={textStyles.strong}>
          {title}
        </Text>
        {meta !== "" && (
          <Text numberOfLines={1} style={textStyles.caption}>
            {meta}
          </Text>
        )}
      </View>
      <View style={[styles.button, canPlay && styles.playable]}>
        <Icon
          name={canPlay ? "play" : "progress-clock"}
          size={22}
          color={canPlay ? colors.black : aiColors.textFaint}
        />
      </View>
    </StudioCard>
  );
}

/**
 * Each fraction becomes a percentage of the tile's inner height of 52, so 0.5 makes a bar 26 high.
 * The bars never change order, so the index serves as key.
 */
function WaveTile({ id }: { id: string }) {
  return (
    <View style={styles.tile}>
      {buildWaveHeights(id).map((height, index) => (
        <View key={index} style={[styles.bar, index < LIT_BARS && styles.litBar, { height: `${height * 100}%` }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 14, padding: 12 },
  pending: { opacity: 0.55 },
  tile: {
    width: 72,
    height: 72,
    flexDirection: "row",
    alignItems: "center",
    gap: 1.5,
    paddingHorizontal: 6,
    paddingVertical: 10,
    borderRadius: 14,
    backgroundColor: glowAt(0.07),
  },
  bar: { flex: 1, borderRadius: 1, backgroundColor: glowAt(0.32) },
  litBar: { backgroundColor: aiColors.glow },
  texts: { flex: 1, gap: 4 },
  button: { width: 40, height: 40, alignItems: "center", justifyContent: "center", borderRadius: 20 },
  playable: { backgroundColor: aiColors.glow },
});
