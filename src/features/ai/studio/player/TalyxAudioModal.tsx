/*
 * Shows a player for a single local file and starts it by itself. A missing uri, or one that
 * `fileExists` denies, becomes an empty source list, so the player still appears but reads 0/0.
 */
import { StyleSheet, View } from "react-native";
import { fileExists } from "@/platform/files/fileSystem";
import { PlayerCloseButton } from "./PlayerCloseButton";
import { TalyxAudioPlayer } from "./TalyxAudioPlayer";

type Props = { uri?: string; title?: string; subtitle?: string };

/** Plays one file of this device. An address elsewhere is not fetched. */
export function TalyxAudioModal({ uri, title = "Audio OzmiIA", subtitle = "Texto a voz" }: Props) {
  return (
    <View style={styles.sheet}>
      <TalyxAudioPlayer sources={uri && fileExists(uri) ? [uri] : []} title={title} subtitle={subtitle} autoPlay />
      <PlayerCloseButton />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
});
