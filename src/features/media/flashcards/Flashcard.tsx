/*
 * Lays the two sides of a card over each other and turns both from one `flipped` flag. The front
 * carries the progress bar and the actions, and the back adds only a zoom for its own picture.
 * Saving goes through the parent's handler, with a spinner in place of the actions meanwhile, and
 * the bookmark changes when the parent passes a new `saved`.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import type { FlashCard } from "@/backend/storage/recordImages";
import { OzmiProgressIndicator } from "@/ui/cards/OzmiProgressIndicator";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { useSingleRun } from "@/ui/useSingleRun";
import { CardAction } from "./CardAction";
import { CardFace } from "./CardFace";
import { CardZoom } from "./CardZoom";
import { FlashCardPrinter } from "./FlashCardPrinter";

type Props = {
  item: FlashCard;
  /**
   * Zero-based; the counter and the progress bar add 1.
   */
  index: number;
  length: number;
  /**
   * Fills the container instead of standing 400 high.
   */
  isQIA?: boolean;
  /** The user's note links this card. */
  saved: boolean;
  /** Without it the card has no bookmark. */
  handleSavedFlashCard?: (card: FlashCard, index: number) => Promise<void>;
};

export function Flashcard({ item, index, length, isQIA, saved, handleSavedFlashCard }: Props) {
  const [flipped, setFlipped] = useState(false);
  const { busy: saving, run: toggleSaved } = useSingleRun(async () => handleSavedFlashCard?.(item, index));
  // Shared by both sides, so either one flips the card. The updater form counts each of two quick
  // taps, even before a redraw.
  const face = { counter: `${index + 1}/${length}`, isQIA, onFlip: () => setFlipped((shown) => !shown) };

  // The sides stay half a turn apart, at 0 and -180 before a flip and 180 and 0 after it, so they
  // turn together in one direction. Progress includes this card: index 2 of 12 gives 100 * 3 / 12
  // = 25.
  return (
    <View style={isQIA ? styles.filling : styles.fixed}>
      <Side degrees={flipped ? 180 : 0}>
        <CardFace {...face} text={item.frontText} image={item.frontImg} hint="Haz click para ver el reverso. 👆">
          <OzmiProgressIndicator
            value={(100 * (index + 1)) / length}
            width="80%"
            height={6}
            borderRadius={3}
            progressStyle={styles.progress}
          />
          <View style={styles.actions}>
            {saving ? (
              <LoadingComponent color={colors.black} />
            ) : (
              <>
                {handleSavedFlashCard && (
                  <CardAction label={saved ? "Quitar de tus notas" : "Guardar en tus notas"} onPress={toggleSaved}>
                    <Ionicons
                      name={saved ? "bookmark" : "bookmark-outline"}
                      size={19}
                      color={saved ? "red" : "black"}
                    />
                  </CardAction>
                )}
                {item.frontImg && <CardZoom url={item.frontImg.url} />}
                <FlashCardPrinter flashCard={item} index={index} length={length} />
              </>
            )}
          </View>
        </CardFace>
      </Side>
      <Side degrees={flipped ? 0 : -180}>
        <CardFace {...face} text={item.backText} image={item.backImg} hint="Haz click para volver. 👆">
          {item.backImg && (
            <View style={styles.actions}>
              <CardZoom url={item.backImg.url} />
            </View>
          )}
        </CardFace>
      </Side>
    </View>
  );
}

/** A face that turns to `degrees` about the card's vertical axis. At 0 it faces the user. */
function Side({ degrees, children }: { degrees: number; children: ReactNode }) {
  // Starts at the target, so mounting shows no turn and only later changes are animated.
  const angle = useSharedValue(degrees);
  useEffect(() => angle.set(withTiming(degrees, { duration: 400 })), [angle, degrees]);
  // A side vanishes at a quarter turn, when it is edge-on: at 89 degrees it still shows, at 90 it
  // does not. Without this its mirrored back could be seen.
  const turn = useAnimatedStyle(() => ({
    opacity: Math.abs(angle.get()) < 90 ? 1 : 0,
    transform: [{ perspective: 1000 }, { rotateY: `${angle.get()}deg` }],
  }));
  // Taken from the target, not the moving angle, so touches pass to the incoming side as soon as
  // the flip starts.
  const hidden = degrees !== 0;
  return (
    // Not collapsed, so that on iOS the turning face does not cut through the cards behind it.
    <View collapsable={false} aria-hidden={hidden} style={[StyleSheet.absoluteFill, hidden && styles.untouchable]}>
      <Animated.View style={[styles.side, turn]}>{children}</Animated.View>
    </View>
  );
}

/**
 * `actions` has a fixed height, so swapping the buttons for the spinner moves nothing.
 */
const styles = StyleSheet.create({
  filling: { flex: 1, minHeight: 250 },
  fixed: { height: 400 },
  side: { flex: 1 },
  untouchable: { pointerEvents: "none" },
  progress: { marginBottom: 6 },
  actions: { height: 28, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 20 },
});
