/*
 * Provides the frame of the selected module and the placeholder shown while there is none to draw.
 * The frame puts a gradient bar, the title and a continue button above whatever children it is
 * given, and passes the button's press to the parent. The placeholder uses the same block style,
 * so the spacing above and between the parts stays the same when the real content replaces it.
 */
import { LinearGradient } from "expo-linear-gradient";
import type { PropsWithChildren } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { Skeleton } from "@/ui/loading/Skeleton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { progressGradient, RIGHTWARDS } from "../look";

/**
 * The title may be null, in which case the heading is empty but the button still shows.
 */
type Props = PropsWithChildren<{ title: string | null; onContinueLearning: () => void }>;

/** The selected module's heading, over its content. */
export function ModuleBlock({ title, onContinueLearning, children }: Props) {
  return (
    <View style={styles.block}>
      <LinearGradient colors={progressGradient} {...RIGHTWARDS} style={styles.bar} />
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Pressable role="button" aria-label="Continuar" hitSlop={8} onPress={onContinueLearning} style={styles.button}>
          <Text style={styles.buttonText}>Continuar</Text>
          <Text style={styles.buttonText}>▶▶</Text>
        </Pressable>
      </View>
      {children}
    </View>
  );
}

/**
 * `accessible` makes the group one element, so a screen reader meets a single loading label and
 * not the separate pieces. With lectures, three rows are added, each a long and a short bar. The
 * four tiles are 48% wide, so they wrap into two rows of two.
 */
export function ModuleSkeleton({ withLectures }: { withLectures?: boolean }) {
  return (
    <View accessible role="progressbar" aria-label="Cargando el módulo" style={[styles.block, styles.skeleton]}>
      <Skeleton height={28} width="70%" />
      {withLectures &&
        [0, 1, 2].map((row) => (
          <View key={row} style={styles.pieces}>
            <Skeleton height={16} width="60%" />
            <Skeleton height={16} width="15%" />
          </View>
        ))}
      <View style={styles.pieces}>
        {[0, 1, 2, 3].map((tile) => (
          <Skeleton key={tile} height={120} width="48%" radius={12} />
        ))}
      </View>
    </View>
  );
}

/**
 * `pieces` serves both the bars and the tiles: `space-between` pushes a pair to the two edges, and
 * `rowGap` counts just where the tiles wrap. The skeleton adds side padding for all its parts,
 * while in the real block the header brings its own.
 */
const styles = StyleSheet.create({
  block: { gap: 16, marginTop: 28 },
  bar: { width: "70%", height: 3, marginLeft: 16, borderRadius: 2 },
  header: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12, paddingHorizontal: 16 },
  // With large text, the button goes below it.
  title: { ...textStyles.heading, flexGrow: 1, flexShrink: 1, flexBasis: 160 },
  button: {
    flexDirection: "row",
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    backgroundColor: colors.white,
  },
  buttonText: { ...textStyles.strong, fontSize: 11, color: colors.black, textTransform: "uppercase" },
  skeleton: { paddingHorizontal: 16 },
  pieces: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 12 },
});
