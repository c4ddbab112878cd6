/*
 * Shows an infographic full screen, with zoom, sharing and saving, or a notice when there is no
 * picture to show. The outer component finds the record and checks its file, and the inner one is
 * mounted only with an address that passed this check. A tap on the picture hides or brings back
 * the controls, and a swipe down closes the viewer. Sharing and saving are left to the export
 * functions, which report their own outcome.
 */
import { useState } from "react";
import { StyleSheet, Text, useWindowDimensions, View } from "react-native";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { displayUri, fileExists } from "@/platform/files/fileSystem";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { ZoomableImage } from "@/ui/zoom/ZoomableImage";
import { EmptyNotice } from "../../EmptyNotice";
import { aiColors } from "../../look";
import { RoundButton } from "../../RoundButton";
import type { InfographicRecord } from "../../storage/studioRecords";
import { useCloseViewer } from "../../useCloseViewer";
import { useTalyxStudio } from "../state/TalyxStudioContext";
import { saveInfographic, shareInfographic } from "./exportInfographic";

export function TalyxInfographicModal({ id }: { id: string | undefined }) {
  const closeViewer = useCloseViewer();
  // Undefined for an unknown or deleted id, which leads to the same notice as a record without a
  // picture.
  const infographic = useTalyxStudio().infographics.find((candidate) => candidate.id === id);
  const { top } = useSafeAreaInsets();
  const uri = infographic?.imageUri;
  // The address alone is not enough, because a record can outlive its file. The viewer is a
  // component of its own, so its hooks do not run conditionally in this one.
  if (uri && fileExists(uri)) return <Viewer infographic={infographic} uri={uri} />;
  return (
    <View style={styles.screen}>
      <EmptyNotice
        icon="image-off-outline"
        title="Imagen no disponible"
        hint="La infografía todavía no tiene una imagen lista para mostrar."
      />
      <RoundButton icon="close" label="Cerrar" onPress={closeViewer} style={[styles.corner, { top: top + 12 }]} />
    </View>
  );
}

function Viewer({ infographic, uri }: { infographic: InfographicRecord; uri: string }) {
  const closeViewer = useCloseViewer();
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // Governs both the bar at the top and the footer, so they come and go together.
  const [showsControls, setShowsControls] = useState(true);
  // While a save is running, its busy flag changes the download icon to a loading one.
  const saving = useSingleRun(() => saveInfographic(uri));
  // Shared by the three buttons of the bar, which add their own icon, label and action.
  const button = { size: 42, style: styles.button };

  // The image gets the address in its displayable form, while sharing and saving work with the
  // stored one. The overscroll is at least 420: a window 390 wide gives 420, one 800 wide gives
  // 800.
  return (
    <View style={styles.screen}>
      <ZoomableImage
        uri={displayUri(uri)}
        label={infographic.title || "Infografía"}
        maxScale={7}
        overscroll={Math.max(width, 420)}
        onTap={() => setShowsControls((shown) => !shown)}
        onSwipeDown={closeViewer}
      />
      {showsControls && (
        <Animated.View
          entering={FadeIn.duration(180)}
          exiting={FadeOut.duration(140)}
          style={[styles.bar, { top: top + 12 }]}
        >
          <RoundButton {...button} icon="close" label="Cerrar" onPress={closeViewer} />
          <View style={styles.space} />
          <RoundButton {...button} icon="share-variant" label="Compartir" onPress={() => void shareInfographic(uri)} />
          <RoundButton
            {...button}
            icon={saving.busy ? "loading" : "download"}
            label="Guardar"
            color={aiColors.accent}
            onPress={saving.run}
          />
        </Animated.View>
      )}
      {showsControls && (
        <Animated.View
          entering={FadeIn.duration(180)}
          exiting={FadeOut.duration(140)}
          style={[styles.footer, { paddingBottom: bottom + 16 }]}
        >
          <Text style={[textStyles.caption, styles.description]}>
            {infographic.description || "Toca para ocultar · pellizca para zoom"}
          </Text>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The controls lie over the picture, so touches must get through them. The bar takes touches only
 * on its buttons, and its spacer and the footer take none, which leaves taps, pinches and swipes
 * there to the image.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "center", backgroundColor: colors.black },
  corner: { position: "absolute", left: 16 },
  bar: { position: "absolute", left: 16, right: 16, flexDirection: "row", gap: 12, pointerEvents: "box-none" },
  space: { flex: 1, pointerEvents: "none" },
  button: { borderWidth: 1, borderColor: colors.hairline, backgroundColor: colors.scrim },
  footer: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    padding: 16,
    backgroundColor: colors.scrim,
    pointerEvents: "none",
  },
  description: { fontSize: 13, lineHeight: 18, textAlign: "center", color: aiColors.textSoft },
});
