/*
 * Builds the full-screen dark pages that stand in for a game: one with a spinner, one with a
 * notice and an optional action. Both wrap their content in the same page, which centres it, adds
 * the exit button and calls the hardware back hook. A new state built on that page gets the way
 * out without further work.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { useHardwareBack } from "@/navigation/useHardwareBack";
import { colors } from "@/ui/theme/colors";
import { useExitExperience } from "./gameRoutes";

/**
 * The caller's style comes last in the list, so it can place the button or override its look, even
 * while it is pressed. The hit slop widens the 38-point height to a touch area of 58.
 */
export function ExitButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const exitExperience = useExitExperience();
  return (
    <Pressable
      role="button"
      hitSlop={10}
      onPress={exitExperience}
      style={({ pressed }) => [styles.exit, pressed && styles.pressed, style]}
    >
      <Text style={styles.exitLabel}>Salir</Text>
    </Pressable>
  );
}

/** These screens have no header, back gesture or back button, so each of their states carries the way out. */
function DarkPage({ children }: { children: ReactNode }) {
  // The button is positioned absolutely, so the page's padding does not keep it clear of the
  // status bar. The inset does: with an inset of 47, the button sits at 59.
  const { top } = useSafeAreaInsets();
  useHardwareBack();
  return (
    <View style={styles.page}>
      <ExitButton style={[styles.corner, { top: top + 12 }]} />
      {children}
    </View>
  );
}

/**
 * It offers no action besides leaving, so a wait that never ends can still be left.
 */
export function WaitingPage({ label }: { label: string }) {
  return (
    <DarkPage>
      <ActivityIndicator size="large" color={colors.white} />
      <Text style={styles.text}>{label}</Text>
    </DarkPage>
  );
}

/**
 * Without an action, the exit is the only button on the page.
 */
type Props = { title: string; text: string; action?: { label: string; onPress: () => void } };

export function NoticePage({ title, text, action }: Props) {
  // The action's label and handler are spread first, so the tone and style set here win over
  // anything else the object carries.
  return (
    <DarkPage>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      {action && <PrimaryButton {...action} tone="green" style={styles.action} />}
    </DarkPage>
  );
}

/**
 * The corner style takes the exit out of the column, so the centred content does not shift to make
 * room for it.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 14,
    padding: 32,
    backgroundColor: MINI_COLORS.ink,
  },
  corner: { position: "absolute", left: 18 },
  exit: {
    height: 38,
    justifyContent: "center",
    paddingHorizontal: 18,
    borderRadius: 19,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.2)",
    backgroundColor: colors.hairline,
  },
  pressed: { opacity: 0.6 },
  exitLabel: { fontSize: 14, fontWeight: "800", color: colors.white },
  title: { fontSize: 26, fontWeight: "900", textAlign: "center", color: colors.white },
  text: { fontSize: 16, lineHeight: 23, textAlign: "center", color: "rgba(255,255,255,0.72)" },
  action: { minWidth: 200, marginTop: 10 },
});
