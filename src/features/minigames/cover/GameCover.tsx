/*
 * Draws a chapter's cover: a picture filling the page, with the title, subtitle and menu laid over
 * it. readCover supplies the content, and a menu item either opens the resources sheet or calls
 * onNextClick. One text colour, taken from the settings, the picture or the background, serves the
 * title and the menu and also sets the tone of the status bar. The component's own state is just
 * whether the sheet is open.
 */
import { use, useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MiniGameChromeContext } from "@/features/interactive-kit/ChromeContext";
import { chapterFields } from "@/features/interactive-kit/content";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameStatusBar } from "@/features/interactive-kit/GameStatusBar";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { getReadableTextColor } from "@/features/interactive-kit/pictures/imageColors";
import { useImageDominantColor } from "@/features/interactive-kit/pictures/useImageColors";
import { readableTextOn } from "@/lib/colors";
import { TapShield } from "@/ui/TapShield";
import { fonts } from "@/ui/theme/fonts";
import { type MenuItem, readCover } from "./cover";
import { ResourcesSheet } from "./ResourcesSheet";

/**
 * Shared by the sampling of the picture and by the fallback on the background, so both choose
 * between the same two colours.
 */
const TEXT_COLORS = { darkText: "#000000", lightText: "#FFFFFF" };
/** The part of the picture that lies behind the title. */
const TOP_BAND = { ...TEXT_COLORS, endRatio: 0.4, brightnessThreshold: 140, sampleTarget: 600 };

export function GameCover(props: MiniGameProps) {
  // textColor is null when the settings give none, which hands the choice to the picture;
  // backgroundColor has a default to fall back on.
  const { title, subtitle, backgroundColor, textColor, picture, menu, resources } = readCover(chapterFields(props));
  const chrome = use(MiniGameChromeContext);
  // Both insets go into the padding of the scrolled content, not of the page, so the picture still
  // reaches the edges. A bottom inset of 34 gives a padding of 90.
  const { bottom } = useSafeAreaInsets();
  const [sheetOpen, setSheetOpen] = useState(false);

  // A hook has to run on every render, so a null address, not a condition around the call, is what
  // skips sampling when the settings already name a text colour.
  const sampled = useImageDominantColor(textColor ? null : resolveMiniGameAssetUri(picture), TOP_BAND);
  // Until the picture yields a colour, and whenever it yields none, the text is chosen to be
  // readable on the background colour. It can therefore change once the sample arrives.
  const color =
    textColor ??
    sampled?.textColor ??
    getReadableTextColor(backgroundColor, TEXT_COLORS.darkText, TEXT_COLORS.lightText);

  // A halo keeps thin letters legible where the picture behind them is busy.
  const ink = { color, textShadowColor: getReadableTextColor(color, "#00000099", "#FFFFFF99"), textShadowRadius: 8 };

  // Both kinds of item give the same haptic, and the cover stays mounted beneath the sheet when
  // the item opens resources.
  const choose = ({ opensResources }: MenuItem) => {
    playMiniGameHaptic("tap");
    if (opensResources) setSheetOpen(true);
    else props.onNextClick();
  };

  return (
    <View style={[styles.page, { backgroundColor }]}>
      {/* Whatever the title stands out against, picture or colour, lies under the status bar too. */}
      <GameStatusBar over={readableTextOn(color)} />
      <GameImage asset={picture} transition={200} style={StyleSheet.absoluteFill} />
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.poster, { paddingTop: chrome + 24, paddingBottom: bottom + 56 }]}
      >
        <View style={styles.heading}>
          <Text role="heading" style={[styles.title, ink]}>
            {title}
          </Text>
          {subtitle ? <Text style={[styles.subtitle, ink]}>{subtitle}</Text> : null}
        </View>
        <View style={styles.menu}>
          {menu.map((item, position) => (
            <Pressable
              key={position}
              role="button"
              onPress={() => choose(item)}
              style={({ pressed }) => [styles.item, pressed && styles.pressed]}
            >
              <Text style={[styles.label, ink]}>{item.label}</Text>
            </Pressable>
          ))}
        </View>
      </ScrollView>
      <ResourcesSheet
        visible={sheetOpen}
        resources={resources}
        accent={backgroundColor}
        onClose={() => setSheetOpen(false)}
      />
      {/* The menu comes up where the last chapter's "Continuar" was pressed. */}
      <TapShield />
    </View>
  );
}

/**
 * The poster grows to fill the screen and the heading takes the spare height, which pushes the
 * menu to the bottom. Content taller than the screen scrolls instead of being squeezed.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  poster: { flexGrow: 1, minHeight: 520, paddingHorizontal: 28 },
  heading: { flexGrow: 1, gap: 8 },
  title: { fontSize: 36, lineHeight: 42, fontWeight: "900", textAlign: "center" },
  subtitle: { fontSize: 18, lineHeight: 25, fontWeight: "500", textAlign: "center" },
  menu: { alignItems: "flex-end" },
  item: { paddingVertical: 7 },
  pressed: { transform: [{ translateX: -5 }, { scale: 1.04 }] },
  label: { fontFamily: fonts.light, fontSize: 36, textAlign: "right" },
});
