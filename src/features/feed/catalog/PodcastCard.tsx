/*
 * Draws one podcast episode as a card that opens the episode's link when pressed. The picture
 * takes the height left above a fixed bar of 90, in which Fact shows the length and the release
 * date side by side. The card has flex 1 and no height of its own, so its parent must set one.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { PodcastEpisode } from "@/backend/podcasts/podcastEpisodes";
import { openExternalLink } from "@/platform/links";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { millisToMinutesAndSeconds } from "./cardTexts";

export function PodcastCard({ element }: { element: PodcastEpisode }) {
  // An empty image address becomes null, which leaves the card's background showing. recyclingKey
  // drops the former episode's picture when a list reuses the view.
  return (
    <Pressable
      role="link"
      aria-label={element.name}
      onPress={() => openExternalLink(element.href)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Image
        source={element.image || null}
        recyclingKey={element.id}
        cachePolicy="disk"
        transition={120}
        style={styles.picture}
      />
      <View style={styles.bar}>
        <Fact icon="time-outline" text={millisToMinutesAndSeconds(element.duration_ms)} />
        <Fact icon="calendar-outline" text={element.release_date} />
      </View>
    </Pressable>
  );
}

function Fact({ icon, text }: { icon: "time-outline" | "calendar-outline"; text: string }) {
  return (
    <View style={styles.fact}>
      <Ionicons name={icon} size={20} color={colors.white} />
      <Text style={[textStyles.label, styles.text]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, overflow: "hidden", borderRadius: 25, backgroundColor: colors.raised },
  pressed: { opacity: 0.6 },
  picture: { flex: 1 },
  bar: { height: 90, flexDirection: "row", alignItems: "center" },
  fact: { flex: 1, alignItems: "center", gap: 6 },
  text: { fontSize: 11 },
});
