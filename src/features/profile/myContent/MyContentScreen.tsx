/*
 * Shows the user's courses with the notes beneath them in one scroll, once the user data has
 * loaded. The list is keyed by email, so a change of account remounts both sections with fresh
 * component state. The dark status bar is mounted only while the screen has focus.
 */
import { useIsFocused } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { StyleSheet, View } from "react-native";
import { useUser } from "@/session/UserContext";
import { LoadingView } from "@/ui/loading/LoadingView";
import { colors } from "@/ui/theme/colors";
import { MyCourses } from "./MyCourses";
import { NoteView } from "./NoteView";

export function MyContentScreen() {
  const { email, loadingUserData } = useUser();
  const focused = useIsFocused();
  return (
    <View style={styles.screen}>
      {focused && <StatusBar style="dark" />}
      {loadingUserData ? <LoadingView size="large" /> : <MyCourses key={email} below={<NoteView />} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
});
