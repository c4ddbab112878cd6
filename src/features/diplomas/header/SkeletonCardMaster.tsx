/*
 * Stacks grey placeholder bars in place of a program's page while there is nothing to show yet.
 */
import { StyleSheet, View } from "react-native";
import { Skeleton } from "@/ui/loading/Skeleton";

/** The rough shape of a program's page. */
export function SkeletonCardMaster() {
  return (
    <View style={styles.card}>
      <Skeleton height={200} radius={12} />
      <Skeleton height={36} radius={8} />
      <Skeleton height={24} width="85%" />
      <Skeleton height={24} width="55%" />
      <Skeleton height={10} width="60%" />
      <Skeleton height={10} width="75%" />
      <Skeleton height={10} width="90%" />
      <Skeleton height={40} width="40%" radius={20} style={styles.button} />
      <Skeleton height={220} radius={12} />
    </View>
  );
}

/**
 * The gap alone spaces the bars. The button's bar is 40% wide and needs `alignSelf` to sit in the
 * middle.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 20 },
  button: { alignSelf: "center", marginVertical: 8 },
});
