/*
 * Shows a list of texts in a modal sheet where one or several can be checked. It holds no choice
 * of its own: the caller passes the chosen texts, receives each pressed one through onPick, and
 * decides when visible turns false. Row height is computed once per render and shared by the
 * layout and the rows, so the list can open near a chosen row without measuring those above it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { SafeAreaProvider, useSafeAreaInsets } from "react-native-safe-area-context";
import { Modal } from "@/platform/Modal";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

const BLUE = "#007AFF";
/** With text of the usual size. */
const ROW_HEIGHT = 52;
/** A list opens at its chosen row only when that one would be out of sight. */
const ROWS_IN_SIGHT = 10;
/**
 * Keeps some context above the chosen row: a choice at index 12 opens the list at row 9, while one
 * at index 9 opens it at the top.
 */
const ROWS_ABOVE_CHOICE = 3;

type ListProps = {
  title: string;
  /**
   * The texts double as list keys, so they must be unique.
   */
  items: readonly string[];
  chosen: readonly string[];
  multiple?: boolean;
  /**
   * Called for checked rows too, so the caller decides whether a second press drops the item.
   */
  onPick: (item: string) => void;
  onClose: () => void;
};

export function OptionSheet({ visible, ...list }: ListProps & { visible: boolean }) {
  return (
    <Modal
      visible={visible}
      aria-label={list.title}
      presentationStyle="pageSheet"
      animationType="slide"
      allowSwipeDismissal
      onRequestClose={list.onClose}
    >
      {/* The sheet's insets are not those of the screen below it. */}
      <SafeAreaProvider style={styles.sheet}>
        <OptionList {...list} />
      </SafeAreaProvider>
    </Modal>
  );
}

/**
 * Separate from OptionSheet because the insets hook reads the nearest provider above it, and that
 * has to be the one inside the modal.
 */
function OptionList({ title, items, chosen, multiple, onPick, onClose }: ListProps) {
  const insets = useSafeAreaInsets();
  // Rows grow with the system's text size but never shrink: a scale of 1.5 gives 78, and 0.8 still
  // gives 52. getItemLayout promises exactly this height, so a row drawn at another one would put
  // the opening position off.
  const rowHeight = ROW_HEIGHT * Math.max(1, useWindowDimensions().fontScale);
  // With several choices there is no single row to open at. The -1 then, or when nothing matches,
  // falls below ROWS_IN_SIGHT and opens the list at the top.
  const chosenAt = multiple ? -1 : items.findIndex((item) => chosen.includes(item));
  return (
    <>
      <View style={[styles.header, { paddingTop: insets.top || 16 }]}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Pressable role="button" aria-label="Listo" hitSlop={12} onPress={onClose}>
          <Text style={styles.done}>Listo</Text>
        </Pressable>
      </View>
      <FlatList
        data={items}
        keyExtractor={(item) => `option:${item}`}
        getItemLayout={(_, index) => ({ index, length: rowHeight, offset: rowHeight * index })}
        initialScrollIndex={chosenAt < ROWS_IN_SIGHT ? 0 : chosenAt - ROWS_ABOVE_CHOICE}
        initialNumToRender={18}
        contentContainerStyle={{ paddingBottom: insets.bottom }}
        renderItem={({ item }) => {
          // An empty item can be checked like the others; its row shows no text, so it gets a
          // spoken label of its own.
          const checked = chosen.includes(item);
          return (
            <Pressable
              role={multiple ? "checkbox" : "radio"}
              aria-label={item || "Sin elegir"}
              aria-checked={checked}
              onPress={() => onPick(item)}
              style={({ pressed }) => [styles.row, { height: rowHeight }, (checked || pressed) && styles.tinted]}
            >
              <Text numberOfLines={2} style={[styles.option, checked && styles.chosen]}>
                {item}
              </Text>
              {checked && <Ionicons name="checkmark" size={20} color={BLUE} />}
            </Pressable>
          );
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.white },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 20,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.mist,
  },
  title: { flex: 1, fontFamily: fonts.bold, fontSize: 18, color: colors.black },
  done: { fontFamily: fonts.bold, fontSize: 16, color: BLUE },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.mist,
  },
  tinted: { backgroundColor: "#EBF4FF" },
  option: { flex: 1, fontFamily: fonts.medium, fontSize: 15, color: colors.raised },
  chosen: { color: BLUE },
});
