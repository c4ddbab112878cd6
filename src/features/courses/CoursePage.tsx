/*
 * Wraps a course screen's content in a scroll view that keeps the focused input above the
 * keyboard.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** The scrolling part of a course screen. */
export function CoursePage({ children }: PropsWithChildren) {
  // The bottom padding grows with the device's inset: 34 gives 66 points, none gives 32.
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      bottomOffset={100}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 32 }]}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ content: { gap: 8, padding: 16 } });
