/*
 * Shows a set of cards as a stack, or a short note when there are none. One hook supplies the
 * saved ids and the save handler for the whole stack, and each card is told whether its own id is
 * among them. Swipes and a screen reader's steps move the same carousel, which reports the card it
 * settles on for the spoken position.
 */
import { useRef, useState } from "react";
import { type AccessibilityActionEvent, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { Carousel, type CarouselPanGesture, type CarouselRef } from "react-native-reanimated-carousel";
import type { FlashCard } from "@/backend/storage/recordImages";
import { textStyles } from "@/ui/theme/text";
import { Flashcard } from "./Flashcard";
import { useSavedCards } from "./useSavedCards";

type Props = {
  flashCards: FlashCard[];
  /** Narrow cards that fill the height of the player's panel. */
  isQIA?: boolean;
  /** Cards nearly as wide as the window. */
  isProfile?: boolean;
  productID?: string;
  productType?: string;
  productTitle?: string | null;
  /**
   * Withholds the save handler, and with it the bookmark on each card.
   */
  hideSaveFlashCardButton?: boolean;
};

/** An item's flashcards, as a stack to swipe through. */
export function Flashcards(props: Props) {
  if (props.flashCards.length === 0) {
    return <Text style={[textStyles.caption, styles.empty]}>Este contenido no tiene flashcards.</Text>;
  }
  // Keyed by the item, so another product starts at its first card instead of keeping the old
  // position.
  return <Stack key={props.productID} {...props} />;
}

/** A swipe that starts upwards or downwards scrolls the card's text instead. */
const sidewaysOnly = (pan: CarouselPanGesture) => void pan.activeOffsetX([-12, 12]).failOffsetY([-8, 8]);

const STACK = {
  type: "horizontal-stack",
  spacing: 9,
  visibleCount: 4,
  scaleStep: 0.03,
  exitDirection: "left",
} as const;

/**
 * The standard action names by which a screen reader adjusts an element.
 */
const STEPS = [{ name: "increment" }, { name: "decrement" }];

function Stack(props: Props) {
  const { flashCards, isQIA, isProfile, productID = "", productType = "", productTitle } = props;
  const { cardIds, handleSavedFlashCard } = useSavedCards({ productID, productType, title: productTitle ?? "" });
  const carousel = useRef<CarouselRef>(null);
  const [current, setCurrent] = useState(0);
  // Measured height of the holder, undefined until its first layout. The absolutely placed
  // carousel takes it as its own height.
  const [room, setRoom] = useState<number>();
  const window = useWindowDimensions();
  // `isProfile` wins over `isQIA`. In a window 390 wide, a profile card is 350 and a QIA card 170;
  // with neither flag it is 300 in any window.
  const width = isProfile ? window.width - 40 : isQIA ? (window.width < 600 ? 170 : 200) : 300;
  const { length } = flashCards;

  const step = ({ nativeEvent }: AccessibilityActionEvent) =>
    nativeEvent.actionName === "increment" ? carousel.current?.next() : carousel.current?.prev();

  // Outside QIA the height follows the width: 350 gives 1.4 * 350 = 490, and 400 is the least. The
  // exit distance is the longer side of the window, so a swiped card gets clear of the screen in
  // either orientation.
  return (
    <View
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      style={[styles.holder, isQIA ? styles.filling : { height: Math.max(400, 1.4 * width) }]}
    >
      {/* A screen reader cannot swipe the cards, so it steps through them here. */}
      <View
        accessible
        accessibilityRole="adjustable"
        aria-label="Flashcards"
        aria-valuetext={`${current + 1} de ${length}`}
        accessibilityActions={STEPS}
        onAccessibilityAction={step}
        style={styles.stepper}
      />
      <Carousel
        ref={carousel}
        data={flashCards}
        loop={false}
        itemSize={width}
        layout={{ ...STACK, exitDistance: Math.max(window.width, window.height) }}
        onConfigurePanGesture={sidewaysOnly}
        onSnapToItem={setCurrent}
        style={[styles.stack, { width, height: room }]}
        contentContainerStyle={styles.unclipped}
        renderItem={({ item, index }) => (
          <View style={styles.filling}>
            <Flashcard
              item={item}
              index={index}
              length={length}
              isQIA={isQIA}
              saved={cardIds.includes(item.id)}
              handleSavedFlashCard={props.hideSaveFlashCardButton ? undefined : handleSavedFlashCard}
            />
          </View>
        )}
      />
    </View>
  );
}

/**
 * The carousel is only as wide as one card, so `stack` and `unclipped` must both let content
 * overflow, or the cards behind and the one leaving would be cut off.
 */
const styles = StyleSheet.create({
  holder: { alignItems: "center" },
  filling: { flex: 1 },
  stack: { position: "absolute", top: 0, overflow: "visible" },
  unclipped: { overflow: "visible" },
  stepper: { position: "absolute", top: -4, left: 0, right: 0, height: 4 },
  empty: { padding: 16, textAlign: "center" },
});
