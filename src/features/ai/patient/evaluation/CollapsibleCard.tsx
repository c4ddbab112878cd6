/*
 * A titled card whose body is shown or hidden by pressing its title row. The open state belongs to
 * the card, so neighbouring cards open and close independently.
 */
import { type PropsWithChildren, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "../../Icon";
import { aiCard, aiColors } from "../../look";
import { patientStyles } from "../look";

type Props = PropsWithChildren<{ icon: IconName; iconColor: string; title: string; startOpen?: boolean }>;

export function CollapsibleCard({ icon, iconColor, title, startOpen = true, children }: Props) {
  // startOpen is read on the first render only; changing it later doesn't move the card. Closing
  // unmounts the children, so any state they hold is lost, and a card that starts closed doesn't
  // mount them until it is opened.
  const [isOpen, setIsOpen] = useState(startOpen);
  return (
    <View style={aiCard}>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.titleRow}>
        <Icon name={icon} size={19} color={iconColor} />
        <Text style={[textStyles.strong, patientStyles.fill]}>{title}</Text>
        <Icon name={isOpen ? "chevron-up" : "chevron-down"} size={20} color={aiColors.textFaint} />
      </Pressable>
      {isOpen && <View style={styles.content}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  titleRow: { ...patientStyles.row, padding: 14 },
  content: { gap: 8, paddingHorizontal: 14, paddingBottom: 14 },
});
