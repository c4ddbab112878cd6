/*
 * Frames one block of an answer's card with a line above, an icon, a title and an optional count,
 * and puts the given children below. It also holds the card's padding, so that the card and the
 * blocks inside it work from one number.
 */
import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "../../Icon";
import { aiColors } from "../../look";

/** The padding of an answer's card, which its sideways lists reach through to the edge. */
export const ANSWER_PADDING = 16;

/**
 * Leaving count out hides the badge, while a count of 0 is still shown, because the check is
 * against undefined.
 */
type Props = { icon: IconName; title: string; count?: number; children: ReactNode };

/** One of the blocks under an answer's text. */
export function AnswerSection({ icon, title, count, children }: Props) {
  return (
    <View style={styles.section}>
      <View style={styles.titleRow}>
        <Icon name={icon} size={15} />
        <Text role="heading" style={[textStyles.strong, styles.title]}>
          {title}
        </Text>
        {count !== undefined && <Text style={styles.count}>{count}</Text>}
      </View>
      {children}
    </View>
  );
}

/**
 * The count is a Text with its own background, and iOS rounds that only when the overflow is
 * hidden.
 */
const styles = StyleSheet.create({
  section: { gap: 10, paddingTop: 14, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.hairline },
  titleRow: { flexDirection: "row", alignItems: "center", gap: 6 },
  title: { fontSize: 13 },
  count: {
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 9,
    overflow: "hidden",
    fontFamily: fonts.bold,
    fontSize: 11,
    color: aiColors.accent,
    backgroundColor: aiColors.accentTint,
  },
});
