/*
 * Gives the application screens their common frame and centred texts. `Page` scrolls a single
 * column with even gaps, so its direct children, fragments included, need no margins of their own,
 * and `Heading` and `Paragraph` supply the text styles.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, Text, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { diplomaColors } from "../look";

/** The frame of the screens of an application: one scrolling column that keeps the focused field in sight. */
export function Page({ children, background = colors.black }: PropsWithChildren<{ background?: string }>) {
  const { bottom } = useSafeAreaInsets();
  // With "handled", a tap on a button while the keyboard is up reaches the button at once instead
  // of only closing the keyboard. The bottom offset leaves room between the focused field and the
  // keyboard.
  return (
    <KeyboardAwareScrollView
      bottomOffset={100}
      keyboardShouldPersistTaps="handled"
      style={[styles.page, { backgroundColor: background }]}
      contentContainerStyle={{ paddingBottom: bottom + 32 }}
    >
      <View style={styles.column}>{children}</View>
    </KeyboardAwareScrollView>
  );
}

/**
 * `small` changes only the text style; the role stays a heading for screen readers either way.
 */
export function Heading({ children, small }: { children: string; small?: boolean }) {
  return (
    <Text role="heading" style={[small ? textStyles.heading : textStyles.title, styles.centred]}>
      {children}
    </Text>
  );
}

export function Paragraph({ children }: { children: string }) {
  return <Text style={[styles.paragraph, styles.centred]}>{children}</Text>;
}

/**
 * The column fills a phone's width but stops at 520 and stays centred on wider screens.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { width: "100%", maxWidth: 520, alignSelf: "center", gap: 18, paddingTop: 28, paddingHorizontal: 20 },
  centred: { textAlign: "center" },
  paragraph: { ...textStyles.body, lineHeight: 22, color: diplomaColors.dimText },
});
