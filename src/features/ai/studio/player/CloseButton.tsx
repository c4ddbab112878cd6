import { StyleSheet } from "react-native";
import { closeViewer } from "../../closeViewer";
import { RoundButton } from "../../RoundButton";

/** In the top corner of a player's sheet. */
export function CloseButton() {
  return <RoundButton icon="close" label="Cerrar" size={32} onPress={closeViewer} style={styles.corner} />;
}

const styles = StyleSheet.create({
  corner: { position: "absolute", top: 20, right: 16 },
});
