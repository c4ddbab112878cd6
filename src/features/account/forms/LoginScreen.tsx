/*
 * Lays out a scrolling black screen with the logo, an optional title and terms line, and the
 * caller's form below them.
 */
import logo from "@assets/images/logos/Logo2.png";
import { Image } from "expo-image";
import type { PropsWithChildren } from "react";
import { StyleSheet, Text, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { TermsLine } from "../legal/TermsLine";

type Props = PropsWithChildren<{
  /**
   * Without a title the line keeps its height but loses its heading role.
   */
  title?: string;
  /** Shows the terms line. */
  flag?: boolean;
  /** The action by which the user accepts the terms: "iniciar sesión". */
  disclosure?: string;
}>;

/** The frame of the account screens that hold a form. */
export function LoginScreen({ title, flag = false, disclosure = "", children }: Props) {
  // The insets pad the content and not the screen, so the background still reaches the edges: a
  // top inset of 44 gives 64.
  const { top, bottom } = useSafeAreaInsets();
  // With "handled", a button takes its first tap while the keyboard is open; by default that tap
  // would only close the keyboard.
  return (
    <KeyboardAwareScrollView
      bounces={false}
      bottomOffset={80}
      keyboardShouldPersistTaps="handled"
      style={styles.screen}
      contentContainerStyle={[styles.column, { paddingTop: top + 20, paddingBottom: bottom + 24 }]}
    >
      <View style={styles.header}>
        <LogoTitle />
        <Text role={title ? "heading" : undefined} style={[textStyles.body, styles.title]}>
          {title}
        </Text>
        {flag && <TermsLine action={disclosure} />}
      </View>
      <View style={styles.box}>{children}</View>
    </KeyboardAwareScrollView>
  );
}

function LogoTitle() {
  return <Image source={logo} contentFit="contain" style={styles.logo} />;
}

/**
 * `flexGrow` lets the column fill the screen under a short form and still outgrow it, and scroll,
 * under a long one.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  column: { flexGrow: 1, alignItems: "center", gap: 24 },
  header: { width: "80%", alignItems: "center", gap: 14 },
  logo: { width: 30, height: 30 },
  title: { minHeight: 21, lineHeight: 21, textAlign: "center" },
  box: { width: "80%" },
});
