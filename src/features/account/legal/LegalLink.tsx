/*
 * Renders an underlined piece of text that hands its page key to `open` when pressed, leaving the
 * way of opening to the caller.
 */
import { StyleSheet, Text } from "react-native";
import type { LegalPage } from "./legalPages";

type Props = { page: LegalPage; open: (page: LegalPage) => unknown; children: string };

/** A link inside a line of text. */
export function LegalLink({ page, open, children }: Props) {
  return (
    <Text role="link" onPress={() => open(page)} style={styles.link}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { textDecorationLine: "underline" },
});
