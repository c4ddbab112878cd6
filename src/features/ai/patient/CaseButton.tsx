import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "../Icon";
import { aiCard, aiColors } from "../look";
import { patientStyles } from "./look";

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  secondary?: boolean;
  disabled?: boolean;
  /** Shown with a spinner in place of the label, while the button waits. */
  busyLabel?: string | false;
  style?: StyleProp<ViewStyle>;
};

export function CaseButton({ icon, label, onPress, secondary, disabled, busyLabel, style }: Props) {
  const ink = secondary ? aiColors.accent : colors.black;
  const isOff = Boolean(disabled || busyLabel);
  return (
    <Pressable
      role="button"
      disabled={isOff}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        secondary && aiCard,
        style,
        pressed && patientStyles.pressed,
        isOff && styles.off,
      ]}
    >
      {busyLabel ? (
        <ActivityIndicator aria-hidden size="small" color={ink} />
      ) : (
        <Icon name={icon} size={20} color={ink} />
      )}
      <Text style={[textStyles.strong, { color: ink }]}>{busyLabel || label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    ...patientStyles.row,
    justifyContent: "center",
    minHeight: 50,
    paddingHorizontal: 20,
    borderRadius: 18,
    backgroundColor: aiColors.accent,
  },
  off: { opacity: 0.4 },
});
