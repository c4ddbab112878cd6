/*
 * Wraps the playlist menu in a scrolling sheet under a titled header and passes its props on
 * unchanged; taps on buttons still register while the keyboard is open.
 */
import { ScrollView, StyleSheet } from "react-native";
import { SheetHeader } from "@/ui/SheetHeader";
import { colors } from "@/ui/theme/colors";
import { PlaylistMenu, type PlaylistMenuProps } from "./PlaylistMenu";

export function PlaylistMenuModal(item: PlaylistMenuProps) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.sheet}>
      <SheetHeader title="Agregar a playlist" closeColor="red" />
      <PlaylistMenu {...item} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ sheet: { flex: 1, backgroundColor: colors.surface } });
