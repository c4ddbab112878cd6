/*
 * Draws a numbered card that folds and unfolds on a press, and the bordered rows that go inside
 * it. The card keeps its own open flag, which sets the padding, the title's colour, the backing
 * panel and whether the children are mounted at all. One pressable fills the card beneath the
 * heading, and the heading lets touches through to it; rows are drawn later, so they lie above it
 * and keep their own presses.
 */
import { LinearGradient } from "expo-linear-gradient";
import { type PropsWithChildren, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import Animated, { css, cubicBezier } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { panelGradient, RIGHTWARDS, RISING, rimGradient } from "./look";

type Props = PropsWithChildren<{
  number: number;
  title: string | null;
  /** A small line over the title. */
  count?: string;
  /** Whether it starts open. */
  isOpen: boolean;
}>;

/** A numbered part of a program's outline, which opens to show its rows. */
export function FoldingCard({ number, title, count, isOpen, children }: Props) {
  // `isOpen` counts only on the first mount. A later change of the prop does not move a mounted
  // card; that takes a new `key`.
  const [open, setOpen] = useState(isOpen);
  // Closed to open goes from 20 to 30 above and below, and `motion.padding` eases that difference.
  // The children themselves appear and vanish at once.
  const padding = open ? 30 : 20;

  // The rim is a gradient behind the whole card. While closed, the panel covers all but its outer
  // 4 points, which leaves a thin frame; once open, the panel is gone and the rim's gradient shows
  // behind the rows.
  return (
    <LinearGradient colors={rimGradient} {...RISING} style={styles.rim}>
      {!open && <LinearGradient colors={panelGradient} {...RIGHTWARDS} style={styles.panel} />}
      <Animated.View style={[styles.content, motion.padding, { paddingTop: padding, paddingBottom: padding }]}>
        {/* Lies beneath the texts, and takes every press but those on the rows. */}
        <Pressable
          role="button"
          aria-label={title ?? `Módulo ${number}`}
          aria-expanded={open}
          onPress={() => setOpen(!open)}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.heading}>
          <View style={styles.circle}>
            <Text style={textStyles.strong}>{number}</Text>
          </View>
          <View style={styles.texts}>
            {count ? <Text style={styles.count}>{count}</Text> : null}
            <Text style={[styles.title, !open && styles.closedTitle]}>{title}</Text>
          </View>
        </View>
        {open && children}
      </Animated.View>
    </LinearGradient>
  );
}

/** `children` stand at the right of the title. */
export function OutlineRow({ title, children }: PropsWithChildren<{ title: string | null }>) {
  // The title takes all the spare width, so a long one wraps instead of pushing the children out
  // of the row.
  return (
    <View style={styles.row}>
      <Text style={styles.rowTitle}>{title}</Text>
      {children}
    </View>
  );
}

/**
 * Only the properties named here are eased, so another one that depends on `open` would jump
 * unless it is added to the list.
 */
const motion = css.create({
  padding: {
    transitionProperty: ["paddingTop", "paddingBottom"],
    transitionDuration: 300,
    transitionTimingFunction: cubicBezier(0.25, 0.1, 0.25, 1),
  },
});

/**
 * The panel's radius of 16 is the rim's 20 less the inset of 4, which keeps the two curves
 * parallel: change them together. The heading's `pointerEvents` must stay "none", or a press on
 * the texts would not reach the pressable beneath.
 */
const styles = StyleSheet.create({
  rim: { width: "90%", alignSelf: "center", marginTop: 14, padding: 4, borderRadius: 20 },
  panel: { position: "absolute", inset: 4, borderRadius: 16 },
  content: { gap: 10, paddingHorizontal: 16 },
  heading: { flexDirection: "row", alignItems: "center", gap: 14, pointerEvents: "none" },
  circle: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: 20,
  },
  texts: { flex: 1, gap: 4 },
  count: { fontFamily: fonts.medium, fontSize: 11, color: "#dddddd", textTransform: "uppercase" },
  title: { ...textStyles.strong, fontSize: 16, textTransform: "uppercase" },
  closedTitle: { color: "#d3d3d3" },
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: 12,
    backgroundColor: "rgba(0,0,0,0.2)",
  },
  rowTitle: { ...textStyles.label, flex: 1, fontSize: 13, textTransform: "uppercase" },
});
