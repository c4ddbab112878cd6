import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";
import Swipeable from "react-native-gesture-handler/ReanimatedSwipeable";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";

type Props = { label: string; onRemove: () => void; children: ReactNode };

/** A card that is removed by swiping it to the left. */
export function AppleStyleSwipeableRow({ label, onRemove, children }: Props) {
  const remove = () => {
    haptic("warning");
    onRemove();
  };
  return (
    <Swipeable
      friction={2}
      rightThreshold={80}
      onSwipeableOpen={remove}
      containerStyle={styles.frame}
      renderRightActions={() => (
        <Pressable role="button" aria-label={label} onPress={remove} style={styles.action}>
          <MaterialIcons name="delete-forever" size={30} color={colors.white} />
        </Pressable>
      )}
    >
      {children}
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: 16 },
  action: { flex: 1, alignItems: "flex-end", justifyContent: "center", paddingEnd: 20, backgroundColor: "#dd2c00" },
});
