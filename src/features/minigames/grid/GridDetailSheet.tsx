/*
 * Shows the title and text of one item in a panel that slides up from the bottom over a dimmed
 * page. GridDetailSheet supplies the modal, the backdrop and the panel, and SheetBody fills it
 * with a header, the scrolling text and a button. Neither holds the open state: backdrop, close
 * icon, button and the system's request to close all call onClose, and the panel goes once the
 * parent passes visible as false.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";
import { Modal } from "@/platform/Modal";
import { Markdown } from "@/ui/markdown/Markdown";
import { ScalePressable } from "@/ui/press/ScalePressable";
import type { GridItem } from "./grid";

/**
 * What both components need; visible concerns the modal alone and is added there.
 */
type Props = { item: GridItem; onClose: () => void };

export function GridDetailSheet({ visible, item, onClose }: Props & { visible: boolean }) {
  // The Pressable fills the backdrop but comes before the card as its sibling, so the card lies on
  // top and a tap on it doesn't close the sheet. It is kept out of the accessibility tree and the
  // tab order, where the button labelled "Cerrar" does the same job. onRequestClose answers the
  // Android back button, which would otherwise have no effect on the modal.
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="slide"
      onRequestClose={() => onClose()}
    >
      <View style={styles.backdrop}>
        <Pressable accessible={false} tabIndex={-1} onPress={() => onClose()} style={StyleSheet.absoluteFill} />
        <View style={styles.card}>
          <View style={styles.handle} />
          <SheetBody item={item} onClose={onClose} />
        </View>
      </View>
    </Modal>
  );
}

function SheetBody({ item, onClose }: Props) {
  // The inset keeps the button clear of the system's bar at the bottom edge: an inset of 34 gives
  // a margin of 50, and without one 16 remain.
  const { bottom } = useSafeAreaInsets();
  // When the card reaches its maximum height, the scroll view is the part that shrinks, so header
  // and button stay in view. The title is cut after 4 lines, which keeps a long one from taking
  // the room of the text.
  return (
    <>
      <View style={styles.header}>
        <View style={styles.headerRow}>
          <View style={styles.pill}>
            <View style={styles.dot} />
            <Text style={styles.pillText}>DETALLE</Text>
          </View>
          <Pressable role="button" aria-label="Cerrar" hitSlop={10} onPress={() => onClose()}>
            <Ionicons name="close-circle" size={28} color="#C4C9D4" />
          </Pressable>
        </View>
        <Text role="heading" numberOfLines={4} style={styles.title}>
          {item.title}
        </Text>
      </View>
      <ScrollView contentContainerStyle={styles.detail}>
        <Markdown text={item.detail} styles={markdown} />
      </ScrollView>
      <ScalePressable
        pressedScale={0.97}
        onPress={() => onClose()}
        style={[styles.button, { marginBottom: bottom + 16 }]}
      >
        <Text style={styles.buttonText}>Entendido</Text>
      </ScalePressable>
    </>
  );
}

/**
 * Headings inside the text are set at 21 and 19, below the 24 of the sheet's own title, so the
 * title stays the largest.
 */
const markdown = StyleSheet.create({
  body: { fontSize: 16, lineHeight: 24, color: "#374151" },
  heading1: { fontSize: 21 },
  heading2: { fontSize: 19 },
  link: { color: MINI_COLORS.blue },
  quote: { borderLeftColor: MINI_COLORS.blue, backgroundColor: "#F8FAFC" },
});

/**
 * The card grows with its content up to 72% of the height, which is 576 on a screen 800 high, and
 * from there on the text scrolls. flex-end holds it to the bottom edge, so just its top corners
 * are rounded.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: "flex-end", backgroundColor: "rgba(0,0,0,0.45)" },
  card: { maxHeight: "72%", borderTopLeftRadius: 28, borderTopRightRadius: 28, backgroundColor: MINI_COLORS.panel },
  handle: { width: 40, height: 5, alignSelf: "center", marginTop: 10, borderRadius: 3, backgroundColor: "#D1D5DB" },
  header: {
    gap: 10,
    paddingHorizontal: 22,
    paddingVertical: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: MINI_COLORS.line,
  },
  headerRow: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 12,
    backgroundColor: STATE_LOOKS.selected.backgroundColor,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: MINI_COLORS.blue },
  pillText: { fontSize: 11, fontWeight: "800", letterSpacing: 1, color: MINI_COLORS.blue },
  title: { fontSize: 24, lineHeight: 30, fontWeight: "900", color: MINI_COLORS.ink },
  detail: { paddingHorizontal: 22, paddingVertical: 18 },
  button: {
    minHeight: 52,
    justifyContent: "center",
    marginTop: 6,
    marginHorizontal: 22,
    borderRadius: 16,
    backgroundColor: MINI_COLORS.blue,
  },
  buttonText: { fontSize: 16, fontWeight: "800", textAlign: "center", color: "#FFFFFF" },
});
