/*
 * Shows a line of text followed by a pressable call to action that opens the link's address
 * outside the app, or nothing when the link is incomplete.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { openExternalLink } from "@/platform/links";
import { GradientText } from "./GradientText";
import { textStyles } from "./theme/text";

type Props = {
  link: { text?: string | null; url?: string | null } | null | undefined;
  centered?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A sponsor's line, which ends in a link to its site. */
export function EnterpriseLink({ link, centered, style }: Props) {
  // A missing link, a null field and an empty string all end here, so no text appears without its
  // link, nor a link without its text.
  if (!link?.text || !link.url) return null;
  // The gradient text cannot be nested in the sentence, so both stand in a wrapping row.
  return (
    <View style={[styles.line, centered && styles.centered, style]}>
      <Text style={[textStyles.body, styles.text, centered && styles.centered]}>{link.text} </Text>
      <Pressable role="link" aria-label="click aquí." hitSlop={10} onPress={() => openExternalLink(link.url)}>
        <GradientText text="click aquí." style={textStyles.strong} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", marginVertical: 10 },
  centered: { justifyContent: "center", textAlign: "center" },
  text: { flexShrink: 1 },
});
