import type { PropsWithChildren, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useUser } from "@/session/UserContext";
import { Skeleton } from "@/ui/loading/Skeleton";
import { colors } from "@/ui/theme/colors";

export const AVATAR_SIZE = 120;

/** A row of the card: what stands under the avatar, and what stands beside that. */
export function ProfileRow({ left, children }: PropsWithChildren<{ left: ReactNode }>) {
  return (
    <View style={styles.row}>
      <View style={styles.left}>{left}</View>
      <View style={styles.right}>{children}</View>
    </View>
  );
}

/** Its texts, or as many grey `lines` while the profile loads. */
export function ProfileText({ lines, children }: PropsWithChildren<{ lines: number }>) {
  const { loadingUserData } = useUser();
  const placeholders = Array.from({ length: lines }, (_, line) => (
    <Skeleton key={line} height={15} color={colors.mist} />
  ));
  return <View style={styles.lines}>{loadingUserData ? placeholders : children}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 20 },
  left: { width: AVATAR_SIZE },
  right: { flex: 1 },
  lines: { gap: 6 },
});
