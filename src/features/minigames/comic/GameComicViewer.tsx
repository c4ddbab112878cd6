/*
 * Plays a comic panel by panel: the caption on top, the picture below, and one tap handler for the
 * whole screen. The settings are read into panels, `position` selects one, and its text drives the
 * character by character reveal while its picture is sampled for the ground and text colours. A
 * tap first completes the caption, then moves on, and on the last panel ends the chapter. In
 * review mode captions are complete from the start, the panels go round in a circle and a continue
 * bar leads out instead.
 */
import { Image } from "expo-image";
import { useState } from "react";
import { Pressable, processColor, ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { useImageDominantColor } from "@/features/interactive-kit/pictures/useImageColors";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { useFirstTimeHint } from "@/features/interactive-kit/useFirstTimeHint";
import { useTimedReveal } from "@/features/interactive-kit/useTimedReveal";
import { ignore } from "@/lib/errors";
import { ComicFooter } from "./ComicFooter";
import { ComicTutorial } from "./ComicTutorial";
import { DEFAULT_PANEL_COLOR, readComic } from "./comic";
import { PictureStage } from "./PictureStage";
import { RevealText } from "./RevealText";
import { useCaptionReveal } from "./useCaptionReveal";

const TUTORIAL_KEY = "@ozmi/comic_tutorial_seen_v1";
const SAMPLING = { brightnessThreshold: 140, darkText: "#000000", lightText: "#FFFFFF", sampleTarget: 1200 };
const EASE_OUT = Easing.out(Easing.quad);
/** The player's review label and the review banner hang below the header. */
const REVIEW_ROOM = 64;

export function GameComicViewer({ settings, reviewMode, chromeOffsetTop, onNextClick }: MiniGameProps) {
  // The list may be empty. Then `panel` below is undefined, which is why it is read with `?.`, and
  // the screen shows a message and the continue bar.
  const { panels, revealSpeed } = readComic(settings);
  const insets = useSafeAreaInsets();
  const [position, setPosition] = useState(0);
  // Hides the footer's hint after the first tap, for the rest of the comic. In review it is hidden
  // from the start.
  const [tapped, setTapped] = useState(reviewMode);
  const [completed, setCompleted] = useState(false);
  const panel = panels[position];
  const { caption, revealed, revealing, revealAll } = useCaptionReveal(panel?.text ?? "", revealSpeed, reviewMode);
  // Until there is a sample, or when there is none, the panel's own colours are used.
  const sampled = useImageDominantColor(panel?.picture ?? null, SAMPLING);
  const tutorial = useFirstTimeHint(TUTORIAL_KEY, !reviewMode && panels.length > 0);
  // Hands control back shortly after the last tap. `completed` is only set outside review, so
  // there the continue bar is the way out.
  useTimedReveal(completed, () => onNextClick(true), 100);

  // With three panels, a tap on panel 0 while its text is still running only completes the text;
  // the next one goes to panel 1. On panel 2 with its text complete, the tap ends the comic, or in
  // review goes to (2 + 1) % 3 = 0.
  const tap = () => {
    if (!panel) return;
    setTapped(true);
    if (revealing) {
      revealAll();
      playMiniGameHaptic("reveal");
    } else if (reviewMode || completed || position < panels.length - 1) {
      const next = (position + 1) % panels.length;
      const picture = panels[next]?.picture;
      // Starts loading the picture just before its panel is shown. The panel changes without
      // waiting for it, and the catch keeps a failed download from becoming an unhandled
      // rejection.
      if (picture) Image.prefetch(picture, "memory-disk").catch(ignore);
      // The caption's scroll view is keyed by `position`, so a new panel also mounts a new one,
      // scrolled to its top.
      setPosition(next);
      playMiniGameHaptic("next");
    } else {
      // `position` stays as it is, so the last panel remains on screen until the chapter is left.
      setCompleted(true);
      playMiniGameHaptic("complete");
    }
  };

  // The caption panel adds this to its height and to its padding, so the room for text does not
  // depend on the header: 180 - 20 = 160 points for a short caption, 280 - 20 = 260 for a tall
  // one.
  const top = chromeOffsetTop + (reviewMode ? REVIEW_ROOM : 0);
  const hint = revealing ? "Toca para revelar el texto" : "Toca para la siguiente viñeta";

  return (
    <View style={styles.screen}>
      <Ground color={sampled?.backgroundColor ?? panel?.backgroundColor} />
      {panel && (
        <Pressable
          role="button"
          aria-label={revealing ? "Revelar el texto" : "Siguiente viñeta"}
          onPress={tap}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[styles.captionPanel, { height: top + (caption.tall ? 280 : 180), paddingTop: top + 20 }]}>
        <ScrollView key={position} showsVerticalScrollIndicator={false} contentContainerStyle={styles.captionRoom}>
          {/* On a phone a list does not scroll inside something pressable, so the caption takes its own taps. */}
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={tap}
            style={[styles.caption, !caption.tall && styles.centered]}
          >
            <RevealText
              caption={caption}
              revealed={revealed}
              color={sampled?.textColor ?? panel?.textColor ?? "#FFFFFF"}
            />
          </Pressable>
        </ScrollView>
      </View>
      {panel ? (
        <>
          <PictureStage uri={panel.picture} />
          <ComicFooter position={position} count={panels.length} hint={tapped ? null : hint} />
        </>
      ) : (
        <Text style={styles.empty}>No hay viñetas para mostrar.</Text>
      )}
      <ReviewBanner visible={reviewMode} style={[styles.review, { top: chromeOffsetTop + 36 }]} />
      <View style={[styles.wayOn, { bottom: insets.bottom + 52 }]}>
        <ContinueBar visible={reviewMode || !panel} onContinue={() => onNextClick(true)} />
      </View>
      <ComicTutorial shown={tutorial.shown} top={chromeOffsetTop} onStart={tutorial.dismiss} />
    </View>
  );
}

/** Behind the caption and the picture alike. */
function Ground({ color }: { color?: string }) {
  // Authored colours are not checked, and a malformed one cannot be faded to.
  const target = color && typeof processColor(color) === "number" ? color : DEFAULT_PANEL_COLOR;
  // A changed target makes the style run again, and the timing then starts from the colour shown
  // at that moment.
  const fade = useAnimatedStyle(() => ({ backgroundColor: withTiming(target, { duration: 280, easing: EASE_OUT }) }));
  return <Animated.View style={[StyleSheet.absoluteFill, fade]} />;
}

/**
 * With `box-none` the caption panel and the bar's wrapper take no touches themselves, so a tap
 * beside their children reaches the full-screen pressable that lies below them. The review banner
 * lets touches through altogether.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#05070D" },
  captionPanel: { pointerEvents: "box-none" },
  captionRoom: { flexGrow: 1 },
  caption: { flexGrow: 1, paddingHorizontal: 22, paddingBottom: 16 },
  centered: { justifyContent: "center" },
  empty: { marginTop: 80, fontSize: 16, fontWeight: "700", textAlign: "center", color: "rgba(255,255,255,0.8)" },
  review: { position: "absolute", zIndex: 50, alignSelf: "center", paddingVertical: 6, pointerEvents: "none" },
  wayOn: { position: "absolute", left: 20, right: 20, pointerEvents: "box-none" },
});
