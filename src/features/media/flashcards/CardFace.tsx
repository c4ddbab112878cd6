/*
 * Draws one side of a flashcard, with the counter, the scrolling picture and text, and the hint
 * each turning the card through the same `onFlip`. Counter and hint are ordinary buttons that a
 * screen reader can press, while the middle uses a gesture, which can tell a tap from a scroll.
 * The parent knows which side is up; this component does not.
 */
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import type { StoredImage } from "@/backend/storage/addresses";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED } from "@/ui/theme/text";

type Props = {
  /**
   * Place in the set, such as 3/12, which also goes into the button's label.
   */
  counter: string;
  /**
   * Null draws an empty text, as for a side that has only a picture.
   */
  text: string | null;
  image: StoredImage | null;
  hint: string;
  /**
   * Makes the text smaller and starts it at the top instead of centring it.
   */
  isQIA?: boolean;
  /**
   * An ordinary function that may set React state, so the gesture has to call it on the JS thread.
   */
  onFlip: () => void;
  /** What stands under the hint. */
  children: ReactNode;
};

export function CardFace({ counter, text, image, hint, isQIA, onFlip, children }: Props) {
  // A touch that moves or lingers is someone scrolling or reading.
  const tap = Gesture.Tap().maxDuration(450).maxDeltaX(8).maxDeltaY(8).runOnJS(true).onStart(onFlip);
  return (
    <View style={styles.face}>
      <Pressable role="button" aria-label={`Flashcard ${counter}`} onPress={onFlip} style={styles.counter}>
        <Text style={styles.small}>{counter}</Text>
        <View style={styles.rule} />
      </Pressable>
      <GestureDetector gesture={tap}>
        <View collapsable={false} style={styles.area}>
          <ScrollView nestedScrollEnabled contentContainerStyle={[styles.content, !isQIA && styles.centered]}>
            {image && (
              <View style={styles.picture}>
                <Image source={image.url} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} />
              </View>
            )}
            <Text selectable={false} style={[styles.text, isQIA && styles.compact]}>
              {text}
            </Text>
          </ScrollView>
        </View>
      </GestureDetector>
      <Pressable role="button" aria-label={hint} onPress={onFlip} style={styles.hint}>
        <Text maxFontSizeMultiplier={MEASURED} style={styles.small}>
          {hint}
        </Text>
      </Pressable>
      {children}
    </View>
  );
}

/**
 * `flexGrow` in `content` stretches short content to the height of the area, which gives
 * `centered` room to work in, while long content still grows past it and scrolls.
 */
const styles = StyleSheet.create({
  face: {
    flex: 1,
    alignItems: "center",
    padding: 8,
    borderRadius: 16,
    backgroundColor: colors.white,
    boxShadow: "0 1px 6px rgba(0,0,0,0.3)",
  },
  counter: { alignSelf: "stretch", alignItems: "center", gap: 3, paddingBottom: 6 },
  small: { fontFamily: fonts.light, fontSize: 10, textAlign: "center", color: colors.black },
  rule: { width: 24, height: 1, backgroundColor: "lightgrey" },
  area: { flex: 1, alignSelf: "stretch", overflow: "hidden", borderRadius: 10, backgroundColor: colors.mist },
  content: { flexGrow: 1, alignItems: "center", gap: 8, padding: 10 },
  centered: { justifyContent: "center" },
  // Out of the pointer's reach, or a browser would drag it as a file instead of swiping the card.
  picture: { width: 100, height: 100, overflow: "hidden", borderRadius: 10, pointerEvents: "none" },
  text: { fontFamily: fonts.bold, fontSize: 16, textAlign: "center", color: colors.black },
  compact: { fontSize: 13 },
  hint: { alignSelf: "stretch", paddingVertical: 6 },
});
