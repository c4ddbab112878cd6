/*
 * Draws a centred icon, a title and an optional hint. It knows nothing of the list it stands in
 * for, so the caller decides when it appears.
 */
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "./Icon";
import { aiColors } from "./look";

/**
 * A missing hint is left out entirely, so the column's gap of 10 is not added for it.
 */
type Props = { icon: IconName; iconColor?: string; title: string; hint?: string };

/** Stands in for a list that has nothing in it. */
export function EmptyNotice({ icon, iconColor = aiColors.accentLine, title, hint }: Props) {
  return (
    <View style={styles.notice}>
      <Icon name={icon} size={52} color={iconColor} />
      <Text style={[textStyles.strong, styles.title]}>{title}</Text>
      {hint ? <Text style={[textStyles.body, styles.hint]}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: "center", gap: 10, paddingHorizontal: 28, paddingVertical: 48 },
  title: { fontSize: 17, textAlign: "center" },
  hint: { fontSize: 14, lineHeight: 20, textAlign: "center", color: colors.textMuted },
});
