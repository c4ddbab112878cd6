/*
 * Pins a round close button to the corner of its container, with useCloseViewer supplying what a
 * press does.
 */
import { StyleSheet } from "react-native";
import { RoundButton } from "../../RoundButton";
import { useCloseViewer } from "../../useCloseViewer";

/** In the top corner of a player's sheet. */
export function PlayerCloseButton() {
  // A hook, so it runs during render, not inside the press handler.
  const closeViewer = useCloseViewer();
  return <RoundButton icon="close" label="Cerrar" size={32} onPress={closeViewer} style={styles.corner} />;
}

const styles = StyleSheet.create({
  corner: { position: "absolute", top: 20, right: 16 },
});
