/*
 * Renders a sheet with one reference at a time and buttons to turn the page or close. The list and
 * the page number arrive as route strings; `turnTo` writes a new number to the route, and the next
 * render reads it back. The only state held here is the measured height of the page, which layout
 * reports and the effect turns into the heights at which the sheet may rest. Each entry passes
 * through `readShownReference` before `ReferencePage` draws it, and fields without a value are
 * left out.
 */
import { useNavigation } from "expo-router";
import { useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNavigate } from "@/navigation/useNavigate";
import { openInAppBrowser } from "@/platform/links";
import { SHEETS_RESIZE } from "@/platform/sheets/detents";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiColors, overline } from "../../look";
import { RoundButton } from "../../RoundButton";
import { useCloseViewer } from "../../useCloseViewer";
import {
  pageBottomPadding,
  readReferenceList,
  readShownReference,
  referenceDetents,
  type ShownReference,
} from "./referenceSheet";
import { formatPublication } from "./referenceTexts";

/** Pages through an answer's references. The page is kept in the route, so that tapping a citation always moves it. */
export function TalyxReferenceModal({ refs, initialIndex }: { refs?: string; initialIndex?: string }) {
  const navigate = useNavigate();
  const closeViewer = useCloseViewer();
  const navigation = useNavigation();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Zero stands for "not measured yet", for which `referenceDetents` gives a provisional height.
  const [contentHeight, setContentHeight] = useState(0);
  const references = readReferenceList(refs);
  // With an empty list both arrows are disabled, since 0 <= 0 and 0 >= -1, and the counter reads
  // "0 de 0" because it takes the smaller of `index + 1` and `count`.
  const count = references.length;
  // A missing or non-numeric parameter gives NaN, which `|| 0` turns into the first page; "2.7"
  // gives 2.
  const index = Math.trunc(Number(initialIndex)) || 0;
  const turnTo = (page: number) => navigate.setParams({ initialIndex: String(page) });

  // Runs again when the measured page, the window or the bottom inset changes, so turning to a
  // longer reference or rotating the device resizes the sheet. Where `SHEETS_RESIZE` is false the
  // sheet's options are left alone.
  useEffect(() => {
    if (!SHEETS_RESIZE) return;
    navigation.setOptions({ sheetAllowedDetents: referenceDetents(contentHeight, height, bottom) });
  }, [navigation, contentHeight, height, bottom]);

  // The index as key remounts the scroll view at each turn: the next page starts at its top, fades
  // in and is measured anew, where it would otherwise inherit the scroll offset. `onLayout` sits
  // on the inner view, so the height excludes the page's own padding, which `referenceDetents`
  // adds.
  return (
    <View style={styles.sheet}>
      <View style={styles.topRow}>
        <RoundButton
          icon="chevron-left"
          label="Referencia anterior"
          size={32}
          disabled={index <= 0}
          onPress={() => turnTo(index - 1)}
        />
        <Text style={[textStyles.label, styles.counter]}>{`${Math.min(index + 1, count)} de ${count}`}</Text>
        <RoundButton
          icon="chevron-right"
          label="Referencia siguiente"
          size={32}
          disabled={index >= count - 1}
          onPress={() => turnTo(index + 1)}
        />
        <RoundButton icon="close" label="Cerrar" size={32} hitSlop={12} onPress={closeViewer} style={styles.close} />
      </View>
      <ScrollView
        key={index}
        nestedScrollEnabled
        contentContainerStyle={[styles.page, { paddingBottom: pageBottomPadding(bottom) }]}
      >
        <Animated.View
          entering={FadeIn.duration(150)}
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        >
          <ReferencePage reference={readShownReference(references[index])} />
        </Animated.View>
      </ScrollView>
    </View>
  );
}

/**
 * The title always has a text, the other fields may be null or empty. The ternaries end in null
 * because an empty string left over from `&&` would be rendered outside a `Text`, which React
 * Native does not allow. `url` has already been through `safeWebAddress`, so a refused address
 * simply has no button.
 */
function ReferencePage({ reference }: { reference: ShownReference }) {
  const { title, authors, abstract, url } = reference;
  const publication = formatPublication(reference);
  return (
    <View style={styles.content}>
      <Text role="heading" selectable style={[textStyles.strong, styles.title]}>
        {title}
      </Text>
      {publication ? <Text style={[textStyles.label, styles.publication]}>{publication}</Text> : null}
      {authors ? (
        <View style={[styles.section, styles.authors]}>
          <Icon name="account-group-outline" size={18} color={colors.textMuted} />
          <Text selectable style={[styles.text, styles.names]}>
            {authors}
          </Text>
        </View>
      ) : null}
      {abstract ? (
        <View style={styles.section}>
          <Text style={overline}>Resumen</Text>
          <Text selectable style={styles.text}>
            {abstract}
          </Text>
        </View>
      ) : null}
      {url ? (
        <Pressable
          role="button"
          aria-label="Ver fuente original"
          onPress={() => openInAppBrowser(url)}
          style={({ pressed }) => [styles.source, pressed && styles.pressed]}
        >
          <Text style={[textStyles.strong, styles.sourceText]}>Ver fuente original</Text>
          <Icon name="open-in-new" size={16} color={colors.black} />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * The vertical padding of `topRow` and the top padding of `page` are counted in `TOP_ROW` and
 * `PAGE_TOP` in referenceSheet. Change them together, or the sheet will rest too high or too low
 * for its text. The counter's minimum width and even digits keep the next arrow from shifting
 * between pages.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: aiColors.panel },
  topRow: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 20,
    paddingTop: 18,
    paddingBottom: 12,
  },
  counter: { minWidth: 58, textAlign: "center", fontVariant: ["tabular-nums"] },
  close: { marginLeft: "auto" },
  page: { paddingHorizontal: 20, paddingTop: 2 },
  content: { gap: 10 },
  title: { fontSize: 17, lineHeight: 24 },
  publication: { fontSize: 13, color: aiColors.accent },
  section: {
    gap: 8,
    marginTop: 2,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.hairline,
  },
  authors: { flexDirection: "row" },
  text: { ...textStyles.body, fontSize: 14, lineHeight: 21, color: aiColors.textSoft },
  names: { flex: 1 },
  source: {
    minHeight: 46,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    marginTop: 8,
    borderRadius: 23,
    backgroundColor: aiColors.accent,
  },
  pressed: { opacity: 0.8 },
  sourceText: { color: colors.black },
});
