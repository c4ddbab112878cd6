/*
 * Lists playlist entries below a given header in one keyboard-aware scroll view, where a row can
 * be dragged, moved by a screen reader or removed. The parent owns the list: all three ways of
 * changing it end in `setProducts`, and the new order comes back as `products`. Rows know nothing
 * of the list and only call the callbacks they are given.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { Dispatch, ReactNode, SetStateAction } from "react";
import { AccessibilityInfo, Pressable, StyleSheet, Text, View } from "react-native";
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from "react-native-keyboard-controller";
import Animated, { useAnimatedRef, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import Sortable, { useItemContext } from "react-native-sortables";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { entryTitle } from "../playlistProductKinds";
import type { EditedEntry } from "./editedPlaylist";

type Props = {
  products: EditedEntry[];
  setProducts: Dispatch<SetStateAction<EditedEntry[]>>;
  ListHeaderComponent: ReactNode;
};

/** The entries under the form, in one scrolling column. A row is dragged by its handle. */
export function DraggableComponent({ products, setProducts, ListHeaderComponent }: Props) {
  // The insets pad the content and not the scroll view, so rows still pass beneath the system bar
  // while the last one can be scrolled clear of it.
  const { bottom, left, right } = useSafeAreaInsets();
  // Shared by the scroll view and the grid, which needs it to scroll along when a row is dragged
  // towards an edge.
  const scroller = useAnimatedRef<KeyboardAwareScrollViewRef>();
  // Filters the current state and not the rendered `products`, so two quick removals both count.
  const remove = (id: string) => setProducts((current) => current.filter((entry) => entry.id !== id));
  // `to` is the place in the finished list. Taking the entry out first spares any index
  // correction: moving C in A, B, C to 1 leaves A, B and then gives A, C, B.
  const move = (entry: EditedEntry, to: number) => {
    const others = products.filter(({ id }) => id !== entry.id);
    setProducts([...others.slice(0, to), entry, ...others.slice(to)]);
    // Indexes start at 0 but are spoken from 1, so that same move is announced as "2 de 3".
    AccessibilityInfo.announceForAccessibility(`${to + 1} de ${products.length}`);
  };

  // The first row gets no `onMoveUp` and the last no `onMoveDown`, so a single entry gets neither.
  // With `customHandle` a drag starts on the handle alone; it can therefore start without delay,
  // and a swipe elsewhere on the row still scrolls.
  return (
    <KeyboardAwareScrollView
      ref={scroller}
      bottomOffset={40}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: bottom + 24, paddingLeft: left, paddingRight: right }}
    >
      {ListHeaderComponent}
      {products.length > 0 && (
        <Sortable.Grid
          data={products}
          columns={1}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <EntryRow
              title={entryTitle(item)}
              onRemove={() => remove(item.id)}
              onMoveUp={index > 0 ? () => move(item, index - 1) : undefined}
              onMoveDown={index < products.length - 1 ? () => move(item, index + 1) : undefined}
            />
          )}
          onDragEnd={({ data }) => setProducts(data)}
          customHandle
          dragActivationDelay={0}
          activeItemScale={1.03}
          inactiveItemOpacity={1}
          enableActiveItemSnap={false}
          overDrag="vertical"
          scrollableRef={scroller}
        />
      )}
    </KeyboardAwareScrollView>
  );
}

/**
 * `name` is what the action handler compares, `label` what the screen reader speaks.
 */
const UP = { name: "up", label: "Subir" };
const DOWN = { name: "down", label: "Bajar" };

type RowProps = {
  title: string;
  onRemove: () => void;
  /** For a screen reader, which cannot drag. Absent at that end of the list. */
  onMoveUp?: () => void;
  onMoveDown?: () => void;
};

/**
 * The handle offers just the actions whose callback exists. Its handler takes any name other than
 * "up" as down, and the optional call does nothing if that callback is absent.
 */
function EntryRow({ title, onRemove, onMoveUp, onMoveDown }: RowProps) {
  const { isActive } = useItemContext();
  // `isActive` is a shared value read in an animated style, so the row changes colour on the UI
  // thread without a React render.
  const lifted = useAnimatedStyle(() => ({ backgroundColor: isActive.get() ? "#242424" : "transparent" }));
  return (
    <Animated.View style={[styles.row, lifted]}>
      <Pressable role="button" aria-label={`Quitar ${title}`} onPress={onRemove} style={styles.control}>
        <Ionicons name="close-circle" size={22} color={colors.grey} />
      </Pressable>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Sortable.Handle>
        <View
          accessible
          role="img"
          aria-label={`Mover ${title}`}
          accessibilityActions={[...(onMoveUp ? [UP] : []), ...(onMoveDown ? [DOWN] : [])]}
          onAccessibilityAction={({ nativeEvent }) => (nativeEvent.actionName === UP.name ? onMoveUp : onMoveDown)?.()}
          style={styles.control}
        >
          <Ionicons name="reorder-three" size={28} color={colors.white} />
        </View>
      </Sortable.Handle>
    </Animated.View>
  );
}

/**
 * Two title lines of 19 take 38 and fit within the control height of 56, so long titles do not
 * make a row taller. `userSelect` keeps a drag from selecting the text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", marginHorizontal: 8, borderRadius: 12 },
  control: { width: 48, height: 56, alignItems: "center", justifyContent: "center" },
  title: { ...textStyles.label, flex: 1, lineHeight: 19, userSelect: "none" },
});
