import { StyleSheet } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";

type Props = { text: string; onPress: () => void; loading?: boolean; isNormal?: boolean };

/** An outlined button for the dark course screens, in capitals unless `isNormal`. */
export function OzmiTransparentButton({ isNormal = false, ...button }: Props) {
  return (
    <OzmiButton
      {...button}
      color="transparent"
      letterColor={colors.white}
      border
      uppercase={!isNormal}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { borderColor: colors.textMuted } });
