import { StyleSheet, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { colors } from "@/ui/theme/colors";
import { SubtleWaves } from "@/ui/waves/WaveBand";
import { EmailFirstLogin } from "./EmailFirstLogin";

/** Between the focused field and the keyboard, so that the button under the field stays in sight. */
const KEYBOARD_CLEARANCE = 150;

export function LoginView() {
  return (
    <View style={styles.screen}>
      <SubtleWaves />
      {/* It follows the focus by itself, also when the form moves it from field to field. */}
      <KeyboardAwareScrollView
        bottomOffset={KEYBOARD_CLEARANCE}
        disableScrollOnKeyboardHide
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <EmailFirstLogin />
      </KeyboardAwareScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  content: { flexGrow: 1, justifyContent: "center", paddingTop: 12, paddingBottom: TAB_BAR_HEIGHT + 50 },
});
