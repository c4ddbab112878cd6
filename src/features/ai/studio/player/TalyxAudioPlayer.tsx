import { StyleSheet, View } from "react-native";
import { PlaylistPlayer, type PlaylistPlayerProps } from "./PlaylistPlayer";
import { UnifiedPlayer, type UnifiedPlayerProps } from "./UnifiedPlayer";

type Mode = ({ unified: true } & UnifiedPlayerProps) | ({ unified?: false } & PlaylistPlayerProps);

/** Plays local files as one joined programme or as separate tracks. Unless `embedded`, it fills its screen. */
export function TalyxAudioPlayer(props: Mode & { embedded?: boolean }) {
  return (
    <View style={!props.embedded && styles.screen}>
      {props.unified ? <UnifiedPlayer {...props} /> : <PlaylistPlayer {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "center", paddingHorizontal: 20, paddingBottom: 48 },
});
